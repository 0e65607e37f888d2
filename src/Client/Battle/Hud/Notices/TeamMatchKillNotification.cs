using Brimzel.Character;

/// <summary>The kill feed of a team death match: each kill slides in at the top, and pushes the oldest out.</summary>
public sealed class TeamMatchKillNotification : Component
{
    /// <summary>The first waits at the start for the next kill; the others follow from the newest to the oldest.</summary>
    public List<TeamMatchKillNoticiationInfo> infos = [];
    public Node startPosition = null!;
    public Node[] logPositions = [];

    public void UpdateData(BattleHero? deadUser, Character? killer, int monsterID)
    {
        infos[0].UpdateData(deadUser, killer, monsterID);
        Shift();
    }

    /// <summary>Moves the feed on without a new kill, for a developer who looks at its motion.</summary>
    public void TestUpdateData()
    {
        infos[0].Appear();
        Shift();
    }

    protected override void OnCreate() => infos.ForEach(entry => entry.Park(startPosition.Position));

    void Shift()
    {
        for (var i = 0; i < infos.Count - 1; i++)
            infos[i].SlideTo(logPositions[i].Position);

        var oldest = infos[^1];
        oldest.Park(startPosition.Position);
        infos.Remove(oldest);
        infos.Insert(0, oldest);
    }
}
