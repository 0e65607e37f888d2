/*
 * Sets up what the model tests share. The constructor runs Prepare, which loads the tables,
 * applies the language, sets the server's time to Noon and adds a WebManager with its handlers.
 * Tests then call Receive with answers such as Snapshot, and need no connection for it.
 */
using Tolvan;
using TolvanGame;

namespace Client.Tests;

/// <summary>Gives a test the tables, the texts and the handlers, and no scene.</summary>
public abstract class ModelTest : GameTest
{
    protected static readonly DateTime Noon = new(2024, 2, 27, 12, 0, 0, DateTimeKind.Utc);

    protected ModelTest() => Prepare();

    protected static WebManager Web => WebManager.Instance;

    /// <summary>
    /// Has to be called again after RestartEngine and before the next Receive.
    /// </summary>
    protected static void Prepare()
    {
        DesignDataManager.LoadAtOnce();
        Option.Instance.Apply(Option.eOptionType.Language);
        GameConfig.ServerTime = Noon;
        new Node("Web") { OutlivesScenes = true }.Add<WebManager>().Initialize();
    }

    /// <summary>
    /// The handler gets no client, and no request unless the test passes one. An answer whose
    /// protocol has no handler fails here.
    /// </summary>
    protected static void Receive(ProtocolRes answer, Protocol? request = null) =>
        Web.GetHandler(answer.ProtocolId)!.Process(null, request, answer);

    protected static GoodsInfo Goods(eGoodsType type, int id, int count = 1) => new() { Type = type, Id = id, Cnt = count };

    /// <summary>A player of level 1 with 100 paid and 50 free gold, whose hero wears the first four items.</summary>
    internal static PlayerInfoRes Snapshot() => new()
    {
        ServerUTCNow = Noon,
        PlayerInfo = new()
        {
            PlayerId = GameConfig.SinglePlayUserSuid,
            Lv = 1,
            LvRewarded = 1,
            League = 1,
            Gold = 100,
            FreeGold = 50
        },
        Gears = [Item(10820)],
        Armors = [Item(20411), Item(20412), Item(20413)],
        Heroes = [new() { Id = 1, SelSlot = 1, WeaponId = 10820, HeadId = 20411, BodyId = 20412, CapeId = 20413 }],
    };

    protected static EquipInfo Item(int id) => new() { Id = id, Lv = 1, HaveColor = 1, SelColor = 1, SelColor2 = 1, SelColor3 = 1 };
}
