/*
 * Checks the state graphs of heroes, monsters, drones, weapons and the lobby against what the game
 * asks of them. Check opens a graph for each weapon and sex, then the graphs with fixed names.
 * Open loads one into the shared field graph and checks its sounds and effects, and the other
 * methods read that field, so nothing may be asked before Open has returned true. Named turns
 * state names into states and reports those that are missing, while Expect and its kin report what
 * a state does wrong.
 */
extern alias game;

using Engine;

namespace Content;

/// <summary>What the game relies on in the state graphs: their states, how these end, and their events.</summary>
sealed class AnimatorRules : Rules
{
    /// <summary>The share of a clip at which the game takes it for played and goes on.</summary>
    const float PlayedThrough = .8f;

    /// <summary>
    /// In seconds. The last fifth of a clip must outlast it, so a state that doesn't hold needs a
    /// clip longer than about .167 seconds.
    /// </summary>
    const float SlowestFrame = 1f / 30;

    /// <summary>The fastest that an ability makes an attack play.</summary>
    const float FastestPlayback = 1.5f;

    /// <summary>
    /// Each must have a state that holds. Open-ended states belong here and those that finish alone
    /// in HeroEnds, and a name in both lists could never pass.
    /// </summary>
    static readonly string[] HeroHolds =
        ["Stun", "KnockDown", "BeParried", "GuardBreak", "GuardOn", "Dash", "OpenChest", "Looting", "Groggy", "Die", "Fall"];

    static readonly string[] HeroEnds =
    [
        "BeHit", "KnockBack", "Blow", "KnockUp", "StunEnd", "BeParriedEnd", "Parry", "GuardOff", "DashEnd", "WeaponSheath",
        "WeaponUnsheath", "Landing", "TouchRelic", "LootingEnd", "Emotion1", "Emotion2", "Emotion3", "Emotion4",
    ];

    /// <summary>What a hero can be asked for whatever it holds. Standing and moving are a stride, not states.</summary>
    static readonly string[] HeroTriggers =
    [
        .. Enum.GetNames<eHeroAnimationState>()
            .Except(["None", "Idle", "Move", "CombatMoving", "NormalMoving", "BeHit"])
            .Where(name => !name.StartsWith("Attack") && !name.StartsWith("SpecialSkill")),
        "Hit",
    ];

    /// <summary>
    /// CheckSkill pairs these in order with the words of a plan, so their order is that of the
    /// plans.
    /// </summary>
    static readonly string[] SkillSteps = ["Start", "Action1", "Action2"];

    /// <summary>
    /// The steps of the Normal, Rare, Epic and Legend skill of each category. A digit is the event "SpecialSkill" with that
    /// number, a star a step that holds until the next is asked for, a dash one that has neither.
    /// </summary>
    static readonly Dictionary<eWeaponCategory, string[]> Skills = new()
    {
        [eWeaponCategory.Sword] = ["0", "*0 -", "0", "*0 * 1"],
        [eWeaponCategory.Hammer] = ["0", "0", "0", "0"],
        [eWeaponCategory.DualSword] = ["* -", "0", "0", "0"],
        [eWeaponCategory.GiantSword] = ["-", "01", "*0 1", "*0 1"],
        [eWeaponCategory.GiantHammer] = ["* 0", "0", "-", "0"],
        [eWeaponCategory.Halberd] = ["* 0", "0", "0", "-"],
        [eWeaponCategory.QuarterStaff] = ["0", "* 0", "* -", "01"],
        [eWeaponCategory.LongSword] = ["", "0", "* *0 1", "01"],
    };

    StateGraph graph = null!;

    protected override void Check()
    {
        foreach (var gear in Tables.Gear.Rows)
        {
            // Gear without an equipment row or a skill set has no graph to derive, and is passed
            // over here.
            if (Tables.Equipment.GetData(gear.Id) is not { } item || Tables.SkillSet.GetData(gear.SkillSetIndex) is not { } set)
                continue;

            foreach (var sex in (eSex[])[eSex.Male, eSex.Female])
                CheckWeapon(sex, (eWeaponCategory)item.EquipmentCategory, (eEquipmentRarity)item.Rarity, set);
        }

        CheckMonster("monster-crawler", specialAttacks: 1);
        CheckMonster("monster-sentinel", specialAttacks: 2);
        // Of these three only the triggers are checked, besides the sounds and effects that Open
        // looks at.
        CheckTriggers("lobby-hero", Enum.GetNames<game::LobbyHero.eAnimState>());
        CheckTriggers("drone", Enum.GetNames<eDroneAnimationState>());
        CheckTriggers("weapon", Enum.GetNames<game::HeroGearAnimState.eHeroGearAnimationState>());
    }

    void CheckTriggers(string path, IEnumerable<string> triggers)
    {
        if (Open(path))
            ExpectTriggers(triggers);
    }

