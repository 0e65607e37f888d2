/// <summary>What the challenge pays on which day of the week, and for which place.</summary>
public sealed class ChallengeModeInfoWindow : LobbyPopup
{
    public ChallengeModeInfoElement gold = null!;
    public ChallengeModeInfoElement xCoin = null!;
    public ChallengeModeInfoElement tpPack = null!;

    public override void StartProcess()
    {
        gold.Set(eGMChallengeModeRewradType.Gold);
        xCoin.Set(eGMChallengeModeRewradType.XCoin);
        tpPack.Set(eGMChallengeModeRewradType.TPPack);
    }
}
