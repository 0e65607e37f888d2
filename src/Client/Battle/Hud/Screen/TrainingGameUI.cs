/// <summary>The window of a scene for trying things out, which has no behaviour of its own.</summary>
public sealed class TrainingGameUI : FrameWindow;
