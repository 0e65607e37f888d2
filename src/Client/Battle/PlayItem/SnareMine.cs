/*
 * Runs a mine by the events of its animation clips: OnShow resets it, LoadingEnd arms it, Blasting
 * swaps the loop effect for the end effect, and DestroySelf hides it. Stepping on it only sends a
 * report to the server. The mine goes off when Destroy is called.
 */
namespace Brimzel.PlayItem;

using Character = Character.Character;

/// <summary>A mine that arms itself and then reports whoever steps on it, its owner too. The server decides whom it holds.</summary>
public sealed class SnareMine : ObstacleObject, IContact, IClipEvents
{
    public Node rootTransform = null!;
    public Node loopEffect = null!;

    bool _isFire;

    Collider Volume => field ??= Node.Get<Collider>()!;
    Animator Animator => field ??= Node.Get<Animator>()!;

    public void Enter(Collider mine, Collider other)
    {
        // Each client reports only the live character that it controls itself. A report does not
        // set _isFire, so further entries are reported until Destroy runs.
        if (!_isFire && Character.On(other) is { IsLive: true } prey && prey.IsControlMe()
            && !prey.Has(eAbnormal.HalberdLegendSkillTransform))
        {
            BattleNetManager.Instance.SendObstacleTrapped(Index, prey.Index);
        }
    }

    public override void Destroy(short targetCharacter)
    {
        if (HeroManager.Instance.FindCharacter(targetCharacter) is { IsLive: true } prey)
            SoundManager.Instance?.Play(SoundController, eSound.PlayItem4, prey.SoundVolume);

        Animator.Fire("Fire");
        // The blast's clip events leave the collider on, so this flag is what ends the reports.
        _isFire = true;
    }

    public void OnClipEvent(ClipEvent clipEvent)
    {
        switch (clipEvent.Name)
        {
            case "LoadingEnd":
                Volume.Enabled = loopEffect.Active = true;
                break;

            case "Blasting":
                loopEffect.Active = false;
                GameResourcePool.Instance.ShowMapObjectEffect(eGame_MapObjectEffect.Fx_Snare_End, rootTransform);
                break;

            case "DestroySelf":
                Hide();
                break;
        }
    }

    protected override void OnShow()
    {
        // The collider stays off until LoadingEnd, so nobody is caught while the mine arms.
        _isFire = Volume.Enabled = loopEffect.Active = false;
        GameResourcePool.Instance.ShowMapObjectEffect(eGame_MapObjectEffect.Fx_Snare_Start, rootTransform);
        Animator.Fire("Start");
    }
}
