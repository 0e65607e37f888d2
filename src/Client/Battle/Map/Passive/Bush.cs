namespace Brimzel.Map;

/// <summary>Tall grass in which heroes and monsters hide. They notice by themselves when they have left it.</summary>
public sealed class Bush : Component
{
    public int bushId = -1;

    /// <summary>Numbers all the bushes of the scene from 1.</summary>
    public static void SetBushId()
    {
        foreach (var (index, bush) in Scenes.FindAll<Bush>().Index())
            bush.bushId = index + 1;
    }

    public void EnterBush(Node go)
    {
        if (go.Get<Character.Character>() is not { IsLive: true, IsInBush: false } character)
            return;

        character.InBushID = bushId;
        character.IsInBush = true;
        character.SetCloaking();
        character.BuffMgr.UpdateFromAction(eBuffUpdateAction.HideInBush);
    }
}
