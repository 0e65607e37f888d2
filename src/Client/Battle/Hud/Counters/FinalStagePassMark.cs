using Brimzel.String.Notification;

/// <summary>Shows which pass to the final stage the own hero holds; of two, the free one.</summary>
public sealed class FinalStagePassMark : Component
{
    public Node freePass = null!;
    public Node creditPass = null!;
    public Node getEffect = null!;

    protected override void OnStart()
    {
        NotificationCenter.Instance.AddObserver(this, GameMessage.FinalStatePassUpdate, FinalStatePassUpdate);
        FinalStatePassUpdate();
    }

    void FinalStatePassUpdate()
    {
        var scene = GameSceneManager.Instance;
        freePass.Active = scene.IsHaveFinalStateFreePass;
        creditPass.Active = !freePass.Active && scene.IsHaveFinalStateCreditPass;
        getEffect.Active |= freePass.Active;
    }
}
