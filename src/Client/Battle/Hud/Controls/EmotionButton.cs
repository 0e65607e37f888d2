/// <summary>Opens the choice of the dance and the four emoticons of the hero's set.</summary>
public sealed class EmotionButton : Component
{
    public Node emotionBtnImage = null!;
    public Node emoticonGroup = null!;
    public Sprite emoticonHappy = null!;
    public Sprite emoticonSurprize = null!;
    public Sprite emoticonSad = null!;
    public Sprite emoticonAngry = null!;

    static BattleHero? MyHero => HeroManager.Instance.MyHero;

    /// <summary>
    /// Button and group are shown in turn: this method and CloseEmoticonGroup switch both nodes
    /// together, so one is active whenever the other is not.
    /// </summary>
    public void OpenEmoticonGroup()
    {
        emotionBtnImage.Active = false;
        emoticonGroup.Active = true;
        EmoticonBalloon.ShowOwn(emoticonHappy, emoticonSurprize, emoticonSad, emoticonAngry);
    }

    public void CloseEmoticonGroup()
    {
        emotionBtnImage.Active = true;
        emoticonGroup.Active = false;
    }

    public void OnClickDance() => Play(eEmoticonType.Dance);

    public void OnClickEmotion(eEmoticonType emoticon)
    {
        // A click while the hero's emoticon is still showing is dropped and the group stays open.
        // The dance does not pass through this check.
        if (MyHero is { } hero && !FollowHUDUIPool.Instance.IsShowingEmoticon(hero))
            Play(emoticon);
    }

    protected override void OnShow() => CloseEmoticonGroup();

    void Play(eEmoticonType emoticon)
    {
        // Without a hero nothing is played, but the group closes all the same.
        MyHero?.FirePlayEmotion(emoticon);
        CloseEmoticonGroup();
    }
}
