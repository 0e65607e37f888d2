namespace Brimzel.Map;

/// <summary>A map object that offers itself to the function button while the player's hero stands at it.</summary>
public abstract class FunctionObject : MapObject, IContact
{
    /// <summary>The function state in which the button would use it.</summary>
    protected abstract eFunctionState Offered { get; }

    /// <summary>The function state once the button was pressed.</summary>
    protected abstract eFunctionState InUse { get; }

    protected virtual bool IsAffordable => true;

    protected virtual bool ReleasesFallenHero => true;

    bool IsSelected => GameSceneManager.Instance?.SelectedFunctionMapObj == this;

    public virtual void Enter(Collider mine, Collider other)
    {
    }

    public virtual void Stay(Collider mine, Collider other)
    {
        if (other.AsMyHero() is not { } hero || !IsAffordable)
            return;

        if (hero.IsOnFeet)
            Offer();
        else if (ReleasesFallenHero)
            Withdraw();
    }

    public virtual void Exit(Collider mine, Collider other)
    {
        if (other.AsMyHero() == null)
            return;

        Withdraw();
        OnLeft();
    }

    /// <summary>No contact is reported for an object that vanishes under the hero's feet.</summary>
    public override void Hide()
    {
        if (IsSelected)
            Withdraw();

        base.Hide();
    }

    protected virtual void OnOffered()
    {
    }

    protected virtual void OnWithdrawn()
    {
    }

    protected virtual void OnLeft()
    {
    }

    protected void Offer()
    {
        if (Scene.FunctionState != eFunctionState.None)
            return;

        Scene.SelectedFunctionMapObj = this;
        Scene.FunctionState = Offered;
        OnOffered();
    }

    protected void Withdraw()
    {
        if (Scene.FunctionState != Offered && Scene.FunctionState != InUse)
            return;

        Scene.ClearFunction();
        OnWithdrawn();
    }
}
