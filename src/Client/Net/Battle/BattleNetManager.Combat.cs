/*
 * Turns what a character does (moving, attacking, falling, using items and special skills) into
 * requests, one request object per call, and hands each to Send. Nothing is kept between calls and
 * no value is checked here, so indexes, positions and target lists go out as the caller gives
 * them. Some requests fix a Route, while the others leave the choice to Send. Attacks and special
 * skill buffs come in a plain, a rectangle and a circle form, which share their first fields and
 * differ in the area that they add.
 */
using Brimzel.Character;
using Tolvan;
using TolvanBattle;

// Requests about what the characters driven here do.
public sealed partial class BattleNetManager
{
    public void SendHeroSync(HeroSyncQ protocol) => Send(protocol, Route.RemoteOnly);

    public void SendHeroBState(HeroBStateQ protocol) => Send(protocol);

    public void SendHeroAState(HeroAStateQ protocol) => Send(protocol, Route.RemoteOnly);

    /// <summary>
    /// Wraps the one target in a list and goes on to the list overload, so target 7 leaves as the
    /// list [7] and both forms build the same request.
    /// </summary>
    public void SendAttackDamage(
        eAttackTryType type, short attacker, short target, eAttackNum attackNum, int hitReferenceId, SyncInfoPos? sync) =>
        SendAttackDamage(type, attacker, [target], attackNum, hitReferenceId, sync);

    public void SendForceMove(short characterIndex, float posX, float posZ, float angleY) =>
        Send(new ForceMoveQ { CharacterIndex = characterIndex, PosX = posX, PosZ = posZ, AngleY = angleY });

    /// <summary>
    /// The cast to sbyte holds only -128 to 127. Keep the values of EaseType inside that range,
    /// because outside a checked context a larger one wraps silently: 200 would leave as -56.
    /// </summary>
    public void SendDirectionMove(
        short index, SyncInfoPos syncInfo, float degree, float time, float distance, CharacterMove.EaseType easyType,
        bool isMovePhysics) =>
        Send(new DirectionMoveQ
        {
            CharacterIndex = index,
            SyncInfoPos = syncInfo,
            degree = degree,
            time = time,
            distance = distance,
            easyType = (sbyte)easyType,
            isMovePhyics = isMovePhysics,
        }, Route.RemoteOnly);

    public void SendCharacterFall(short characterIndex) =>
        Send(new CharacterFallQ { CharactrerIndex = characterIndex }, Route.RemoteOnly);

    /// <summary>
    /// Both heroes are plain shorts, the one who acts first and the one who is awakened second.
    /// Swapped arguments still compile.
    /// </summary>
    public void SendGroggyAwake(short doHeroIndex, short awakeHeroIndex) =>
        Send(new GroggyAwakeQ { DoHeroIndex = doHeroIndex, AwakeHeroIndex = awakeHeroIndex }, Route.RemoteOnly);

    /// <summary>
    /// Spreading the targets builds a new collection, so the caller may reuse its list afterwards.
    /// Order and duplicates are kept, an empty list goes out empty, and a null list throws before
    /// anything is sent. A null sync is passed on as null.
    /// </summary>
    public void SendAttackDamage(
        eAttackTryType type, short attacker, IReadOnlyList<short> targets, eAttackNum attackNum, int hitReferenceId,
        SyncInfoPos? sync) =>
        Send(new AttackDamageQ
        {
            AttackTryType = type,
            AttackIndex = attacker,
            TargetIndexs = [.. targets],
            AttackNum = attackNum,
            HitReferenceId = hitReferenceId,
            AttackerSync = sync,
        });

    /// <summary>
    /// The caller has already chosen the targets. The rectangle only travels beside them and is not
    /// used here to find or filter anyone, so the two must come from the same hit test.
    /// </summary>
    public void SendAttackDamageRect(
        eAttackTryType type, short attacker, IReadOnlyList<short> targets, eAttackNum attackNum, int hitReferenceId,
        SyncInfoPos? sync, float centerX, float centerZ, float sizeX, float sizeZ) =>
        Send(new AttackDamageRectQ
        {
            AttackTryType = type,
            AttackIndex = attacker,
            TargetIndexs = [.. targets],
            AttackNum = attackNum,
            HitReferenceId = hitReferenceId,
            AttackerSync = sync,
            CenterX = centerX,
            CenterZ = centerZ,
            SizeX = sizeX,
            SizeZ = sizeZ,
        });

