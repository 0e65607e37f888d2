namespace Brimzel.Map;

/// <summary>Something on the map that heroes use: it notices them, asks the server, and shows the answer.</summary>
public abstract class MapObject : DungeonComponentBase
{
    protected static GameSceneManager Scene => GameSceneManager.Instance;

    protected static BattleNetManager Net => BattleNetManager.Instance;

    protected static BattleHero? MyHero => HeroManager.Instance?.MyHero;

    protected static Design.FactorREF Factors => FactorREFData.Instance.data;

    protected static ShaderPropertyToID Shader => ShaderPropertyToID.Instance;

    protected static bool IsBattleRunning => GameSceneManager.Instance is { IsPlaying: true };

    public Playing? PlaySound(eSound sound, float volume = 1, bool loop = false) =>
        SoundManager.Instance.Play(SoundController, sound, volume, loop: loop);

    protected void PlayEffect(eGame_MapObjectEffect effect, Node? at = null) =>
        GameResourcePool.Instance.ShowMapObjectEffect(effect, at ?? Node);

    /// <summary>Coins fly from here to the credit counter.</summary>
    protected void FlyCoins() => GameSceneUIController.Instance.EatCredit(GameSceneUIController.OnScreen(Node.WorldPosition));
}
