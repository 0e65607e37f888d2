/*
 * Turns the written lines of one clip into keys and marks on a single time line. Read takes the
 * heading and passes each later line to ReadLine, whose readers add to the one clip under
 * construction; Finish then sorts the marks and checks the length. Lines build on what stands
 * before them, so their order matters. Vary uses the same Append to cut, stretch or mirror a
 * finished clip. A reader builds one clip, so each clip needs a new reader.
 */
using System.Globalization;

namespace Engine;

/// <summary>Reads the lines of one clip; <c>content/clips/README.md</c> describes them.</summary>
sealed class ClipReader(ClipSet set, string name)
{
    readonly Clip clip = new(name, set.Channels);
    /// <summary>
    /// The time of the last key, or the end of the last clip that was played in; the next part
    /// begins here. Events do not move it.
    /// </summary>
    float end;

    Channels Channels => set.Channels;

    public Clip Read(List<WordLine> lines)
    {
        // Words of the heading were taken when the file was split, and other sets read the same
        // lines, so each is read anew.
        var heading = lines[0].Anew();
        heading.Take("clip");
        heading.Name();
        var length = heading.NumberOr(0);
        clip.Loops = heading.Take("loop");
        heading.End();

        foreach (var line in lines.Skip(1))
            ReadLine(line.Anew());

        return Finish(length > 0 ? length : end, heading);
    }

    /// <summary>A clip as a state's line varies it, with the words that may follow <c>play</c>.</summary>
    public Clip Vary(Clip source, WordLine line)
    {
        // Without one of these words the source itself is returned, not a copy.
        if (line.Peek is not ("from" or "to" or "tempo" or "flip" or "mute"))
            return source;

        clip.Loops = source.Loops;
        Append(source, line);
        return Finish(end, line);
    }

    Clip Finish(float length, WordLine heading)
    {
        clip.Length = length;
        // The check below looks only at the last mark, so it relies on this order. Marks of equal
        // time keep the order in which they were added.
        clip.Marks = [.. clip.Marks.OrderBy(mark => mark.Time)];
        if (length <= 0)
            throw heading.Error("the clip has no length");

        if (clip.Marks is [.., var last] && last.Time > length)
            throw heading.Error($"the event {last.Event.Name} lies behind the clip's end");

        return clip;
    }

    static Vector3 ReadValue(WordLine line) => line.Word().Split(',') switch
    {
        [var all] => new Vector3(line.ToNumber(all)),
        [var x, var y] => new Vector3(line.ToNumber(x), line.ToNumber(y), 0),
        [var x, var y, var z] => new Vector3(line.ToNumber(x), line.ToNumber(y), line.ToNumber(z)),
        _ => throw line.Error("a value has at most three numbers"),
    };

    static ClipEffect ReadEffect(string recipe, WordLine line) =>
        new(recipe, line.Take("tip") ? null : ReadValue(line), line.Take("for") ? line.Number() : null);

    void ReadLine(WordLine line)
    {
        if (line.Take("key"))
            ReadKey(line);
        else if (line.Take("play"))
            Append(set.Get(line.Word(), line), line);
        else if (line.Take("event"))
            ReadEvent(line);
        else if (line.Take("keep"))
            ReadKeep(line);
        else if (line.Take("shift"))
            ReadShift(line);
        else
            ReadValues(line);

        line.End();
    }

    /// <summary>Seconds from the beginning or, after a plus sign, from the last key.</summary>
    float ReadTime(WordLine line) => line.Peek.StartsWith('+') ? end + line.Number() : line.Number();

    void ReadKey(WordLine line)
    {
        var time = ReadTime(line);
        // An equal time is allowed and makes a jump: with two keys at 1, Sample starts from the
        // second once the time reaches 1.
        if (time < end)
            throw line.Error("the keys must come in the order of their times");

        var ease = line.Choice<KeyEase>();
        // A key starts as a copy of the one before, so its line names only what changes. Without
        // the copy, Put would alter the earlier key too.
        List<Vector3> values = line.Take("from")
            ? Pose(set.Get(line.Word(), line), line.Take("at") ? line.Number() : 0)
            : [.. clip.Keys.LastOrDefault()?.Values ?? []];

        // The key must be in the list first, because ReadValues writes to the last one.
        clip.Keys.Add(new ClipKey(time, ease, values));
        end = time;
        ReadValues(line);
    }

