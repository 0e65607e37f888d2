using static GameTextTag;

namespace Client;

/// <summary>Flies over a battle's map and lights up, one after the other, what the player must know of it.</summary>
public abstract class MapTutorial : TutorialModule
{
    /// <summary>The pitch at which the sound of an icon hums on under a speech.</summary>
    const float HumPitch = 0.3f;

    public Node? overwrapMap;
    public Node? finalStage;
    public Node? mapPath;
    public Node? limitzone;
    public Node? supply;
    public Node? warp;

    /// <summary>Where the heroes start, the player's own first.</summary>
    public MapMarks? starts;

    Playing? sound;

    protected abstract GameTextTag[] OpeningLines { get; }

    protected abstract float FlightSeconds { get; }

    IReadOnlyList<Node> playerGroups => starts?.Marks ?? [];

    public sealed override IEnumerator<Wait> Process(uint id, Action<bool> onFinished)
    {
        yield return Wait.For(base.Process(id, onFinished));
        Node.Get<Panel>()?.Depth = 0;

        if (GameCameraController.Instance.mapTutorialCam is { } camera)
            yield return Wait.For(Fly(camera));

        GameSceneManager.Instance.SetActiveFogVision(true);
        Finish(onFinished);
    }

    protected abstract StateGraph? GraphOf(MapTutorialCameraController camera);

    protected abstract IEnumerator<Wait> ShowFeatures();

    /// <summary>What is still to be said when the battle's own screen is up.</summary>
    protected abstract IEnumerator<Wait> TakeLeave();

    protected virtual void Finish(Action<bool> onFinished) => onFinished(true);

    protected override void OnCreate() => HideAll();

    protected override void OnDestroy() => Silence();

    protected void HideAll()
    {
        foreach (var feature in (ReadOnlySpan<Node?>)[overwrapMap, finalStage, mapPath, limitzone, supply, warp, .. playerGroups])
            feature?.Active = false;
    }

    /// <summary>Lights up a feature of the map, with a sound that lasts until <see cref="Silence"/>.</summary>
    protected void Light(Node? feature, eSound key)
    {
        feature?.Active = true;
        sound = SoundManager.Instance.Play(key);
    }

    /// <inheritdoc cref="Light"/>
    protected void LightHumming(Node? feature)
    {
        feature?.Active = true;
        sound = SoundManager.Instance.Play(eSound.Map_Object, volume: 1, HumPitch, loop: true);
    }

    protected void Silence()
    {
        sound?.Stop();
        sound = null;
    }

    /// <summary>The ways through the map, and the safe zone that closes over them.</summary>
    protected IEnumerator<Wait> ShowPathsAndZone(GameTextTag line)
    {
        Light(mapPath, eSound.Icon_appear);
        yield return Wait.Seconds(1);
        Light(limitzone, eSound.Object9);
        yield return Wait.Seconds(3);
        Silence();
        yield return SayDim(line);
    }

    /// <summary>One kind of thing on the map, and nothing else.</summary>
    protected IEnumerator<Wait> ShowAlone(Node? feature, params GameTextTag[] lines)
    {
        Silence();
        HideAll();
        LightHumming(feature);
        yield return Wait.Seconds(1);
        yield return SayDim(lines);
        yield return Wait.Seconds(1);
    }

    IEnumerator<Wait> Fly(MapTutorialCameraController camera)
    {
        camera.animator.Graph = GraphOf(camera);
        var home = camera.Node.Position;
        HeroManager.Instance.MyHero?.SetBehaviourState(eBehaviourState.Landing, isClient: true);
        GameSceneManager.Instance.SetActiveFogVision(false);
        yield return SayDim(OpeningLines);

        camera.animator.Fire("Start");
        yield return Wait.Seconds(FlightSeconds);

        overwrapMap?.Active = true;
        yield return Wait.Frame;
        foreach (var (place, group) in playerGroups.Index())
        {
            group.Active = true;
            SoundManager.Instance.Play(eSound.Map_Object, place == 0 ? 1 : 0.5f);
            yield return Wait.Seconds(place == 0 ? 2 : 0.15f);
        }

        yield return Wait.Seconds(1);
        yield return SayDim(t_map_start);
        foreach (var group in playerGroups.Skip(1))
            group.Active = false;

        yield return Wait.For(ShowFeatures());

        Silence();
        HideAll();
        camera.animator.Fire("Next");
        yield return Wait.Seconds(3);

        camera.Node.Position = home;
        var isOpen = false;
        GameSceneUIController.Instance.OpenBattleWindow(() => isOpen = true);
        yield return Wait.Until(() => isOpen);
        yield return Wait.For(TakeLeave());
    }
}
