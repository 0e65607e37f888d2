namespace Brimzel.Map;

/// <summary>A map object that offers itself to the function button while the player's hero stands at it.</summary>
public abstract class FunctionObject : MapObject, IContact
{
    /// <summary>The picture of the function button while it acts on this.</summary>
    public abstract string ButtonSprite { get; }

    /// <summary>What the button says below its picture.</summary>
    public virtual string ButtonText => "";

    /// <summary>What a beginner is told of it.</summary>
    public abstract (MapObjDescription.eOpendFlags Kind, GameTextTag Text) Hint { get; }

    /// <summary>The function state in which the button would use it.</summary>
    protected abstract eFunctionState Offered { get; }

    /// <summary>The function state once the button was pressed.</summary>
    protected abstract eFunctionState InUse { get; }

    protected virtual bool IsAffordable => true;

    bool IsSelected => GameSceneManager.Instance?.SelectedFunctionMapObj == this;

    public bool IsOfferedIn(eFunctionState state) => state == Offered;

    /// <summary>What a press of the function button does.</summary>
    public abstract void Use(BattleHero hero);

    public virtual void Enter(Collider mine, Collider other)
    {
    }

    public virtual void Stay(Collider mine, Collider other)
    {
        if (other.AsMyHero() is not { } hero || !IsAffordable)
            return;

        if (hero.IsOnFeet)
            Offer();
        else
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

    /// <summary>Makes the function button act on this, unless it acts on something else already.</summary>
    public void Offer()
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
