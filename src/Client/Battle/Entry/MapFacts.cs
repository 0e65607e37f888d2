using MapRow = Brimzel.Design.Map;

namespace Client;

/// <summary>What is told of a map, on its card as on the loading screen: name, description, features and ratings.</summary>
public sealed class MapFacts : Component
{
    /// <summary>In the order of the bits of a map's loading icon.</summary>
    static readonly (GameTextTag Name, string Icon)[] Features =
    [
        (GameTextTag.map_mark_startingPosition, "Icon_Pin_Gathering"),
        (GameTextTag.map_mark_wideAreaNerfDevice, "MiniMap_Supply"),
        (GameTextTag.map_mark_finalStage, "Btn_FinalStage"),
        (GameTextTag.map_mark_warp, "Btn_Warp"),
        (GameTextTag.map_mark_giantMonster, "Icon_Kill"),
        (GameTextTag.map_mark_teamPosition, "Home_Icon_Friend"),
        (GameTextTag.map_mark_creditShop, "Icon_Credit"),
        (GameTextTag.map_mark_gate, "Icon_Lock"),
        (GameTextTag.map_mark_healDevice, "Icon_Heart"),
    ];

    /// <summary>Only so many kinds of feature are told.</summary>
    public int featureKinds = Features.Length;

    public Label mapName = null!;
    public Label description = null!;
    public Grid? markGrid;
    public Grid? starGrid;
    public StarScore[] scores = [];

    /// <summary>The layout's own, kept while a locked map is shown in red.</summary>
    Color? descriptionColor;

    public void Show(MapRow map, bool isAvailable = true)
    {
        (mapName.Text, description.Text) = (GameTextManager.GetText(map.MapNameKey), GameTextManager.GetText(map.MapexplanationKey));
        mapName.Color = isAvailable ? UiColors.Bone : Color.Red;
        descriptionColor ??= description.Color;
        description.Color = isAvailable ? descriptionColor.Value : Color.Red;

        int[] ratings = [map.MapDifficultyInfo, map.MapObjectInfo, map.MapMonsterInfo, map.MapSizeInfo];
        foreach (var (score, rating) in scores.Zip(ratings))
            score.Set(rating, isAvailable);

        starGrid?.Reposition();
        if (markGrid == null)
            return;

        var present = Features.Take(featureKinds).Where((_, bit) => (map.MapLoadingIcon >> bit & 1) != 0);
        Lists.Bind(markGrid, present, (Widget mark, (GameTextTag Name, string Icon) feature) =>
        {
            mark.Node.Find("icon")!.Get<Sprite>()!.SpriteName = feature.Icon;
            mark.Node.Find("caption")!.Get<Label>()!.Text = GameTextManager.GetText(feature.Name);
        });
    }
}
