using Brimzel.Map;

/// <summary>Lists what is left in a dead hero's jar.</summary>
public sealed class UIJarOfSoulsSelect : ItemSelectWindow
{
    JarOfSouls? jar;

    protected override eBehaviourState? LootingState => eBehaviourState.LootingJarOfSouls;

    protected override bool ClosesByFunctionKey => CurrentState == eState.Opened;

    public void OpenJarOfSoulsUI(JarOfSouls jos)
    {
        jar = jos;
        Open();
    }

    /// <summary>A hero has taken something from the jar of that index.</summary>
    public void RefreshUI(short jarIndex)
    {
        if (jar?.Index != jarIndex)
            return;

        Redraw();
        CloseWhenNothingIsLeft();
    }

    protected override void Draw(ItemSelectButton button, int index) =>
        ((UIJarOfSoulsItemButton)button).SetItem(jar?.ItemInfos.ElementAtOrDefault(index));

    /// <summary>The jar itself changes only with the answer, which every client gets.</summary>
    protected override void Take(int index, ePlayItemPos slot)
    {
        ((UIJarOfSoulsItemButton)productItems[index]).SetItem(null);
        Net.SendJarOfSoulsGet(jar!.Index, index, (sbyte)slot);
    }
}
