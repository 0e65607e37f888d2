namespace Client;

/// <summary>How notices are coloured, in the chat as on the home page.</summary>
static class ChatColors
{
    const float ShimmerSeconds = 0.5f;

    /// <summary>News of a legendary find shimmer; all others are white.</summary>
    public static void Paint(Label label, eTextColorType color)
    {
        if (color == eTextColorType.Rainbow)
            EquipmentColorUIThemaController.Instance.SetColorChanger(label, eEquipmentRarity.Legend, ShimmerSeconds);
        else
            label.ShowPlain(Color.White);
    }
}
