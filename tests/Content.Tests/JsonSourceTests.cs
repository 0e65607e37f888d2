/*
 * Writes small `Banner.json` files into a temporary folder and reads them through
 * `JsonSource.Read`. `Read` returns each record with its `Origin`, whose line is what error
 * messages show. xUnit disposes the class after each case, which deletes the folder.
 */
namespace Content.Tests;

public sealed class JsonSourceTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brimzel-");

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public void RowsKeepTheirOrderAndLinesAndDatesAreUtc()
    {
        var rows = Read("""
            [
              // A comment
              {"Id": 9, "LinkedContents": "eBannerLinkedContents.EventPage", "ScheduledEndTime": "2030-06-01 12:30:00"},
              {"Id": 2},
            ]
            """);

        Assert.Equal([(9, 3), (2, 4)], rows.Select(row => (((Banner)row.Record).Id, row.Origin.Line)));
        var banner = Codec.Copy((Banner)rows[0].Record);
        Assert.Equal((2, new DateTime(2030, 6, 1, 12, 30, 0)), (banner.LinkedContents, banner.ScheduledEndTime));
    }

    [Theory]
    [InlineData("""{"Id": 1, "Namekey": "x"}""", "no field Namekey")]
    [InlineData("""{"Id": 1, "Id": 2}""", "Id is given twice")]
    [InlineData("""{"Id": 1.5}""", "Id: 1.5")]
    [InlineData("""{"Id": 3000000000}""", "Id: 3000000000")]
    [InlineData("""{"Available": "eSex.Other"}""", "Available")]
    [InlineData("""{"ScheduledEndTime": "tomorrow"}""", "ScheduledEndTime")]
    [InlineData("""{"Id" 1}""", "")]
    [InlineData("7", "must be an object")]
    public void AMalformedRowIsRefusedWithItsLine(string row, string reason)
    {
        var error = Assert.Throws<ContentException>(() => Read($"[\n{{}},\n{row}\n]"));

        Assert.StartsWith("Banner.json(3): ", error.Message);
        Assert.Contains(reason, error.Message);
    }

    List<(object Record, Origin Origin)> Read(string text)
    {
        File.WriteAllText(Path.Combine(folder.FullName, "Banner.json"), text);
        return JsonSource.Read(new ContentFolder(folder.FullName), "Banner.json", typeof(Banner));
    }
}
