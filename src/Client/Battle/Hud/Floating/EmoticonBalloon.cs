namespace Client;

/// <summary>A speech balloon that opens, plays one emotion of a set, and closes.</summary>
public sealed class EmoticonBalloon : Component
{
    const float VoiceDelay = 0.1f;
    const float ShowTime = 1.8f;

    static readonly Dictionary<eEmoticonType, (string Name, eSound Male, eSound Female)> Emotions = new()
    {
        [eEmoticonType.Emoticon_Happy] = ("Happy", eSound.Happy_M, eSound.Happy_F),
        [eEmoticonType.Emoticon_Surprise] = ("Surprise", eSound.Surprise_M, eSound.Surprise_F),
        [eEmoticonType.Emoticon_Sad] = ("Sad", eSound.Sad_M, eSound.Sad_F),
        [eEmoticonType.Emoticon_Angry] = ("Angry", eSound.Angry_M, eSound.Angry_F),
    };

    public ClipPlayer ballonAnim = null!;
    public ClipPlayer emoticonAnim = null!;
    public Sprite face = null!;

    /// <summary>Null for an unknown set, and for what is no emotion.</summary>
    public static string? SpriteOf(int emoticonId, eEmoticonType type) =>
        EmoticonData.Instance.GetData(emoticonId) is { } set && Emotions.TryGetValue(type, out var emotion)
            ? $"{set.ResourceName}_{emotion.Name}"
            : null;

    /// <summary>Draws the emotions of the own hero's set on four buttons; without a set the buttons keep their faces.</summary>
    public static void ShowOwn(Sprite happy, Sprite surprise, Sprite sad, Sprite angry)
    {
        Draw(happy, eEmoticonType.Emoticon_Happy);
        Draw(surprise, eEmoticonType.Emoticon_Surprise);
        Draw(sad, eEmoticonType.Emoticon_Sad);
        Draw(angry, eEmoticonType.Emoticon_Angry);

        static void Draw(Sprite button, eEmoticonType type) =>
            button.SpriteName = SpriteOf(HeroManager.Instance.MyHero?.HeroInfo.EmoticonId ?? 0, type) ?? button.SpriteName;
    }

    /// <summary>Replaces what is showing, which then never reports its end.</summary>
    /// <param name="voice">Whose voice is heard; null for none.</param>
    public void Play(int emoticonId, eEmoticonType type, eSex? voice, Action onFinished)
    {
        ballonAnim.Play("EmoticonOpen");

        eSound? sound = null;
        face.Node.Active = false;
        if (SpriteOf(emoticonId, type) is { } sprite)
        {
            var emotion = Emotions[type];
            (face.SpriteName, face.Node.Active) = (sprite, true);
            emoticonAnim.Play("Emoticon" + emotion.Name);
            sound = voice switch { null => null, eSex.Female => emotion.Female, _ => emotion.Male };
        }

        Run(Close(sound, onFinished), nameof(Close));
    }

    static IEnumerator<Wait> Close(eSound? sound, Action onFinished)
    {
        yield return Wait.Seconds(VoiceDelay);
        if (sound is { } voice)
            UiSound.Play(voice);

        yield return Wait.Seconds(ShowTime);
        onFinished();
    }
}