    void ReadValues(WordLine line)
    {
        while (line.HasMore)
        {
            var key = clip.Keys.LastOrDefault() ?? throw line.Unknown(line.Peek);
            Put(key.Values, ReadChannel(line), ReadValue(line));
        }
    }

    int ReadChannel(WordLine line)
    {
        var channel = line.Word();
        if (Channels.MovesNode(channel) && NodeChannels.PropertyOf(channel) is null)
            throw line.Unknown(channel);

        return Channels.Ensure(channel);
    }

    /// <summary>
    /// Adds the source's part between from and to at the end of this clip. The optional words are
    /// taken in just this order. Tempo stretches time: with end at 1, a part from 0.2 to 0.8 at
    /// tempo 2 fills 1 to 2.2.
    /// </summary>
    void Append(Clip source, WordLine line)
    {
        var from = line.Take("from") ? line.Number() : 0;
        var to = line.Take("to") ? line.Number() : source.Length;
        var tempo = line.Take("tempo") ? line.Number() : 1;
        var flipped = line.Take("flip");
        var mute = line.Take("mute");
        var start = end + (line.Take("after") ? line.Number() : 0);
        if (to <= from || tempo <= 0)
            throw line.Error("nothing is left to play");

        // A key's ease shapes the way towards it, so a cut takes the ease of the source key that
        // lay ahead. Behind the last key that is the first one, to which a loop returns.
        var lastEase = source.Keys.Find(key => key.Time >= to)?.Ease ?? source.Keys.FirstOrDefault()?.Ease ?? KeyEase.Even;
        var keys = source.Keys.Where(key => key.Time > from && key.Time < to)
            .Prepend(new ClipKey(from, KeyEase.Soft, Pose(source, from)))
            .Append(new ClipKey(to, lastEase, Pose(source, to)));
        foreach (var key in keys)
            clip.Keys.Add(new ClipKey(Placed(key.Time), key.Ease, flipped ? Flipped(key.Values) : [.. key.Values]));

        // Mute drops events but keeps effects. Both edges count, so playing 0 to 0.5 and then 0.5
        // to 1 takes a mark at 0.5 twice.
        foreach (var mark in source.Marks.Where(mark => mark.Time >= from && mark.Time <= to && !(mute && mark.Effect is null)))
            clip.Marks.Add((flipped ? Mirror.Of(mark) : mark).At(Placed(mark.Time)));

        end = Placed(to);

        float Placed(float time) => start + (time - from) * tempo;
    }

    void ReadEvent(WordLine line)
    {
        var time = ReadTime(line);
        var eventName = line.Word();
        var text = line.HasMore ? set.Meaning(line.Word()) : "";
        int.TryParse(text, CultureInfo.InvariantCulture, out var number);

        var effect = eventName == "effect" ? ReadEffect(text, line) : null;
        clip.Marks.Add(new ClipMark(new ClipEvent(time, eventName, text, number), effect));
    }

    /// <summary>
    /// Gives the named channels, in the keys read so far, the value that another clip has at its
    /// beginning.
    /// </summary>
    void ReadKeep(WordLine line)
    {
        var kept = Pose(set.Get(line.Word(), line), 0);
        while (line.HasMore)
        {
            var channel = ReadChannel(line);
            clip.Keys.ForEach(key => Put(key.Values, channel, kept.ElementAtOrDefault(channel)));
        }
    }

    void ReadShift(WordLine line)
    {
        while (line.HasMore)
        {
            var (channel, shift) = (ReadChannel(line), ReadValue(line));
            clip.Keys.ForEach(key => Put(key.Values, channel, key.Values.ElementAtOrDefault(channel) + shift));
        }
    }

    List<Vector3> Pose(Clip source, float time)
    {
        var values = new Vector3[Channels.Count];
        source.Sample(time, values);
        return [.. values];
    }

    List<Vector3> Flipped(List<Vector3> values)
    {
        var flipped = new List<Vector3>();
        for (var i = 0; i < values.Count; i++)
            Put(flipped, Channels.Ensure(Mirror.OfName(Channels[i])), Mirror.OfValue(Channels[i], values[i]));

        return flipped;
    }

    /// <summary>
    /// Lists may be shorter than the set's channels, which grow while clips are read. Writing
    /// channel 4 into a list of two first fills 2 to 4 with their unset values.
    /// </summary>
    void Put(List<Vector3> values, int channel, Vector3 value)
    {
        while (values.Count <= channel)
            values.Add(Channels.Unset(values.Count));

        values[channel] = value;
    }
}
