/*
 * Checks helpers that need no running game: names, numbers, goods lists, stored records, step
 * chains, buffers and small developer tools. The class therefore has no engine fixture as its
 * base, and each test calls its helper directly. Note is the record that is written and read back;
 * its private parts and default value show what the serializer restores and what it leaves alone.
 */
using G.Util;
using Tolvan;

namespace Client.Tests;

public sealed class ToolTests
{
    /// <summary>
    /// Length alone does not decide: "abc" is refused while "[a]" passes. The name that ends in a
    /// line break is there because a pattern closed with $ would let it through.
    /// </summary>
    [Theory]
    [InlineData("영웅!", true)]
    [InlineData("영", false)]
    [InlineData("영ㅇ", false)]
    [InlineData("영웅\n", false)]
    [InlineData("abc", false)]
    [InlineData("abcdefghijkl", true)]
    [InlineData("abcdefghijklm", false)]
    [InlineData("[a]", true)]
    [InlineData("a'b", false)]
    [InlineData("ab\u3000cd", false)]
    public void NicknamesFollowTheRuleOfTheirScript(string name, bool acceptable) =>
        Assert.Equal(acceptable, Utils.ValidationNickName(name));

    [Fact]
    public void EmojiAreFoundButLettersAndStarsAreNot()
    {
        Assert.All(["a😀", "🇰🇷", "1\uFE0F\u20E3", "©", "🫠"], text => Assert.True(Utils.ContainsEmoji(text), text));
        // Digits and # can begin a keycap emoji but are plain characters alone. The last sign
        // takes two UTF-16 units, as many emoji do, so a surrogate pair is no proof of an emoji.
        Assert.All(["a1#", "영웅★", "𠀀"], text => Assert.False(Utils.ContainsEmoji(text), text));
    }

    [Fact]
    public void NumbersAreShortened()
    {
        // The decimal point in 1.2M depends on the culture, so it is fixed first.
        System.Globalization.CultureInfo.CurrentCulture = System.Globalization.CultureInfo.InvariantCulture;

        // The unit is chosen before rounding: 999999 is still counted in thousands and rounds to
        // 1000K, not to 1M.
        Assert.Equal(
            ["999", "1K", "1.2M", "1000K", "9.2E"],
            new[] { 999, 1000, 1234567, 999999, long.MaxValue }.Select(Utils.ChangeSI));
        Assert.Equal(["", "IV", "MCMXCIV"], new[] { 0, 4, 1994 }.Select(Utils.ConvertRomanosNumber));
    }

    [Fact]
    public void EqualGoodsMergeIntoTheFirst()
    {
        (eGoodsType Type, int Id, int Cnt)[] given =
        [
            (eGoodsType.Gold, 0, 100), (eGoodsType.Equip, 7, 1), (eGoodsType.Gold, 2, 50),
            (eGoodsType.Equip, 7, 2), (eGoodsType.Equip, 8, 1),
        ];
        var goods = given.Select(entry => new GoodsInfo { Type = entry.Type, Id = entry.Id, Cnt = entry.Cnt }).ToList();

        Utils.SortGoodsList(goods);

        // Gold merges whatever its id, and the sum of 150 keeps the first place but carries the
        // later id 2. Equipment merges only under the same id.
        Assert.Equal([(2, 150), (7, 3), (8, 1)], goods.Select(entry => (entry.Id, entry.Cnt)));
    }

    [Fact]
    public void ARecordComesBackWithItsPrivateFieldsAndTheKindOfItsDates()
    {
        var date = new DateTime(2030, 1, 2, 3, 4, 5, DateTimeKind.Local);
        var back = Utils.Deserialize<Note>(Utils.SerializeObjectToString(new Note("hidden") { Seen = { [3] = date }, Added = 1 }))!;

        Assert.Equal(("hidden", date, DateTimeKind.Local, 1), (back.Secret, back.Seen[3], back.Seen[3].Kind, back.Added));
        Assert.Equal(date, Utils.Deserialize<DateTime>(Utils.SerializeObjectToString<DateTime?>(date)));
        Assert.Throws<ArgumentNullException>(() => Utils.SerializeObjectToString<DateTime?>(null));
    }

