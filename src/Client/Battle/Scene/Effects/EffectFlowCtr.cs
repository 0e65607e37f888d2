/// <summary>Scrolls the two flow values of a renderer's material.</summary>
public sealed class EffectFlowCtr : Component
{
    public enum ePlayType
    {
        Linear,
        PingPong,
    }

    public bool isUpdateValue = true;
    public float mValue;
    public float MaxValue = 100;
    public float flowSpeed = 1;

    public bool isSubFlow;
    public float mSubValue;
    public float MaxSubValue = 100;
    public float subFlowSpeed = 1;

    // Whether each value is on its way up, when it goes to and fro.
    public bool m_Flow = true;
    public bool m_SubFlow = true;

    /// <summary>Unless the layout names it: the one on its node.</summary>
    public Renderer? renderer { get => field ??= Node.Get<Renderer>(); set; }

    public ePlayType PlayType
    {
        get;
        // Assigning a type, even the same one, restarts the value at 0 but leaves m_Flow as it
        // was.
        set
        {
            field = value;
            OnValueChanged();
        }
    }

    public ePlayType SubPlayType
    {
        get;
        set
        {
            field = value;
            OnSubValueChanged();
        }
    }

    public void OnValueChanged() => mValue = 0;

    public void OnSubValueChanged() => mSubValue = 0;

    /// <summary>
    /// Nothing here resets mValue on hiding, so the flow resumes where it stood; the sub value is
    /// written only in Frame.
    /// </summary>
    protected override void OnShow() => renderer?.Set(ShaderPropertyToID.Instance.Flow, mValue);

    protected override void Frame()
    {
        if (isUpdateValue)
        {
            mValue = Advance(PlayType, mValue, flowSpeed, MaxValue, ref m_Flow);
            renderer?.Set(ShaderPropertyToID.Instance.Flow, mValue);
        }

        if (isSubFlow)
        {
            mSubValue = Advance(SubPlayType, mSubValue, subFlowSpeed, MaxSubValue, ref m_SubFlow);
            renderer?.Set(ShaderPropertyToID.Instance.SubFlowlow, mSubValue);
        }
    }

    static float Advance(ePlayType type, float value, float speed, float most, ref bool rises)
    {
        var step = Time.Delta * speed;
        // The excess is dropped at the wrap: with a maximum of 100, 99 plus a step of 2 gives 0,
        // not 1, while exactly 100 is kept.
        if (type == ePlayType.Linear)
            return value + step > most ? 0 : value + step;

        value += rises ? step : -step;
        // The turn comes only once a limit is crossed. With a maximum of 100 and a step of 2, a
        // rising 99 is returned as 101 and falls next time; a falling 1 becomes -1, turns to
        // rising and is returned as 0.
        rises = value < 0 || (rises && value <= most);
        return MathF.Max(value, 0);
    }
}
