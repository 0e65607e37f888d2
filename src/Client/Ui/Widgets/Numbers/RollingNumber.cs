/// <summary>Rolls the label on its node to a new number, faster with every frame.</summary>
public sealed class RollingNumber : Component
{
    public float animationTime = 1.5f;

    long _initialNumber;
    long _currentNumber;
    long _desiredNumber;

    /// <summary>The stride of one frame; it keeps all that it has gathered, which is what speeds the roll up.</summary>
    float addTemp;

    public void SetNumber(long value) => (_initialNumber, _desiredNumber) = (_currentNumber, value);

    public void AddToNumber(long value) => SetNumber(_desiredNumber + value);

    public void UpdateUI() => Node.Get<Label>()!.Text = _currentNumber.ToString("n0");

    protected override void OnCreate() => UpdateUI();

    protected override void Frame()
    {
        if (_currentNumber == _desiredNumber)
            return;

        addTemp += animationTime * Time.Delta * Math.Abs(_desiredNumber - _initialNumber);
        var way = _desiredNumber - _currentNumber;
        _currentNumber += Math.Sign(way) * Math.Min((long)addTemp, Math.Abs(way));
        if (_currentNumber == _desiredNumber)
            addTemp = 0;
        UpdateUI();
    }
}
