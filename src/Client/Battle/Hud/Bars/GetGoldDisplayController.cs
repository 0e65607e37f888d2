/// <summary>Counts the credits that the own hero has just gained.</summary>
public sealed class GetGoldDisplayController : GainCounter
{
    public Label goldText = null!;

    public void AddCredit(int add) => goldText.Text = $"{GameTextManager.GetText(GameTextTag.goods_credit)} +{Add(add):n0}";
}
