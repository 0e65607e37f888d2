/// <summary>A mission bubble that opens without ceremony: its script shows the parts that it wants.</summary>
public sealed class MissionBubbleTypeB : MissionBubble;
