using TolvanGame;

/// <summary>The hero's three presets, each with items, colours and costumes of its own.</summary>
public sealed class PresetUI : Component
{
    const float SettleSeconds = 0.3f;

    public UITabController tabController = null!;

    static Hero? Hero => ModelCenter.Player.CurrentHero;

    protected override void OnShow()
    {
        ShowWorn();
        tabController.OnChange += OnChangeTab;
    }

    void ShowWorn() => tabController.SetTab((Hero?.SelSlot ?? 1) - 1, notify: false);

    void OnChangeTab(int index, bool notify)
    {
        if (notify && index != Hero!.SelSlot - 1)
            this.Send(new EquipSelSlotChangeReq { SelSlot = (byte)(index + 1) }, _ => Run(Refresh()), onFailed: ShowWorn);
    }

    /// <summary>The row comes to the preset's item before the player can tap again.</summary>
    IEnumerator<Wait> Refresh()
    {
        using (DialogManager.BlockTouches(this))
        {
            Node.Up<EquipmentWindow>()!.OnClickEquipSlot(null);
            yield return Wait.Seconds(SettleSeconds);
        }
    }
}
