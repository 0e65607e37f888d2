namespace Content.Tests;

public sealed class CheckerTests
{
    [Fact]
    public void TheGamesContentFitsTogether()
    {
        var errors = Checker.Check(RowBook.Make(ContentFolder.OfProject)).Errors;

        Assert.True(errors.Count == 0, string.Join('\n', errors));
    }
}
