/// <summary>Marks a page's main button in a layout; the button's own press look does the moving.</summary>
public sealed class MainButtonTween : Component;
