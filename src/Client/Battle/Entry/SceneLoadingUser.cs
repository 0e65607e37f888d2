using Tolvan;

/// <summary>One of the heroes on the battle's loading screen.</summary>
public sealed class SceneLoadingUser : LoadingSlot
{
    /// <summary>
    /// A bot loads nothing: it fills its bar in quarters that take at least so many seconds, and a tenth more at most.
    /// </summary>
    static readonly float[] BotQuarters = [0.3f, 0.4f, 0.4f, 0.5f];

    public Sprite frame = null!;
    public Sprite gaerIcon = null!;
    public Node awakening1 = null!;
    public Node awakening2 = null!;

    public bool IsBot { get; private set; }

    public short HeroIndex { get; private set; }

    /// <param name="isMyTeam">Given only where there are teams.</param>
    public void SetHeroInfo(HeroInfo heroInfo, bool isReconnecting, bool? isMyTeam = null)
    {
        ShowPlayer(heroInfo, isReconnecting);
        (IsBot, HeroIndex) = (heroInfo.PlayerId == GameConfig.BotHeroSuid, heroInfo.HeroIndex);
        frame.Node.Active = IsMe || isMyTeam != null;
        frame.Color = IsMe ? UiColors.Jade : isMyTeam == true ? UiColors.Gem : UiColors.Enemy;
        ShowWeapon(heroInfo.EquipInfos?.Find(HeroModel.IsWeapon));
        if (IsBot && !isReconnecting)
            Run(PretendToLoad());
    }

    public void BotFinishProgress()
    {
        StopRoutines();
        SetProgressValue(Done);
    }

    void ShowWeapon(EquipSimpleInfo? weapon)
    {
        var row = weapon == null ? null : EquipmentData.Instance.GetData(weapon.Id);
        gaerIcon.Node.Active = row != null;
        ItemLooks.ShowAwakening((eEquipmentAwakening?)weapon?.Awakening, awakening1, awakening2);
        if (row == null)
            return;

        gaerIcon.SpriteName = EquipmentUtil.GetTitleIconSpriteName(row) + "_02";
        EquipmentColorUIThemaController.Instance.SetColorChanger(gaerIcon, (eEquipmentRarity)row.Rarity, 0.5f);
    }

    IEnumerator<Wait> PretendToLoad()
    {
        foreach (var (quarter, least) in BotQuarters.Index())
        {
            var seconds = Rand.Range(least, least + 0.1f);
            for (var passed = 0f; passed < seconds; passed += Time.Delta)
            {
                SetProgressValue((int)((quarter + passed / seconds) * Done / BotQuarters.Length));
                yield return Wait.Frame;
            }
        }

        SetProgressValue(Done);
    }
}
