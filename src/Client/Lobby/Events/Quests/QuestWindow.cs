/// <summary>The quests that a player works on over months.</summary>
public sealed class QuestWindow : LobbyPopup;
