/// <summary>Hides the costly parts of an effect at the lower graphics qualities.</summary>
public sealed class EffectQualitySetting : Component
{
    public Node[] mediumHideObjs { get; set; } = [];

    public Node[] lowHideObjs { get; set; } = [];

    /// <summary>A death match crowds so many heroes into one view that it always plays at the lowest.</summary>
    public static Option.eQuality GetQuality() =>
        ModelCenter.Battle.MatchType == eBattleMatchType.TeamDeathMatch ? Option.eQuality.Low : Option.Instance.Quality;

    protected override void OnShow()
    {
        SetActive(mediumHideObjs, true);
        SetActive(lowHideObjs, true);

        var quality = GetQuality();
        if (quality != Option.eQuality.High)
            SetActive(quality == Option.eQuality.Low ? lowHideObjs : mediumHideObjs, false);
    }

    static void SetActive(Node[] parts, bool active)
    {
        foreach (var part in parts)
            part.Active = active;
    }
}
