/*
 * Shows the published banners in a row of pictures and slides that row from one to the next.
 * OnCreate takes as many as there are slots, hides the spare slots and requests the images, which
 * OnImage puts in place as they arrive. Sliding begins again from the first banner whenever the
 * strip is shown.
 */
using Images = LoadTextureFromCacheOrDownload;

/// <summary>A strip of up to four published banners, which moves on by itself and begins again after the last.</summary>
public sealed class BannerPanel : Component
{
    const float WIDTH_GAP = 300;
    const float RestSeconds = 3;
    const float SlideSeconds = 0.5f;

    static readonly Dictionary<string, Action> Menus = new()
    {
        ["Equipment"] = () => LobbySceneUIController.Instance.GoEquipmentWindow(),
        ["Rirer"] = () => LobbySceneUIController.Instance.GoDictionaryWindow(),
    };

    public Node row = null!;
    public Picture[] banners = [];

    List<BannerPanelInfo> infos = [];
    Vector3 start;

    public void OnClickBanner(int index) => BannerLinks.Follow(infos[index].GoToType, infos[index].GoToTarget, Menus);

    protected override void OnCreate()
    {
        start = row.Position;
        // No published list is treated as an empty one. Slots and infos share their index, on
        // which OnClickBanner relies.
        infos = [.. (ConfigManager.Instance.BannerPanelInfos ?? []).Take(banners.Length)];
        foreach (var (index, slot) in banners.Index())
        {
            slot.Node.Parent!.Active = index < infos.Count;
            if (index < infos.Count)
                Images.Instance.GetTexture(
                    infos[index].ImageURL, OnImage, Images.eCacheType.BannerPanel, infos[index].Id, infos[index].ImageVersion);
        }
    }

    protected override void OnShow() => Run(Sliding());

    void OnImage(int id, Texture texture)
    {
        // The slot is found by the banner's id, so images may arrive in any order. The strip may
        // be gone by then.
        if (IsAlive && infos.FindIndex(banner => banner.Id == id) is >= 0 and var slot)
            banners[slot].Texture = texture;
    }

    IEnumerator<Wait> Sliding()
    {
        row.Position = start;
        // A single banner has nowhere to slide, so the loop does not start.
        for (var index = 0; infos.Count > 1;)
        {
            yield return Wait.Seconds(RestSeconds);
            // With 3 banners the row slides to 300, then 600 left of its start, and then jumps
            // back without a slide.
            index = (index + 1) % infos.Count;
            if (index == 0)
                row.Position = start;
            else
                yield return Tween.Move(row, start - new Vector3(WIDTH_GAP * index, 0, 0), SlideSeconds).Done;
        }
    }
}
