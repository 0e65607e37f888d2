namespace Client;

/// <summary>Each board's cards have backs of their own, which the player finds again after a visit elsewhere.</summary>
static class CardBacks
{
    const string UITYPELIST_SAVE_NAME = "GachaElementUITypes";

    static readonly Color[] Tints = [Color.White, Color.FromBytes(176, 208, 255), Color.FromBytes(255, 190, 226)];

    /// <summary>Those of the present board.</summary>
    public static List<Color> GetCardBackSprites(int cards)
    {
        var kept = StoredObject.ReadList<eGachaBoardElementUIType>(UITYPELIST_SAVE_NAME);
        return kept.Count == cards ? Colors(kept) : SetCardBackSprites(cards);
    }

    /// <summary>Draws and keeps those of a new board.</summary>
    public static List<Color> SetCardBackSprites(int cards)
    {
        var types = Enumerable.Range(0, cards).Select(_ => (eGachaBoardElementUIType)Rand.Range(0, Tints.Length)).ToList();
        Utils.Save(UITYPELIST_SAVE_NAME, types);
        return Colors(types);
    }

    static List<Color> Colors(List<eGachaBoardElementUIType> types) => types.ConvertAll(type => Tints[(int)type % Tints.Length]);
}
