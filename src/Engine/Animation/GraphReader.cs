/*
 * Builds a state graph from its file in passes. Gather resolves includes and conditions and
 * collects words, kinds and blocks; AddState then creates each state with its clip, and ReadState
 * or ReadWayFromAny adds the transitions. A block's heading is read in stages, each going on where
 * the last one stopped, so the passes cannot be reordered. The clips come from one ClipSet and so
 * share their channels.
 */
namespace Engine;

/// <summary>Reads a state graph and the files it includes; <c>content/states/README.md</c> describes their lines.</summary>
sealed class GraphReader(AssetFile file)
{
    /// <summary>
    /// The order matters: if "=" were tried before "!=", "speed!=1" would split into "speed!" and
    /// "1".
    /// </summary>
    static readonly (string Sign, Comparison Comparison)[] Signs =
        [("!=", Comparison.Unequal), ("=", Comparison.Equal), ("<", Comparison.Less), (">", Comparison.Greater)];

    readonly ClipSet clips = new();
    readonly Dictionary<string, List<WordLine>> kinds = [];
    readonly List<Block> blocks = [];
    StateGraph graph = null!;

    public StateGraph Read()
    {
        // Three passes, so that a word, a kind or a state may be used above the line that gives it.
        graph = new StateGraph(file.Name, clips.Channels);
        Gather([.. WordLine.Split(file.ReadText(), file.FileName)]);

        // ToList makes all the states now. Left lazy, they would be made one by one during the
        // loop below, and a transition to a later state would not find it.
        var states = blocks.Select(block => block.IsState ? AddState(block.Heading) : null).ToList();
        foreach (var (block, state) in blocks.Zip(states))
        {
            if (state is null)
                graph.FromAny.Add(ReadWayFromAny(block.Heading));
            else
                ReadState(state, block);
        }

        return graph.States.Count > 0 ? graph : throw file.Error(1, "the graph has no state");
    }

    /// <summary>
    /// A word without a sign, such as "jump", asks whether that trigger has fired.
    /// </summary>
    static Condition ReadCondition(WordLine line)
    {
        var word = line.Word();
        foreach (var (sign, comparison) in Signs)
        {
            if (word.Split(sign) is [var name, var value])
                return new Condition(Animator.Id(name), comparison, line.ToNumber(value));
        }

        return new Condition(Animator.Id(word), Comparison.Fired);
    }

    void Gather(List<WordLine> lines)
    {
        for (var i = 0; i < lines.Count;)
        {
            var heading = lines[i];
            // A block reaches to the next line that is indented no deeper than its heading. Its
            // lines are skipped here and read by the case that needs them.
            var below = lines.Skip(i + 1).TakeWhile(line => line.Indent > heading.Indent).ToList();
            i += below.Count + 1;

            switch (heading.Word())
            {
                case "let":
                    // A later meaning replaces an earlier one, so a file can change an included
                    // file's words below the include. No clip has been read yet, so the place
                    // among the states does not matter.
                    while (heading.HasMore)
                        clips.Let(heading.Word(), heading.Word());

                    break;
                case "include":
                    Include(heading);
                    break;
                case "if":
                    if (IsAmong(heading.Word(), heading))
                        Gather(below);

                    break;
                case "kind":
                    kinds[heading.Word()] = below;
                    break;
                case var word and ("state" or "any"):
                    blocks.Add(new Block(word == "state", heading, below));
                    break;
                case var word:
                    throw heading.Unknown(word);
            }
        }
    }

    static bool IsAmong(string word, WordLine line) =>
        line.Take("is") ? line.Rest().Contains(word) : throw line.Error("expected 'is'");

    void Include(WordLine line)
    {
        var path = line.Word();
        var included = Assets.Locate<StateGraph>(path) ?? throw line.Error($"there is no graph '{path}'");
        // The lines are gathered as if they stood here, with the parameters of the including file.
        Gather([.. WordLine.Split((included with { Parameters = file.Parameters }).ReadText(), included.FileName)]);
    }

    Clip ReadClip(WordLine line)
    {
        var clip = clips.Get(line.Word(), line);
        // The varied clip is not stored in the set, so the name goes on meaning the plain clip for
        // other states.
        return new ClipReader(clips, clip.Name).Vary(clip, line);
    }

