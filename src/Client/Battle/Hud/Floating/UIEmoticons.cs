/// <summary>Offers a fallen player the four emotions of their set.</summary>
public sealed class UIEmoticons : Component
{
    public Node uiRoot = null!;
    public Sprite emoticonHappy = null!;
    public Sprite emoticonSurprise = null!;
    public Sprite emoticonSad = null!;
    public Sprite emoticonAngry = null!;

    public void Open()
    {
        uiRoot.Active = true;
        EmoticonBalloon.ShowOwn(emoticonHappy, emoticonSurprise, emoticonSad, emoticonAngry);
    }

    public void Close() => uiRoot.Active = false;

    public void OnClickEmotion(eEmoticonType type)
    {
        // Does nothing without an own hero or while an emoticon of that hero is still showing. The
        // window then stays open for another try, as a click closes it only after firing the
        // emotion.
        if (HeroManager.Instance.MyHero is not { } hero || FollowHUDUIPool.Instance.IsShowingEmoticon(hero))
            return;

        hero.FirePlayEmotion(type);
        Close();
    }
}
