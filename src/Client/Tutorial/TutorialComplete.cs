/// <summary>Marks what a tutorial's layout shows at its end.</summary>
public sealed class TutorialComplete : Component;