    [Fact]
    public void OlderRecordsAreReadAndForeignOnesRefused()
    {
        // Builds the stored form by hand, the type's name beside the value, so that a test can
        // give a record that the serializer itself would not write.
        static Note? Read(string value, string kind = "Client.Tests.ToolTests+Note") =>
            Utils.Deserialize<Note>(System.Text.Encoding.UTF8.GetBytes($$"""{"Kind":"{{kind}}","Value":{{value}}}"""));

        // A field the type no longer has is skipped, and one missing from the record keeps its
        // default, here 7.
        Assert.Equal(7, Read("""{"Gone":1}""")!.Added);
        Assert.Throws<FormatException>(() => Read("{}", kind: "System.Diagnostics.Process"));
        Assert.Throws<FormatException>(() => Utils.Deserialize<Note>("not base64"));
        // A wrong shape, a wrong type, a number out of range and very deep nesting have to end in
        // the same exception, so that a caller needs to catch only that one.
        Assert.All(
            ["[]", """{"Added":"x"}""", """{"Seen":{"1":18446744073709551615}}""", """{"Seen":{"1":"x"}}""", new string('[', 9999)],
            value => Assert.Throws<FormatException>(() => Read(value)));
    }

    [Theory]
    [InlineData("", "abc True")]
    [InlineData("b", "abc True")]
    [InlineData("a", "a False")]
    public void AChainStopsOnlyAtAStepThatMayNotFailAndHearsEachStepOnce(string failing, string ran)
    {
        var log = "";
        var chain = new WaterfallProcess();
        foreach (var name in "abc")
        {
            chain.Add(done =>
            {
                log += name;
                // The step answers twice, and only the first answer may count. If a fails, the
                // second answer must not start b; if b fails, its Next lets c run and the chain
                // still ends in True.
                done(!failing.Contains(name));
                done(true);
            }, name == 'b' ? WaterfallProcess.FailedProcessType.Next : WaterfallProcess.FailedProcessType.Stop);
        }

        chain.Start(succeeded => log += $" {succeeded}");
        // The second start shows that a chain can run again from its first step, even after it was
        // stopped.
        chain.Start(succeeded => log += $" {succeeded}");

        Assert.Equal(ran + ran, log);
    }

    [Fact]
    public void BuffersComeInClassesAndAreUsedAgain()
    {
        var pool = new MemoryPool();
        var buffer = pool.CheckOut(1000)!;
        pool.CheckIn(new byte[1000]);
        pool.CheckIn(buffer);

        // 1000 was served from the 1024 class, so the same buffer comes back here. Sizes are
        // rounded up to a class: -1 gives the smallest, 16, and 1025 gives 2048, while 16385 is
        // above the largest and gives null.
        Assert.Same(buffer, pool.CheckOut1024());
        Assert.Equal([16, 2048, null], new[] { -1, 1025, 16385 }.Select(size => pool.CheckOut(size)?.Length));
    }

    [Fact]
    public void DeveloperToolsParseBuildAndCount()
    {
        var line = new ArgumentParser("--Mode=fast", "input.txt", "--verbose", "--Mode=a=b");
        // The last value given for an option wins, and only the first equals sign divides name and
        // value. Names are compared without regard to case.
        Assert.Equal(("a=b", true, "input.txt"), (line.GetOption("mode"), line.IsOption("VERBOSE"), line.Arguments.Single()));

        var code = new CodeBuilder(1).Append("class X");
        // The closing brace is written when the block is disposed, so the text is complete only
        // after it.
        using (code.OpenBrace())
            code.AppendLine("int y;");

        Assert.Equal("\tclass X {\n\t\tint y;\n\t}\n", code.ToString());
        // Weeks begin on Sunday: Wednesday 3 March belongs to the one from 28 February, Monday 8
        // March to the one from 7 March.
        Assert.Equal([28, 7], DateTimeEx.GetWeeks(new DateTime(2021, 3, 3), new DateTime(2021, 3, 8)).Select(week => week.Start.Day));
        Assert.Equal(DateTimeKind.Utc, DateTimeEx.FromRfc3339("2021-03-03T14:05:09Z").Kind);
        Assert.Equal("../b/", DirectoryEx.GetRelativePath("/x/a", "/x/b"));
    }

    sealed class Note(string secret)
    {
        public int Added = 7;

        /// <summary>
        /// The serializer can create a record through this private constructor, which sets an empty
        /// secret, so "hidden" can come back only from the stored private field.
        /// </summary>
        Note() : this("")
        {
        }

        public string Secret => secret;

        public Dictionary<int, DateTime> Seen { get; } = [];
    }
}
