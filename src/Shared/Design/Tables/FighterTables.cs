using Brimzel.Design;
using Shared;

/// <summary>The table of <see cref="Character"/> rows.</summary>
public sealed class CharacterData : Table<Character>;

/// <summary>The table of <see cref="WeightAlteration"/> rows.</summary>
public sealed class WeightAlterationData : Table<WeightAlteration>;

/// <summary>The table of <see cref="AiCharacterBehavior"/> rows.</summary>
public sealed class AiCharacterBehaviorData : Table<AiCharacterBehavior>;
