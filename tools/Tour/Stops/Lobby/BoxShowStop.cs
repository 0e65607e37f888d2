/*
 * Opens three boxes and films each in three stages, with Space leading from one stage to the next.
 * The first two are put together by hand from Goods and Items and opened directly; the third is
 * bought, so its contents come from the purchase. Film answers the closing dialogs, which clears
 * the lobby for the next box.
 */
using Tolvan;

namespace Tour;

/// <summary>Boxes as they open, moment by moment: a poor one, one with a legend, and a spread of ten.</summary>
sealed class BoxShowStop : LobbyStop
{
    /// <summary>
    /// Waits between shots rather than times from the start: these fall at 0.3, 0.7 and 1.5
    /// seconds. The two lists below work the same way.
    /// </summary>
    static readonly double[] Moments = [0.3, 0.4, 0.8];
    static readonly double[] StrainMoments = [0.2, 0.4, 0.5];
    static readonly double[] BurstMoments = [0.1, 0.1, 0.2, 0.35, 0.3, 0.15, 0.2, 0.47, 0.7];

    protected override void Visit()
    {
        List<RirerRewardInfo> poor = [Goods(eGoodsType.FreeGold, 84), .. Items(0, 0, 1)];
        List<RirerRewardInfo> legend = [Goods(eGoodsType.FreeGold, 310), .. Items(1, 2, 3, 4)];

        // What a box shows is booked before it opens. Of every other item the player had some before.
        play.EnterLobbyAs(player =>
        {
            player.Credit(eGoodsType.Cash, 0, 5000);
            player.Credit(eGoodsType.Energy1, 0, 150);
            // An even id is credited with 12, just what the box shows, and an odd id with 12 + 9 =
            // 21, so that nine were there before.
            foreach (var item in poor.Concat(legend).Where(reward => reward.Type == eGoodsType.Equip))
                player.Credit(eGoodsType.Equip, item.Id, item.Cnt + item.Id % 2 * 9);
        });

        Film("poor", () => Open(1, poor, eRirerOpenType.NormalEnergy));
        Film("legend", () => Open(2, legend, eRirerOpenType.None));
        Film("spread", () => ModelCenter.Product.BuyProduct(EpicSpread, null));

        void Film(string name, Action open)
        {
            open();
            Shoot("1-arrives", Moments);
            Inject.Tap(Key.Space);
            Shoot("2-strains", StrainMoments);
            Inject.Tap(Key.Space);
            Shoot("3-bursts", BurstMoments);
            play.AnswerDialogs();

            void Shoot(string step, double[] moments)
            {
                foreach (var (index, seconds) in moments.Index())
                {
                    play.Seconds(seconds);
                    stage.Shoot($"{name}-{step}-{index}");
                }
            }
        }
    }

    /// <summary>
    /// Single throws unless exactly one product on sale matches both numbers, so a change in the
    /// shop's data shows up here at once.
    /// </summary>
    static ProductInfo EpicSpread => ModelCenter.Product.GetGachaGroups().SelectMany(group => group)
        .Single(product => product.productData is { Product1ReferenceId: 8, Product1TotalQuantity: 10 });

    static void Open(int box, List<RirerRewardInfo> rewards, eRirerOpenType type) =>
        DialogManager.Instance.OpenRirerBox(new RirerTakeInfo { RirerId = box, Rewards = rewards }, type);

    static RirerRewardInfo Goods(eGoodsType type, int count, int id = 0) => new() { Type = type, Id = id, Cnt = count };

    /// <summary>One item of each of these rarities, all different.</summary>
    static List<RirerRewardInfo> Items(params int[] rarities)
    {
        // Sorting by a remainder mixes the items, yet gives the same order on every run. Id 1 gets
        // 7919 % 1009 = 856 and id 2 gets 703, so 2 comes before 1.
        var items = EquipmentData.Instance.Rows.Where(item => item.Available == 1).OrderBy(item => item.Id * 7919 % 1009).ToList();
        return
        [
            .. rarities.Select(rarity =>
            {
                var item = items.Find(item => item.Rarity == rarity)!;
                // Taking the item out keeps a repeated rarity from yielding it again: for 0, 0, 1
                // the second 0 finds the next item. The table must hold enough items of each
                // rarity asked for, as Find returns null otherwise.
                items.Remove(item);
                return Goods(eGoodsType.Equip, 12, item.Id);
            }),
        ];
    }
}
