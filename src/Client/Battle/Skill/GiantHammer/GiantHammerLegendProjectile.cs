/*
 * Lets the base class end the projectile, then shows a burst where it lies, coloured by whether
 * the thrower is on the player's team, with sound and camera shake.
 */
namespace Brimzel.Character;

/// <summary>What the legend giant hammer hurls; its burst shakes the thrower's view.</summary>
public sealed class GiantHammerLegendProjectile : BurstingProjectile
{
    public override void End()
    {
        base.End();
        if (Owner is not Hero { SpecialSkill: { } skill } thrower)
            return;

        var burst = GameResourcePool.Instance.ShowWorldCharacterEffect(
            Node.WorldPosition, ePrefabResourceType.Hero_GiantHammer_Legend, "Fx_GiantHammer_Legend_SpecialSkill",
            skill.Skill1Data.GuideUiPointerLength);
        (burst as EffectSystemColorChange)?.SetColor(HeroManager.Instance.IsMyTeam(thrower));
        // The sound plays through the burst's own controller, so without a burst there is none.
        if (burst is not null)
            SoundManager.Instance?.Play(burst.SoundController, eSound.GH_L1_SP_2);

        // A dead thrower's burst still shows, but shakes nothing.
        if (thrower.IsLive)
            thrower.OwnCamera?.CameraShake(duration: 0.4f, magnitude: 0.65f, speed: 8);
    }
}