    GraphState AddState(WordLine heading)
    {
        var name = heading.Word();
        if (graph.Find(name) is not null)
            throw heading.Error($"there is a state '{name}' already");

        graph.StateList.Add(new GraphState(name, ReadClip(heading)));
        return graph.StateList[^1];
    }

    void ReadState(GraphState state, Block block)
    {
        // The state's own lines come first, which puts its transitions before those of its kinds.
        // A fade or stride from a kind replaces the one set here.
        foreach (var line in block.Below)
            ReadDetail(state, line);

        var heading = block.Heading;
        // Unless told otherwise, a state is entered from anywhere by the trigger of its own name:
        // "jump" by "jump". After "on" another word takes that part, and "unasked" leaves only the
        // written ways in.
        var trigger = state.Name;
        while (heading.HasMore)
        {
            if (heading.Take("on"))
                trigger = heading.Word();
            else if (heading.Take("unasked"))
                trigger = null;
            else
                Apply(heading.Word(), state, heading);
        }

        if (trigger is not null)
            graph.FromAny.Add(new Transition(state, [new Condition(Animator.Id(trigger), Comparison.Fired)], null));
    }

    void Apply(string kind, GraphState state, WordLine asker)
    {
        // Several states may use one kind, so its lines are read anew for each.
        foreach (var line in kinds.GetValueOrDefault(kind) ?? throw asker.Unknown(kind))
            ReadDetail(state, line.Anew());
    }

    void ReadDetail(GraphState state, WordLine line)
    {
        // The word is only looked at, because ReadTransition takes it itself, as it also does for
        // a way from any state.
        if (line.Peek == "to")
            state.Transitions.Add(ReadTransition(line));
        else if (line.Peek.StartsWith('+'))
            state.Hooks.Add(new HookOrder(line));
        else if (line.Take("fade"))
            state.Fade = line.Number();
        else if (line.Take("stride"))
            state.Stride = ReadStride(line);
        else if (line.Take("pick"))
            ReadPicks(state, line);

        line.End();
    }

    Transition ReadTransition(WordLine line)
    {
        var name = line.Take("to") ? line.Word() : throw line.Error("expected 'to'");
        var to = graph.Find(name) ?? throw line.Error($"there is no state '{name}'");
        float? at = line.Take("at") ? line.Number() : null;

        var conditions = new List<Condition>();
        if (line.Take("if"))
        {
            while (line.HasMore)
                conditions.Add(ReadCondition(line));
        }

        line.End();
        // Without conditions the moment defaults to 1; with them it stays null unless given. So
        // "to idle" has 1, "to idle if landed" null, and "to idle at 0.5 if landed" 0.5.
        return new Transition(to, [.. conditions], conditions.Count == 0 ? at ?? 1 : at);
    }

    Transition ReadWayFromAny(WordLine line)
    {
        var way = ReadTransition(line);
        // One trigger among the conditions is enough: "if hit speed>1" passes, "if speed>1" does
        // not.
        return way.Conditions.Any(condition => condition.Comparison == Comparison.Fired)
            ? way
            : throw line.Error("a way from any state needs a trigger, or it would be taken again and again");
    }

    Stride ReadStride(WordLine line)
    {
        var (clip, speed) = (ReadClip(line), line.Number());
        // The space after the comma is needed, since the joined words are split at both: "by x, y"
        // is read, "by x,y" is refused.
        return line.Take("by") && string.Join(' ', line.Rest()).Split(", ") is [var sideways, var forward]
            ? new Stride(clip, speed, Animator.Id(sideways), Animator.Id(forward))
            : throw line.Error("expected \"by SIDEWAYS, FORWARD\"");
    }

    void ReadPicks(GraphState state, WordLine line)
    {
        var clip = ReadClip(line);
        if (!line.Take("if"))
            throw line.Error("expected 'if'");

        // Each condition makes an entry of its own with the same clip, whereas a transition keeps
        // its conditions together.
        while (line.HasMore)
            state.Picks.Add((ReadCondition(line), clip));
    }

    /// <summary>A state or a way from any state, with the lines that are indented below it.</summary>
    sealed record Block(bool IsState, WordLine Heading, List<WordLine> Below);
}
