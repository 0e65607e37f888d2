/// <summary>The card of the battle royal, with the player's league and stored energy.</summary>
public sealed class NormalModeElement : BattleModeElement
{
    public LeagueProgress league = null!;

    protected override ISignal[] Signals => [ModelCenter.League.ChangeLeagueTwo];

    protected override void Redraw()
    {
        var row = ModelCenter.Player.PlayerInfo.BattleCnt >= Factors.ContentsOpenLeague ? ModelCenter.League.MyLeagueTwoData : null;
        ShowThumbnail(row?.LeagueEmblemResource ?? "Icon_DualSword");
        league.Show(row);
    }
}
