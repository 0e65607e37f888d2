using Tolvan;

namespace Brimzel.Shop;

/// <summary>The pages of the help that the shop and its offers lead to.</summary>
static class ShopPages
{
    public static void ShowTerms() => DialogManager.Instance.ShowWebViewPopup(
        Help.HelpItem.ZendeskTermsOfService,
        GameTextManager.GetText(GameTextTag.option_termsandconditions),
        DialogManager.HelpAddress);
}
