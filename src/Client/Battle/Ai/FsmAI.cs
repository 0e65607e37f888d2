/// <summary>The mind of something that no player steers: it owns a state machine and lets it decide once a frame.</summary>
public abstract class FsmAI : Component
{
    FsmCore? _fsmCore;
    bool _isPlaying;

    /// <summary>The key of its state after the last decision.</summary>
    public int currentState { get; private set; }

    /// <summary>It may be started before its first frame; the machine then begins as soon as it is built.</summary>
    public virtual void StartAI()
    {
        if (_isPlaying)
            return;

        _isPlaying = true;
        _fsmCore?.Init();
    }

    /// <summary>The state is not left until the next start.</summary>
    public virtual void StopAI() => _isPlaying = false;

    public void ChangeState(int state) => _fsmCore?.ChangeState(_fsmCore.States[state].State);

    protected abstract FsmCore SetFsm();

    protected override void OnStart()
    {
        _fsmCore = SetFsm();
        currentState = _fsmCore.DefaultStateKey;
        if (!_isPlaying)
            return;

        _isPlaying = false;
        StartAI();
    }

    protected override void FixedStep()
    {
        if (_isPlaying)
            _fsmCore?.GetCurrentState()?.State.OnFixedUpdate();
    }

    protected override void LateFrame()
    {
        // A paused game decides nothing: some states would turn or strike without any time passing.
        if (!_isPlaying || _fsmCore is null || Time.Scale == 0)
            return;

        _fsmCore.Update();
        currentState = _fsmCore.GetCurrentState()?.key ?? currentState;
    }
}
