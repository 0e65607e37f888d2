/// <summary>Marks a panel of a developer's test scene.</summary>
public sealed class TestPanelMask : Component;