    /// <summary>
    /// Carries the same attack fields as the rectangle form, with radius and angle in place of the
    /// two sizes. Both numbers go out without conversion.
    /// </summary>
    public void SendAttackDamageCircle(
        eAttackTryType type, short attacker, IReadOnlyList<short> targets, eAttackNum attackNum, int hitReferenceId,
        SyncInfoPos? sync, float centerX, float centerZ, float radius, float angle) =>
        Send(new AttackDamageCircleQ
        {
            AttackTryType = type,
            AttackIndex = attacker,
            TargetIndexs = [.. targets],
            AttackNum = attackNum,
            HitReferenceId = hitReferenceId,
            AttackerSync = sync,
            CenterX = centerX,
            CenterZ = centerZ,
            Radius = radius,
            Angle = angle,
        });

    /// <summary>
    /// Unlike the attack requests above, this one is bound to Route.LocalOnly, and it names the
    /// projectile instead of an attacker.
    /// </summary>
    public void SendProjectileHit(IReadOnlyList<short> characterIndexs, short projectileIndex) =>
        Send(new ProjectileHitQ { CharacterIndexs = [.. characterIndexs], ProjectileIndex = projectileIndex }, Route.LocalOnly);

    public void SendPlayItemUse(short doHeroIndex, SyncInfoPlayItem playItemInfo) =>
        Send(new PlayItemUseQ { DoHeroIndex = doHeroIndex, InfoPlayItem = playItemInfo });

    public void SendSpecialSkillUse(short doHeroIndex, SyncInfoSpecialSkill infoSpecialSkill) =>
        Send(new SpecialSkillUseQ { DoHeroIndex = doHeroIndex, InfoSpecialSkill = infoSpecialSkill });

    /// <summary>
    /// Takes the same arguments as SendSpecialSkillUse and differs only in the request type, so the
    /// compiler cannot notice when one is called in place of the other.
    /// </summary>
    public void SendSpecialSkillFire(short doHeroIndex, SyncInfoSpecialSkill infoSpecialSkill) =>
        Send(new SpecialSkillFireQ { DoHeroIndex = doHeroIndex, InfoSpecialSkill = infoSpecialSkill });

    public void SendSpecialSkillTarget(short doHeroIndex, short targetIndex) =>
        Send(new SpecialSkillTargetQ { DoHeroIndex = doHeroIndex, TargetCharacterIndex = targetIndex });

    /// <summary>
    /// The two lists are independent and nothing pairs them by position: 2 effects and 3 characters
    /// go out as lists of 2 and 3. Both are copied into the request.
    /// </summary>
    public void SendSpecialSkillBuff(
        short doHeroIndex, IReadOnlyList<int> conditionEffectIds, IReadOnlyList<short> buffCharacterIndexs) =>
        Send(new SpecialSkillBuffQ
        {
            DoHeroIndex = doHeroIndex,
            ConditionEffectIds = [.. conditionEffectIds],
            BuffCharacterIndexs = [.. buffCharacterIndexs],
        });

    /// <summary>
    /// Five floats stand in a row, the character's angle first, then the centre, then the size.
    /// Check the order at each call, since a swapped pair compiles.
    /// </summary>
    public void SendSpecialSkillBuffRect(
        short doHeroIndex, IReadOnlyList<int> conditionEffectIds, IReadOnlyList<short> buffCharacterIndexs,
        float characterAngleY, float centerX, float centerZ, float sizeX, float sizeZ) =>
        Send(new SpecialSkillBuffRectQ
        {
            DoHeroIndex = doHeroIndex,
            ConditionEffectIds = [.. conditionEffectIds],
            BuffCharacterIndexs = [.. buffCharacterIndexs],
            CharacterAngleY = characterAngleY,
            CenterX = centerX,
            CenterZ = centerZ,
            SizeX = sizeX,
            SizeZ = sizeZ,
        });

    /// <summary>
    /// Here the last two floats are radius and angle, where the rectangle form has sizeX and sizeZ.
    /// This angle is separate from characterAngleY, and both are sent.
    /// </summary>
    public void SendSpecialSkillBuffCircle(
        short doHeroIndex, IReadOnlyList<int> conditionEffectIds, IReadOnlyList<short> buffCharacterIndexs,
        float characterAngleY, float centerX, float centerZ, float radius, float angle) =>
        Send(new SpecialSkillBuffCircleQ
        {
            DoHeroIndex = doHeroIndex,
            ConditionEffectIds = [.. conditionEffectIds],
            BuffCharacterIndexs = [.. buffCharacterIndexs],
            CharacterAngleY = characterAngleY,
            CenterX = centerX,
            CenterZ = centerZ,
            Radius = radius,
            Angle = angle,
        });
}
