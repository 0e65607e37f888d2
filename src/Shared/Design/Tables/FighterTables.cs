using Brimzel.Design;
using Shared;

/// <summary>The heroes and the monsters.</summary>
public sealed class CharacterData : Table<Character>
{
    public Character? GetDataFromHeroBase(eSex sex) => Find(row => row.Type == (int)eCharacterType.Hero && row.Sex == (int)sex);
}

/// <summary>The weight classes, from the lightest up.</summary>
public sealed class WeightAlterationData : Table<WeightAlteration>
{
    /// <summary>The lightest class that holds this weight.</summary>
    public WeightAlteration? GetData2Weight(float weight) => Find(row => row.WeightDivision >= weight);
}

/// <summary>How boldly and how quickly bots fight.</summary>
public sealed class AiCharacterBehaviorData : Table<AiCharacterBehavior>;
