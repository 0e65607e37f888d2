/*
 * Shows a short text over a target for the length of one clip, then clears itself. SetTarget is
 * the way in: it gets colour, font size and the left and right clip from LookOf, places the text,
 * plays the clip and starts AnimationStart, which waits for that clip's length before it calls
 * Clear. The clip names come from the descriptions on eAnimationType and are read once into Clips.
 */
using System.ComponentModel;
using static UITargetText.eAnimationType;

/// <summary>A number or a word that floats up from a character.</summary>
public sealed class UITargetText : FollowTargetHUD
{
    /// <summary>Each is described by the name of its clip.</summary>
    public enum eAnimationType
    {
        [Description("UI_TextBackDmgAni_L_01")] BackDamageLeft,
        [Description("UI_TextBackDmgAni_R_01")] BackDamageRight,
        [Description("UI_TextCriticalDmgAni_L_01")] CriticalDamageLeft,
        [Description("UI_TextCriticalDmgAni_R_01")] CriticalDamageRight,
        [Description("UI_TextDmgAni_L_01")] NormalDamage_Left1,
        [Description("UI_TextBuffDmgAni_L_01")] BuffDamage_Left,
        [Description("UI_TextDmgAni_R_01")] NormalDamage_Right1,
        [Description("UI_TextBuffDmgAni_R_01")] BuffDamage_Right,
        [Description("UI_TextStatusSign_01")] StatusSign,
        [Description("UI_TextStatusValue_01")] StatusValue,
        [Description("UI_TextBeHitDmgAni_L_01")] NormalBeHitDamage_Left1,
        [Description("UI_TextBeHitDmgAni_R_01")] NormalBeHitDamage_Right1,
    }

    const float Height = 50;

    /// <summary>
    /// Indexed by the enum's number, so the members must keep their default values, 0, 1, 2 and so
    /// on without gaps. StatusSign, for example, is 8 and finds its clip at Clips[8]. An explicit
    /// value in the enum would shift the lookup.
    /// </summary>
    static readonly string[] Clips = [.. Enum.GetValues<eAnimationType>().Select(type => Utils.StringValueOfEnum(type))];

    public Label _label = null!;
    public ClipPlayer _animation = null!;

    /// <summary>A number flares up larger than it stays, which takes no room.</summary>
    public override Rect Room => LettersOf(_label, Math.Min(_label.Node.Scale.X, 1));

    protected override Node Body => _animation.Node;

    public void SetTarget(Node target, eTextEffectType type, string text, bool isLeft)
    {
        IsPlaying = true;
        TargetObj = target;
        Node.Active = true;

        var look = LookOf(type);
        (_label.Text, _label.Color, _label.FontSize) = (text, look.Color, look.FontSize);
        // Status texts use TargetFollow, damage numbers WolrdPosition. A status Look holds the
        // same clip on both sides, so testing Left is enough, and isLeft makes no difference to
        // it.
        positionType = look.Left is StatusSign or StatusValue ? ePositionType.TargetFollow : ePositionType.WolrdPosition;
        height = Height;
        SetPosition();

        var clip = Clips[(int)(isLeft ? look.Left : look.Right)];
        _animation.Play(clip);
        Run(AnimationStart(_animation.Length(clip)), nameof(AnimationStart));
    }

    /// <summary>
    /// A type without a case of its own gets a white StatusSign at size 35, so a new effect type
    /// still shows its text. AdditionalDamage shares its clips with Damage and differs by its red
    /// colour and size 21.
    /// </summary>
    static Look LookOf(eTextEffectType type) => type switch
    {
        eTextEffectType.BeHitDamage => new(NormalBeHitDamage_Left1, NormalBeHitDamage_Right1, Color.Red),
        eTextEffectType.Damage => new(NormalDamage_Left1, NormalDamage_Right1, Color.White),
        eTextEffectType.CriticalDamage => new(CriticalDamageLeft, CriticalDamageRight, Color.White),
        eTextEffectType.BackDamage or eTextEffectType.BleedDamage or eTextEffectType.ElectricsDamage =>
            new(BackDamageLeft, BackDamageRight, Color.White),
        eTextEffectType.BuffDamage => new(BuffDamage_Left, BuffDamage_Right, Color.White),
        eTextEffectType.AdditionalDamage => new(NormalDamage_Left1, NormalDamage_Right1, Color.Red, FontSize: 21),
        eTextEffectType.ParryFailGuard => new(StatusValue, StatusValue, Color.Red),
        eTextEffectType.Heal => new(StatusValue, StatusValue, Color.Green),
        eTextEffectType.FreePassGet => new(StatusValue, StatusValue, Color.Blue),
        _ => new(StatusSign, StatusSign, Color.White),
    };

    IEnumerator<Wait> AnimationStart(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Clear();
    }

    readonly record struct Look(eAnimationType Left, eAnimationType Right, Color Color, float FontSize = 35);
}
