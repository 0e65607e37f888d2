/*
 * Checks how design tables are read and written: rows as MessagePack arrays, constants as a map by
 * name. Most tests hand bytes to SetData and look at what the table then returns, while the
 * damaged-file test goes through ServerTables.Load. xunit builds a new instance of the class for
 * each test case, so no loaded table carries over to the next.
 */
using Brimzel.Design;

namespace Shared.Tests;

public sealed class TableTests
{
    readonly DesignTables tables = new();

    [Fact]
    public void ARowIsAnArrayInKeyOrderWithDatesAsTimestamps()
    {
        var piece = new RouletteReward { Id = 5, GroupId = 1, RewardId = 100, ReferenceValue = -1, RewardState = 2 };
        var week = new ChallengeWeeklySchedule { Id = 200, ScheduledTime = new DateTime(2021, 1, 1, 0, 0, 0, DateTimeKind.Utc) };

        Assert.Equal("95050164FF02", Convert.ToHexString(Codec.Encode(piece)));
        // CCC8 is 200, D6FF opens a four-byte timestamp, 5FEE6600 counts the seconds since 1970,
        // and the last 00 is a member left at its default.
        Assert.Equal("93CCC8D6FF5FEE660000", Convert.ToHexString(Codec.Encode(week)));
    }

    [Fact]
    public void RowsOfOtherLengthsAreReadNilRowsDroppedAndTheFirstOfAnIdWins()
    {
        // [5, 1], nil, [5, 2], [6], [7, 3, [0, 0]]
        tables.Chest.SetData(Convert.FromHexString("95" + "920501" + "C0" + "920502" + "9106" + "930703920000"));

        // The short row [6] keeps level 0, and the extra list in the last row is skipped. Both
        // rows with Id 5 stay in Rows; only GetData settles on the first.
        Assert.Equal([(5, 1), (5, 2), (6, 0), (7, 3)], tables.Chest.Rows.Select(chest => (chest.Id, (int)chest.ChestLevel)));
        Assert.Same(tables.Chest.Rows[0], tables.Chest.GetData(5));
        Assert.Null(tables.Chest.GetData(8));
    }

    [Fact]
    public void ALoadedTableIgnoresOtherBytesUntilItIsEmptiedInPlace()
    {
        var missions = tables.MissionMode;
        missions.SetData(Codec.Encode(new[] { new MissionMode { Id = 1001 } }));
        // MessagePack never uses the byte 0xC1, so this would throw if a loaded table still parsed
        // its input.
        missions.SetData([0xC1]);
        var held = missions.GetAllData()!;
        Assert.Same(Assert.Single(held), missions.GetData(1001));

        missions.Clear();
        // GetAllData handed out the table's own list, so Clear empties it for whoever still holds
        // it.
        Assert.Empty(held);
        Assert.Null(missions.GetAllData());
        Assert.Null(missions.GetData(1001));

        missions.SetData([0x90]);
        Assert.True(missions.IsLoaded());
    }

    [Theory]
    [InlineData("Chest", null)]
    [InlineData("Chest", "")]
    [InlineData("Chest", "C0")]
    [InlineData("Chest", "929205")]
    [InlineData("Chest", "919205CD012C")]
    [InlineData("FactorREF", "C0")]
    [InlineData("FactorREF", "90")]
    public void AMissingOrDamagedFileStopsTheServersWithItsName(string name, string? hex)
    {
        var file = hex is null ? null : Convert.FromHexString(hex);

        // Only the named file is replaced and the others are real, so the error can come from that
        // file alone.
        var error = Assert.Throws<InvalidDataException>(
            () => ServerTables.Load(path => path == $"DesignData/{name}" ? file : RealTables.Read(path)));

        Assert.Contains(name, error.Message);
    }

    [Fact]
    public void ConstantsAreAMapByNameWhoseUnknownKeysAreSkipped()
    {
        // Names match by case, so feverpointmax is unknown and its list is skipped. The integer 3
        // is accepted for a float.
        var entries = new Dictionary<string, object>
        {
            ["FootMarkColorR"] = new byte[] { 1, 2 },
            ["feverpointmax"] = new[] { 9 },
            ["RelicOpenTime"] = 3,
        };
        tables.FactorREF.SetData(Codec.Encode(entries));

        Assert.Equal([1, 2], tables.Factors.FootMarkColorR);
        Assert.Equal((3f, 0), (tables.Factors.RelicOpenTime, tables.Factors.FeverPointMax));
        Assert.Equal([0xDE, 0x00, 0xAD], RealTables.Read("DesignData/FactorREF")[..3]);
    }
}
