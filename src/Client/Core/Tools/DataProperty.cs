/// <summary>The home of the observable value.</summary>
public static class DataProperty
{
    /// <summary>Holds any value and tells when it becomes another.</summary>
    public sealed class Property(object? first = null)
    {
        public Signal ValueChanged { get; } = new();

        public object? Value
        {
            get;
            set
            {
                if (Equals(field, value))
                    return;

                field = value;
                OnValueChanged();
            }
        } = first;

        public void OnValueChanged() => ValueChanged.Raise();
    }
}
