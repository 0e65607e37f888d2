/// <summary>One notch of a skill's stock of uses, on the rim of its button or slot.</summary>
public sealed class SpecialSkillCountUI : Component
{
    public const string EMPTY_COUNT_UI_NAME = "Btn_item_SpecialSkillEdge_{0}_2";
    public const string PULL_COUNT_UI_NAME = "Btn_item_SpecialSkillEdge_{0}";

    bool _isEmpty;

    public bool IsLit => Node.Shown && !_isEmpty;

    /// <summary>Shows as many notches as the skill can hold, and lights those that it does.</summary>
    public static void ShowStock(SpecialSkillCountUI[] slots, int count, int maxCount)
    {
        for (var slot = 0; slot < slots.Length; slot++)
        {
            slots[slot].Node.Active = slot < maxCount;
            slots[slot].Set(slot, isEmpty: slot >= count);
        }
    }

    public void Set(int index, bool isEmpty)
    {
        if (isEmpty == _isEmpty)
            return;

        _isEmpty = isEmpty;
        Node.Get<Sprite>()!.SpriteName = string.Format(isEmpty ? EMPTY_COUNT_UI_NAME : PULL_COUNT_UI_NAME, index + 1);
    }
}