    /// <summary>
    /// On failure the field still holds the graph opened before, so a caller must stop at false or
    /// it would judge the wrong graph.
    /// </summary>
    bool Open(string path)
    {
        if (StateGraph.Load(path) is not { } loaded)
        {
            Fail($"states: there is no graph {path}");
            return false;
        }

        graph = loaded;
        foreach (var sound in graph.Events.Where(mark => mark.Name == "PlaySound"))
            Resource(ResourceKind.Sound, sound.Text, $"states: {graph.Name}");

        var effects = graph.States.SelectMany(state => state.Clips).SelectMany(clip => clip.Effects);
        foreach (var effect in effects)
            Resource(ResourceKind.Recipe, effect, $"states: {graph.Name}");

        return true;
    }

    void CheckWeapon(eSex sex, eWeaponCategory category, eEquipmentRarity rarity, SkillSet set)
    {
        if (!Open($"Prefabs/Hero/Animator/Hero_{sex}_{(int)category}_{rarity}"))
            return;

        ExpectTriggers(HeroTriggers);
        foreach (var state in Named(HeroHolds))
            Expect(state, state.Holds, "must hold until the game asks for another");

        foreach (var state in Named(HeroEnds))
            Expect(state, !state.Holds, "must end by itself");

        // The pattern takes columns of "Skill" and one more character, and that character numbers
        // the attack: a value above zero in Skill3 demands the state Attack3. Zero means that the
        // slot is empty.
        var slots = Columns<int>(set, name => name is ['S', 'k', 'i', 'l', 'l', _]).Where(slot => slot.Value > 0);
        // Named reports while it is walked, so the list is made once; walking it again for the
        // pace would report missing states twice.
        var attacks = Named(slots.Select(slot => $"Attack{slot.Field[^1]}")).ToList();
        foreach (var attack in attacks)
        {
            CheckBlow(attack);
            Expect(attack, !attack.Holds, "must end by itself");
            ExpectEvents(attack, "AttackSkipState", "AttackMoveStart", "AttackEffect", "PlaySound");
        }

        // The legend sword makes its last attack only on someone whom it has grabbed.
        var chainLength = (category, rarity) is (eWeaponCategory.Sword, eEquipmentRarity.Legend) ? 3 : 4;
        // The cap keeps the slice within the list when a weapon has fewer attacks than the chain.
        CheckPace(attacks[..Math.Min(chainLength, attacks.Count)], Tables.WeaponPace.GetData((int)category));

        // Basic gear has no plan in Skills and must have a plain start that neither holds nor
        // fires. The others index from the second rarity on, so the four plans must keep the order
        // of the enum.
        CheckSkill("SpecialSkill1", rarity == eEquipmentRarity.Basic ? "-" : Skills[category][(int)rarity - 1]);
        // The second skill has one plan for all weapons: the start and first action hold, and the
        // second action ends without an event.
        if (set.SpecialSkillIndex2 > 0)
            CheckSkill("SpecialSkill2", "* * -");

        // Both states are in HeroEnds, so a missing one has been reported by now and CheckPush can
        // pass over it.
        CheckPush("KnockBack", eDamageEffect.KnockBack);
        CheckPush("Blow", eDamageEffect.Blow);
        // Both states are in HeroHolds, whose walk has reported them if missing; ExpectEvents says
        // nothing of a null state.
        ExpectEvents(graph.Find("OpenChest"), "OnBreakObject");
        ExpectEvents(graph.Find("Die"), "OnFinishDead");
    }

    void CheckMonster(string path, int specialAttacks)
    {
        if (!Open(path))
            return;

        // Each member of the enum but None must be a state of the same name, so a new member needs
        // a state in both monsters' graphs.
        var states = Enum.GetNames<eMonsterAnimationState>().Except([nameof(eMonsterAnimationState.None)]);
        foreach (var state in Named(states))
            CheckWatched(state);

        foreach (var attack in Named(["Attack1", "Attack2", "Attack3", "Attack4"]))
            CheckBlow(attack);

        foreach (var (index, state) in Named(Enumerable.Range(1, specialAttacks).Select(number => $"SpecialSkill{number}")).Index())
            ExpectEvents(state, $"SpecialAttack{index + 1}Ready", $"SpecialAttack{index + 1}Fire");

        foreach (var dead in Named(["Dead"]))
            ExpectEvents(dead, "OnFinishDead");
    }

