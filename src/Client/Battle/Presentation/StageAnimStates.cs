/// <summary>Plays the sounds that the clips of a figure outside the battle ask for.</summary>
public abstract class StageAnimState : Component, IClipEvents
{
    public static void PlaySound(string key) => SoundManager.Instance?.Play(key);

    public void OnClipEvent(ClipEvent clipEvent)
    {
        if (clipEvent.Name == nameof(PlaySound))
            PlaySound(clipEvent.Text);
    }
}

/// <summary>Hears the clips of a hero in the lobby.</summary>
public sealed class LobbyHeroAnimState : StageAnimState;

/// <summary>Hears the clips of the shop's keeper.</summary>
public sealed class ShopNPCAnimState : StageAnimState;

/// <summary>Marks a hero on the result stage, whose clips play without their sounds.</summary>
public sealed class HeroAnimState_Result : Component;
