/// <summary>Holds the fourteen models, which answers write and screens read.</summary>
/// <remarks>A restart replaces them all and drops their listeners, so ask here each time and keep no model in a field.</remarks>
public static class ModelCenter
{
    static Models? current;

    static ModelCenter() => Game.OnReset(() => current = null);

    public static HeroModel Hero => Current.Hero;
    public static PlayerModel Player => Current.Player;
    public static BattleModel Battle => Current.Battle;
    public static InventoryModel Inventory => Current.Inventory;
    public static ResourceModel Resource => ResourceModel.Current;
    public static ProductModel Product => Current.Product;
    public static FriendsModel Friends => Current.Friends;
    public static GuideModel Guide => Current.Guide;
    public static LeagueModel League => Current.League;
    public static EtcModel Etc => Current.Etc;
    public static SeasonQuestModel SeasonQuest => Current.SeasonQuest;
    public static CheckInModel CheckIn => Current.CheckIn;
    public static GachaBoardModel GachaBoard => Current.GachaBoard;
    public static MarbleModel MarbleModel => Current.Marble;

    static Models Current => current ??= new Models();

    /// <summary>Replaces every model by an empty one, for a restart.</summary>
    public static void ReleaseInstance()
    {
        current = new Models();
        ResourceModel.Renew();
    }

    /// <summary>One generation of models. Their constructors must not ask the hub, which does not hold them yet.</summary>
    sealed class Models
    {
        public Models() => Inventory = new InventoryModel(Player);

        public HeroModel Hero { get; } = new();
        public PlayerModel Player { get; } = new();
        public BattleModel Battle { get; } = new();
        public InventoryModel Inventory { get; }
        public ProductModel Product { get; } = new();
        public FriendsModel Friends { get; } = new();
        public GuideModel Guide { get; } = new();
        public LeagueModel League { get; } = new();
        public EtcModel Etc { get; } = new();
        public SeasonQuestModel SeasonQuest { get; } = new();
        public CheckInModel CheckIn { get; } = new();
        public GachaBoardModel GachaBoard { get; } = new();
        public MarbleModel Marble { get; } = new();
    }
}