    /// <summary>
    /// A blow needs at least one "OnAttackBegin_" event, and each is paired with the first
    /// "OnAttackEnd_" of the same last character at or after it. Weapons armed in turn or at once
    /// are thus measured apart.
    /// </summary>
    void CheckBlow(GraphState state)
    {
        CheckWatched(state);
        var begins = state.Clip.Events.Where(mark => mark.Name.StartsWith("OnAttackBegin_")).ToList();
        Expect(state, begins.Count > 0, "arms no weapon");
        foreach (var begin in begins)
        {
            var end = state.Clip.Events.FirstOrDefault(mark =>
                mark.Time >= begin.Time && mark.Name == $"OnAttackEnd_{begin.Name[^1]}");
            // The time between the events shrinks with playback and is then counted in steps. A
            // window of .06 seconds lasts .04 at 1.5 times the speed, so it makes two steps only
            // if a step is no longer than .02.
            var armedSteps = (end.Time - begin.Time) / FastestPlayback / Time.Step;
            Expect(state, armedSteps >= 2, $"must stay armed for two steps after {begin.Name}");
        }
    }

    /// <summary>An attack may follow as soon as the one before it lets go.</summary>
    void CheckPace(List<GraphState> chain, WeaponPace? family)
    {
        // The mean time until an attack lets go, turned into blows a second: skips at .5 and .7
        // seconds average .6, which makes 1.67. Later skips mean a slower chain.
        var pace = 1 / chain.Average(attack => attack.Clip.Events.FirstOrDefault(mark => mark.Name == "AttackSkipState").Time);
        // A family without a row in the pace table compares as false and fails. The fault is laid
        // on the first attack, though it concerns the whole chain.
        Expect(chain[0], pace <= family?.BlowsPerSecond, FormattableString.Invariant($"begins a chain of {pace:0.00} blows a second"));
    }

    /// <summary>
    /// Each word of the plan is one step: "*0 * 1" wants a holding start with event 0, a holding
    /// Action1 and an Action2 with event 1. Zip stops at the shorter side, so a plan of one word
    /// checks the start alone, and an empty plan still checks it, just as "-" does.
    /// </summary>
    void CheckSkill(string skill, string plan)
    {
        foreach (var (step, wanted) in SkillSteps.Zip(plan.Split(' ')))
        {
            if (Named([skill + step]).FirstOrDefault() is not { } state)
                continue;

            var events = state.Clip.Events.Where(mark => mark.Name == "SpecialSkill").ToList();
            // The state is written in the notation of the plans, so a holding state with events 0
            // and 1 reads "*01". The events' order in the clip counts.
            var actual = (state.Holds ? "*" : "") + string.Concat(events.Select(mark => mark.Text));
            Expect(state, actual == wanted.Trim('-'), $"is \"{actual}\", but its skill needs \"{wanted}\"");
            // At .8 of the clip the game moves on, so in a clip of 2 seconds an event must come
            // before 1.6 or it could be missed.
            Expect(state, events.All(mark => mark.Time < state.Clip.Length * PlayedThrough), "has an event too late");
            CheckWatched(state);
        }
    }

    // Otherwise a slow frame could carry it from before the mark to its end, and the game would take it for cut short.
    void CheckWatched(GraphState state) =>
        Expect(state, state.Holds || state.Clip.Length * (1 - PlayedThrough) > SlowestFrame, "is too short to be watched");

    /// <summary>
    /// The state must outlast the longest push in the hit table, strictly, so a push of exactly the
    /// clip's length fails. With no such hits there is nothing to outlast.
    /// </summary>
    void CheckPush(string name, eDamageEffect effect)
    {
        var pushes = Tables.HitReference.Rows.Where(hit => hit.DamageEffectIndex == (int)effect);
        if (graph.Find(name) is { } state)
            Expect(state, pushes.All(hit => hit.DamageEffectParameter1 < state.Clip.Length), "ends before the longest push");
    }

    /// <summary>
    /// This asks whether the graph reads a trigger, not whether a state has its name; that is for
    /// Named. "None" is skipped, so whole enums can be passed in.
    /// </summary>
    void ExpectTriggers(IEnumerable<string> triggers)
    {
        foreach (var trigger in triggers.Where(trigger => trigger != "None" && !graph.Reads(trigger)))
            Fail($"states: {graph.Name}: nothing answers to {trigger}");
    }

    void ExpectEvents(GraphState? state, params string[] names)
    {
        // For a null state the comparison with true fails, so no name is left and the state below
        // is not null.
        foreach (var name in names.Where(name => state?.Clip.Events.All(mark => mark.Name != name) == true))
            Expect(state!, false, $"lacks the event {name}");
    }

    void Expect(GraphState state, bool holds, string fault)
    {
        if (!holds)
            Fail($"states: {graph.Name}, {state.Name} (clip {state.Clip.Name}): {fault}");
    }

    /// <summary>
    /// Runs only as it is walked: a caller that takes just the first state reports only up to
    /// there, and each new walk reports again. States come in the order of the names, without the
    /// missing ones.
    /// </summary>
    IEnumerable<GraphState> Named(IEnumerable<string> names)
    {
        foreach (var name in names)
        {
            if (graph.Find(name) is { } state)
                yield return state;
            else
                Fail($"states: {graph.Name}: there is no state {name}");
        }
    }
}
