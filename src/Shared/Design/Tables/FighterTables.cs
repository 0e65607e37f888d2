using Brimzel.Design;
using Shared;

/// <summary>The heroes and the monsters.</summary>
public sealed class CharacterData : Table<Character>
{
    const int IdsPerWeapon = 100;

    public Character? GetDataFromHeroBase(eSex sex) => Find(row => row.Type == (int)eCharacterType.Hero && row.Sex == (int)sex);

    /// <summary>A bot has a body for each category of weapons, by which it rests between its strikes.</summary>
    /// <param name="body">The one for swords.</param>
    public static int BodyWith(int weaponCategory, int body) => body + IdsPerWeapon * (weaponCategory - (int)eWeaponCategory.Sword);
}

/// <summary>The weight classes, from the lightest up.</summary>
public sealed class WeightAlterationData : Table<WeightAlteration>
{
    /// <summary>The lightest class that holds this weight.</summary>
    public WeightAlteration? GetData2Weight(float weight) => Find(row => row.WeightDivision >= weight);
}

/// <summary>How boldly and how quickly bots fight.</summary>
public sealed class AiCharacterBehaviorData : Table<AiCharacterBehavior>;
