/*
 * Checks what loot boxes hold and what they cost, partly through requests to the server and partly
 * by opening LootBox directly with a seeded Random. The request tests first arrange misses, energy
 * or goods on the account and then compare the answers with the tables. The statistical test reads
 * the chances from the public odds page and holds many drawn cards against them, so page, table
 * and draw must agree.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using TolvanGame;

namespace Server.Tests;

public sealed class LootBoxTests : ShopTest
{
    [Theory]
    [InlineData(7, eEquipmentRarity.Rare, 1, 1)]
    [InlineData(8, eEquipmentRarity.Epic, 1, 2)]
    [InlineData(1001, eEquipmentRarity.Rare, 10, 10)]
    [InlineData(1002, eEquipmentRarity.Epic, 10, 20)]
    public void TheLastBoxOfARunOfMissesIsAHit(int product, eEquipmentRarity rarity, int cards, int mileage)
    {
        Give(eGoodsType.FreeCash, 100_000);
        // One miss short of the limit, so the next box has to be the hit.
        var misses = (byte)(Tables.ProductList.GetData(product)!.CheckGachaFailCount - 1);
        for (var run = 1; run <= 12; run++)
        {
            // The list is replaced in each run, because the purchase before may have changed the
            // count. Twelve runs make it unlikely that plain luck passes for the guarantee.
            Arrange(player => player.Account.Shop.ProductGachaFailInfos = [new() { Id = product, FailCnt = misses }]);
            var bought = Ask<ProductBuyRes>(Order(product));
            var spread = Assert.Single(bought.RirerTakes!).Rewards!;
            Assert.True(Tables.Equipment.GetData(spread[0].Id)!.Rarity >= (int)rarity);
            // Mileage adds up over the runs: for product 1002 it is 20 after the first and 60
            // after the third, while the box holds ten cards each time.
            Assert.Equal((cards, run * mileage), (spread.Count, bought.MyGachaMileage));
        }
    }

    [Fact]
    public void EnergyRegainsByWholeHoursAndABoostedBoxIsDearerButHoldsMoreForIt()
    {
        Arrange(player => player.Stack(isTeam: false).Draw(100, Start));
        Clock.Now = Start.AddHours(2.5);
        var state = Ask<RirerListRes>(new RirerListReq()).RirerState!;
        // Of the 2.5 hours two are credited and the time stamp moves to Start plus two hours, so
        // the half hour left over still counts towards the next.
        Assert.Equal((140, Start.AddHours(2), 100), (state.Energy1StackCnt, state.Energy1StackTime, state.Energy1TeamStackCnt));

        Give(eGoodsType.Energy1, 260);
        Give(eGoodsType.Boost, 1, id: 1);
        var odds = Tables.BoxOdds.GetData(Read(account => account.Boxes.Energy1RirerId))!;
        Assert.Equal((110, 2), Open());
        // This box takes 110 - 10 = 100 energy and holds the plain number of points, so the boost
        // no longer applies to it.
        Assert.Equal((10, 1), Open());

        // How much is left, and by how much the box was richer than it says.
        (int Energy, int Richness) Open()
        {
            var opened = Ask<RirerEnergy1OpenRes>(new RirerEnergy1OpenReq());
            // Cards without equipment have no rarity to compare by. Distinct and Single demand
            // that all the others are richer by the same factor.
            return (opened.MyEnergy1, opened.RirerRewardInfos!.Where(card => card.EquipmentId != 0)
                .Select(card => card.Cnt / odds.Points[Tables.Equipment.GetData(card.Id)!.Rarity]).Distinct().Single());
        }
    }

    [Theory]
    [InlineData(false, 115, 215)]
    [InlineData(true, 60, 110)]
    public void BoughtEnergyComesInFullAndTheHoursAddNoneBeyondTheLimit(bool isTeam, int held, int after)
    {
        Arrange(player => player.Stack(isTeam).Count = (ushort)held);
        Me.Send(isTeam ? new RirerEnergy1TeamStackBuyReq { UseCash = 10 } : new RirerEnergy1StackBuyReq { UseCash = 20 });
        // A tenth of a day is 2.4 hours, enough for two hourly refills, yet the counts stay at 115
        // + 100 and 60 + 50.
        PassDays(0.1);
        Arrange(player => Assert.Equal(after, player.Stack(isTeam).Count));
    }

    [Fact]
    public async Task TheChancesOnThePageAreTheChancesDrawn()
    {
        const int Draws = 20_000;
        using var http = new HttpClient();
        var page = await http.GetStringAsync($"{Servers.Address}/pages/odds.html");
        // The fixed seed makes the draws repeatable. All boxes share this one sequence, so a
        // change to the table or to the drawing shifts the cards of the boxes after it.
        var random = new Random(1);
        var lists = Regex.Matches(page, "<ul>.*?</ul>", RegexOptions.Singleline);
        // The lists on the page are matched to the rows by position alone, so both must keep the
        // same order.
        foreach (var (index, box) in Tables.BoxOdds.Rows.Index())
        {
            var chances = Regex.Matches(lists[index].Value, @"<li>(\w+) ([\d.]+)%, training points: (\d+)").ToDictionary(
                line => Enum.GetValues<eEquipmentRarity>().Single(rarity => line.Groups[1].Value.StartsWith($"{rarity}")),
                line => (Chance: double.Parse(line.Groups[2].Value, CultureInfo.InvariantCulture) / 100,
                    Points: int.Parse(line.Groups[3].Value, CultureInfo.InvariantCulture)));

            var cards = Enumerable.Range(0, Draws / box.Cards)
                .SelectMany(_ => new LootBox(Tables, random, box.Id).Open().Rewards!)
                .Where(card => card.EquipmentId != 0)
                .ToLookup(card => (eEquipmentRarity)Tables.Equipment.GetData(card.Id)!.Rarity);
            // A rarity that is listed but not drawn fails here, and so does one drawn but not
            // listed.
            Assert.Equal(chances.Keys.Order(), cards.Select(rarity => rarity.Key).Order());
            foreach (var rarity in cards)
            {
                // The integer division counts whole boxes: with three cards in a box it would be
                // 6666 boxes and 19,998 cards, not 20,000.
                AssertDrawn(chances[rarity.Key].Chance, rarity.Count(), Draws / box.Cards * box.Cards);
                Assert.All(rarity, card => Assert.Equal(chances[rarity.Key].Points, card.Cnt));

                // Of the rarest cards too few are drawn to tell their items apart.
                var items = rarity.CountBy(card => card.Id).ToList();
                if (rarity.Count() > 50 * items.Count)
                    Assert.All(items, item => AssertDrawn(1.0 / items.Count, item.Value, rarity.Count()));
            }
        }

        static void AssertDrawn(double chance, int count, int of)
        {
            const int Deviations = 4;
            // Four standard deviations of a binomial count, plus one card so that the range keeps
            // some width at a chance of 1. For 10% of 20,000 that is 2000 give or take about 171.
            var tolerance = Deviations * Math.Sqrt(of * chance * (1 - chance)) + 1;
            Assert.InRange(count, of * chance - tolerance, of * chance + tolerance);
        }
    }

    [Fact]
    public void ATrainingPackHoldsOneItemOfItsRarityWithItsPoints()
    {
        foreach (var pack in Tables.Rirer.Rows.Where(box => box.RirerType == (byte)eRirerType.TpPackage))
        {
            var card = Assert.Single(new LootBox(Tables, new Random(1), pack.Id).Open().Rewards!);
            // The last two digits of the pack's id are its points, so an id that ends in 15 must
            // give 15.
            Assert.Equal((pack.RirerRarity, pack.Id % 100), (Tables.Equipment.GetData(card.Id)!.Rarity, card.Cnt));
        }
    }
}
