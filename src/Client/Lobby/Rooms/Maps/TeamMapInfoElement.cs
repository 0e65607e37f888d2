/// <summary>The card of a team map, which tells the rules of its mode in place of features and ratings.</summary>
public sealed class TeamMapInfoElement : MapInfoElement
{
    public Label modeName = null!;
    public Label modeDescription = null!;

    public override void Set(BattleModeInfos entry)
    {
        base.Set(entry);
        modeName.Text = GameTextManager.GetText(GameTextTag.teamMode_deathMatch);
        modeDescription.Text = GameTextManager.GetText(GameTextTag.teamMode_deathMatch_desc);
    }
}
