using Brimzel.Character;

// What is done to all characters at once.
public sealed partial class HeroManager
{
    /// <summary>A copy, since hiding or killing a monster takes it out of the registry.</summary>
    Character[] Everyone => [.. AllHeros, .. Monsters.Values];

    /// <summary>Ends whatever each of them is doing.</summary>
    public void Stop()
    {
        foreach (var character in Everyone)
            character.Clear();
    }

    public void AllMonsterDead()
    {
        foreach (var monster in Monsters.Values.ToArray())
            monster.SetBehaviourState(eBehaviourState.Dead, isClient: true);
    }

    /// <summary>Lets go of all bots and monsters that are driven here.</summary>
    public void InitAiControlAll()
    {
        foreach (var character in Everyone.Where(character => character is { IsMe: false, IsAI: true }))
            ReleaseControl(character);
    }

    /// <summary>From now on this client drives the bot or monster.</summary>
    public void TakeControl(Character character)
    {
        character.ControlHeroIndex = MyHeroIndex;
        character.StartAI();
    }

    public void ReleaseControl(Character character)
    {
        character.ControlHeroIndex = GameConfig.EMPTY_CONTROL_HERO_INDEX;
        character.StopAI();
    }

    public void HideHero(short playerSlot) => FindHero(playerSlot)?.Hide();

    public void CharacterHideAll(bool isExistMyHero)
    {
        foreach (var character in Everyone.Where(character => isExistMyHero || !character.IsMe))
            character.Hide();
    }

    /// <summary>The heroes that have done nothing yet make their entrance.</summary>
    public void BattleReadyAllHero()
    {
        var mode = GameManager.Instance.GameMode;
        if (mode == eGameMode.MainTutorial)
            return;

        var isBattle = mode == eGameMode.Battle;
        foreach (var hero in AllHeros.Where(hero => hero.behaviourState == eBehaviourState.None))
        {
            if (isBattle && MatchInfo.IsRoundMatch)
                StandReady(hero);
            else if (isBattle || hero.IsMe)
                Land(hero);
        }
    }

    static void StandReady(BattleHero hero)
    {
        hero.SetBehaviourState(eBehaviourState.Idle, isClient: hero.IsMe);
        hero.SetAnimationState(eHeroAnimationState.ImmediatelyNormal);
    }

    /// <summary>A state that is not this client's own change brings no animation with it.</summary>
    static void Land(BattleHero hero)
    {
        hero.SetBehaviourState(eBehaviourState.Landing, isClient: hero.IsMe);
        if (!hero.IsMe)
            hero.SetAnimationState(eHeroAnimationState.Landing);
    }
}
