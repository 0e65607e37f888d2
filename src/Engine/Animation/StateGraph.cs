namespace Engine;

/// <summary>The states that an actor can be in, their clips and the ways between them.</summary>
public sealed class StateGraph : IAsset<StateGraph>
{
    internal StateGraph(string name, Channels channels) => (Name, Channels) = (name, channels);

    public static IReadOnlyList<string> Extensions { get; } = [".states"];

    public static string Folder => "states/";

    /// <summary>The last part of the path that it was loaded by.</summary>
    public string Name { get; }

    /// <summary>The first is the default state.</summary>
    public IReadOnlyList<GraphState> States => StateList;

    /// <summary>The events of all its clips.</summary>
    public IEnumerable<ClipEvent> Events => StateList.SelectMany(state => state.Clips).Distinct().SelectMany(clip => clip.Events);

    internal Channels Channels { get; }

    internal List<GraphState> StateList { get; } = [];

    /// <summary>The ways that start from any state; a state's own go first.</summary>
    internal List<Transition> FromAny { get; } = [];

    /// <summary>The graph at that path; null, and logged once, when it is missing.</summary>
    public static StateGraph? Load(string path) => Assets.Load<StateGraph>(path);

    public static StateGraph Read(AssetFile file) => new GraphReader(file).Read();

    public GraphState? Find(string state) => StateList.Find(candidate => candidate.Name == state);

    /// <summary>Whether a trigger or parameter decides on any way or clip of it.</summary>
    public bool Reads(string parameter)
    {
        var ways = StateList.SelectMany(state => state.Transitions).Concat(FromAny);
        var picks = StateList.SelectMany(state => state.Picks).Select(pick => pick.When);
        var id = Animator.Id(parameter);
        return ways.SelectMany(way => way.Conditions).Concat(picks).Any(condition => condition.Parameter == id);
    }
}
