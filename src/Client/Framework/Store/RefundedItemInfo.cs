namespace Tolvan;

/// <summary>A purchase that was refunded after its goods had been used, worded for the player.</summary>
public sealed record RefundedItemInfo(string refundedTime, string refundedItemName, string refundedItemPrice, string refundedItemId);
