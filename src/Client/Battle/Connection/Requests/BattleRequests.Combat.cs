/*
 * Builds the requests for movement, attacks, items and skills, and passes them to whatever line
 * the caller holds. The senders return nothing, so a caller does not learn whether the line took
 * the request; an answer comes separately, as a message. Lists of targets, effects and buffed
 * characters are copied into the message, while sync objects go in as given. SingleServer, one
 * receiver of these messages, reduces the rectangle and circle variants to a plain request before
 * it settles them.
 */
using Brimzel.Character;
using Tolvan;

namespace TolvanBattle;

// Requests about what the characters driven here do.
public static partial class BattleRequests
{
    extension(IBattleLine line)
    {
        // The caller fills the whole message. SingleServer accepts it without acting on it.
        public void SendHeroSyncQ(HeroSyncQ protocol) => line.Send(protocol);

        // In SingleServer this leads to Rules.Attacks.Enter.
        public void SendHeroBStateQ(HeroBStateQ protocol) => line.Send(protocol);

        // SingleServer.Send has an arm for HeroBStateQ but none named for this type.
        public void SendHeroAStateQ(HeroAStateQ protocol) => line.Send(protocol);

        // SingleServer copies these four values unchanged into a ForceMoveA, so the position given
        // here is the one that is announced.
        public void SendForceMoveQ(short characterIndex, float posX, float posZ, float angleY) =>
            line.Send(new ForceMoveQ { CharacterIndex = characterIndex, PosX = posX, PosZ = posZ, AngleY = angleY });

        // The ease type travels as a signed byte, so its enum values must stay within -128 to 127;
        // a default unchecked cast would turn 200 into -56.
        public void SendDirectionMoveQ(
            short index, SyncInfoPos syncInfo, float degree, float time, float distance, CharacterMove.EaseType easyType,
            bool isMovePhysics) =>
            line.Send(new DirectionMoveQ
            {
                CharacterIndex = index,
                SyncInfoPos = syncInfo,
                degree = degree,
                time = time,
                distance = distance,
                easyType = (sbyte)easyType,
                isMovePhyics = isMovePhysics,
            });

        public void SendCharacterFallQ(short characterIndex) =>
            line.Send(new CharacterFallQ { CharactrerIndex = characterIndex });

        // Both arguments are short, so swapping them still compiles: the hero who acts comes
        // first, the one who is awakened second.
        public void SendGroggyAwakeQ(short doHeroIndex, short awakeHeroIndex) =>
            line.Send(new GroggyAwakeQ { DoHeroIndex = doHeroIndex, AwakeHeroIndex = awakeHeroIndex });

        // Wraps the target in a list of one and calls the overload below, so that both forms build
        // the same message.
        public void SendAttackDamageQ(
            eAttackTryType type, short attacker, short target, eAttackNum attackNum, int hitReferenceId, SyncInfoPos? sync) =>
            line.SendAttackDamageQ(type, attacker, [target], attackNum, hitReferenceId, sync);

        // The targets are copied, so the caller may clear or reuse its list after the call. An
        // empty list still sends a request, with no targets, and a null sync is allowed.
        public void SendAttackDamageQ(
            eAttackTryType type, short attacker, IReadOnlyList<short> targets, eAttackNum attackNum, int hitReferenceId,
            SyncInfoPos? sync) =>
            line.Send(new AttackDamageQ
            {
                AttackTryType = type,
                AttackIndex = attacker,
                TargetIndexs = [.. targets],
                AttackNum = attackNum,
                HitReferenceId = hitReferenceId,
                AttackerSync = sync,
            });

        // Carries the plain attack's fields plus the centre and size of the area. The targets are
        // still chosen by the caller; no hit test happens here. The four floats at the end are
        // easily swapped: centre first, then size, X before Z in both.
        public void SendAttackDamageRectQ(
            eAttackTryType type, short attacker, IReadOnlyList<short> targets, eAttackNum attackNum, int hitReferenceId,
            SyncInfoPos? sync, float centerX, float centerZ, float sizeX, float sizeZ) =>
            line.Send(new AttackDamageRectQ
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

        // Same as the rectangle, except that radius and angle describe the area. SingleServer
        // passes it through AttackRules.Plain and then Send again.
        public void SendAttackDamageCircleQ(
            eAttackTryType type, short attacker, IReadOnlyList<short> targets, eAttackNum attackNum, int hitReferenceId,
            SyncInfoPos? sync, float centerX, float centerZ, float radius, float angle) =>
            line.Send(new AttackDamageCircleQ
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

        // SingleServer hands this to Rules.Items.Use.
        public void SendPlayItemUseQ(short doHeroIndex, SyncInfoPlayItem playItemInfo) =>
            line.Send(new PlayItemUseQ { DoHeroIndex = doHeroIndex, InfoPlayItem = playItemInfo });

        // Use and fire carry the same payload, so the message type alone tells them apart: this
        // one reaches Rules.Skills.Use, the next one Rules.Skills.Fire.
        public void SendSpecialSkillUseQ(short doHeroIndex, SyncInfoSpecialSkill infoSpecialSkill) =>
            line.Send(new SpecialSkillUseQ { DoHeroIndex = doHeroIndex, InfoSpecialSkill = infoSpecialSkill });

        public void SendSpecialSkillFireQ(short doHeroIndex, SyncInfoSpecialSkill infoSpecialSkill) =>
            line.Send(new SpecialSkillFireQ { DoHeroIndex = doHeroIndex, InfoSpecialSkill = infoSpecialSkill });

        // Names a single target and carries no skill info; SingleServer passes it to
        // Rules.Skills.Aim.
        public void SendSpecialSkillTargetQ(short doHeroIndex, short targetIndex) =>
            line.Send(new SpecialSkillTargetQ { DoHeroIndex = doHeroIndex, TargetCharacterIndex = targetIndex });

        // Both lists are copied. Their parameters differ in element type, int for effects and
        // short for characters, so typed lists cannot be swapped by mistake. SingleServer grants
        // the effects through Rules.Conditions.Grant.
        public void SendSpecialSkillBuffQ(
            short doHeroIndex, IReadOnlyList<int> conditionEffectIds, IReadOnlyList<short> buffCharacterIndexs) =>
            line.Send(new SpecialSkillBuffQ
            {
                DoHeroIndex = doHeroIndex,
                ConditionEffectIds = [.. conditionEffectIds],
                BuffCharacterIndexs = [.. buffCharacterIndexs],
            });

        // Adds the character's facing and the area to the plain buff request. Five floats follow
        // each other, facing first, so name them at the call if in doubt.
        public void SendSpecialSkillBuffRectQ(
            short doHeroIndex, IReadOnlyList<int> conditionEffectIds, IReadOnlyList<short> buffCharacterIndexs,
            float characterAngleY, float centerX, float centerZ, float sizeX, float sizeZ) =>
            line.Send(new SpecialSkillBuffRectQ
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

        // SingleServer reduces this with ConditionRules.Plain, as it does the rectangle, and sends
        // the result through Send again.
        public void SendSpecialSkillBuffCircleQ(
            short doHeroIndex, IReadOnlyList<int> conditionEffectIds, IReadOnlyList<short> buffCharacterIndexs,
            float characterAngleY, float centerX, float centerZ, float radius, float angle) =>
            line.Send(new SpecialSkillBuffCircleQ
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
}
