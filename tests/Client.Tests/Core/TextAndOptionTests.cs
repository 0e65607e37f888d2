/*
 * Checks texts, options, the clock and the names of goods, which share state through static
 * managers. Tests that need known texts write a small table whose entries stand in the order of
 * GameTextTag; the last test reads the real tables instead. Options are changed through the shared
 * instance and read again after RestartEngine, which shows what was really stored. The clock is
 * moved by running the engine, not by waiting.
 */
using System.Globalization;
using G.Util;
using Tolvan;

namespace Client.Tests;

public sealed class TextAndOptionTests : GameTest
{
    [Fact]
    public void TextsAreUnescapedFormattedAndNeverThrow()
    {
        // The three texts belong to None, Cancel and Okay by position, and yes lies beyond the
        // end. A missing argument or a broken placeholder gives the text back unformatted, so a
        // faulty translation cannot stop the caller.
        GameTextManager.Instance.Initialize("Test", TextTableAsset.Write([@"a\nb\'", "{0} of {1}", "{ {0}"]));

        Assert.Equal("a\nb'", GameTextManager.GetText(GameTextTag.None));
        Assert.Equal("1 of 2", GameTextManager.GetText("Cancel", 1, 2));
        Assert.Equal("{0} of {1}", GameTextManager.GetText(GameTextTag.Cancel, 1));
        Assert.Equal("{ {0}", GameTextManager.GetText(GameTextTag.Okay, 1));
        Assert.Equal("Unknown:yes", GameTextManager.GetText(GameTextTag.yes));
        Assert.Equal(2, TakeLog(LogLevel.Warning).Count);
    }

    [Fact]
    public void AFailedLoadKeepsTheOldTextsAndIsTriedAgain()
    {
        Option.Instance.Apply(Option.eOptionType.Language);
        var english = (GameTextManager.GetText(GameTextTag.Cancel), TextManager.GetString(StringTag.Cancel));
        // The data is encrypted with the tables' real key, so the load fails on its contents and
        // not on the decryption.
        var cut = new XXTea(TextTableAsset.KeyText).Encrypt([0, 2, 0, 1, 65])!;

        Assert.Throws<InvalidDataException>(() => GameTextManager.Instance.Initialize("Korean", cut));
        Assert.Throws<InvalidDataException>(() => TextManager.Initialize("Korean", cut));
        Assert.Equal(("Cancel", "Cancel"), english);
        Assert.Equal(english, (GameTextManager.GetText(GameTextTag.Cancel), TextManager.GetString(StringTag.Cancel)));

        // The failed load named Korean too. Had it been remembered as the current language, this
        // change would find nothing to do and English would stay.
        Option.Instance.Language = SystemLanguage.Korean;
        Assert.Equal(("취소", "취소"), (GameTextManager.GetText(GameTextTag.Cancel), TextManager.GetString(StringTag.Cancel)));

        TextManager.SetLanguageSetting("Italian");
        // The chosen name is kept although the text is English. Korean was shown just before, so
        // this is a real fallback and not what was left over.
        Assert.Equal(("Italian", "Cancel"), (TextManager.GetLanguageSetting(), TextManager.GetString(StringTag.Cancel)));
    }

    /// <summary>
    /// A written script outweighs the region: zh-Hans-HK is simplified, while zh-TW, which names no
    /// script, is traditional by its region.
    /// </summary>
    [Theory]
    [InlineData("ko-KR", SystemLanguage.Korean)]
    [InlineData("nb-NO", SystemLanguage.Norwegian)]
    [InlineData("zh-TW", SystemLanguage.ChineseTraditional)]
    [InlineData("zh-Hans-HK", SystemLanguage.ChineseSimplified)]
    [InlineData("sw", SystemLanguage.Unknown)]
    public void TheDevicesLanguageIsKnownByItsCulture(string culture, SystemLanguage language) =>
        Assert.Equal(language, SystemLanguages.Of(new CultureInfo(culture)));

    [Fact]
    public void OptionsActAtOnceSurviveARestartAndFallBackWhenTheirFileIsDamaged()
    {
        var option = Option.Instance;
        (option.FPS, option.BgmVolume, option.IsNew, option.ServerZone) = (Option.eFPS.Medium, 0.4f, false, -3);
        Assert.Equal(45, Time.FrameRate);

        RestartEngine();
        option = Option.Instance;
        Assert.Equal((Option.eFPS.Medium, 0.4f, false, (sbyte)-3), (option.FPS, option.BgmVolume, option.IsNew, option.ServerZone));

        // The pattern takes in all files whose names begin with settings, so that no second copy
        // can restore the values.
        Array.ForEach(Directory.GetFiles(DataFolder, "settings*"), file => File.WriteAllText(file, "{ damaged"));
        RestartEngine();
        option = Option.Instance;
        Assert.Equal((Option.eFPS.High, 1f, true, Option.eQuality.Low), (option.FPS, option.BgmVolume, option.IsNew, option.Quality));
    }

    /// <summary>
    /// The quiet time runs from 21:00 up to 10:00. From 21:00 on a reminder moves to the next day,
    /// but before 10:00 it stays on its own day.
    /// </summary>
    [Theory]
    [InlineData("01 20:59", "01 20:59")]
    [InlineData("01 21:00", "02 10:00")]
    [InlineData("01 09:59", "01 10:00")]
    public void RemindersKeepOutOfTheNight(string due, string given) =>
        Assert.Equal(given, Option.OutsideQuietHours(Utils.DateTimeParse("2030/03/" + due)).ToStringEx("dd HH:mm"));

    [Fact]
    public void TheClockRunsFromTheLastServerTimeEvenWhileTheGameStandsStill()
    {
        Seconds(100, each: 0.1);
        // No server time has been set yet, so the clock has to stay near the device's UTC time
        // whatever the engine has run.
        Assert.InRange((GameConfig.NowTime - DateTime.UtcNow).TotalSeconds, -5, 1);

        var saturday = new DateTime(2030, 3, 2, 23, 59, 0);
        GameConfig.ServerTime = saturday;
        Time.Scale = 0;
        Seconds(90, each: 0.1);

        // 90 seconds after Saturday 23:59 it is Sunday, 00:00:30. That still counts as a WBZ date,
        // since the span runs from Saturday's midnight to Monday's.
        Assert.Equal(saturday.AddSeconds(90), GameConfig.NowTime);
        Assert.True(GameConfig.IsWBZDate);
        Assert.Equal((saturday.Date, saturday.Date.AddDays(2)), (GameConfig.WBZRemainTimeFromStart, GameConfig.WBZRemainTimeFromEnd));
    }

    [Fact]
    public void SpansAreToldInTheirLargestUnits()
    {
        // Each text is its own tag's name and a placeholder, so the result tells which tag was
        // picked and with what number.
        var names = Enumerable.Range(0, (int)GameTextTag.Max).Select(tag => $"{(GameTextTag)tag} {{0}}");
        GameTextManager.Instance.Initialize("Test", TextTableAsset.Write([.. names]));

        Assert.Equal(
            ["time_info_remain_2 {0}", "minute 1", "time 23", "day 1"],
            new[] { 60, 61, 86399, 86400 }.Select(seconds => TimeSpan.FromSeconds(seconds).ToStringBrimzel()));
        // Zero is told as one minute, and the sign is dropped: -0.1 days are 2.4 hours, told as 2.
        // Months count 30 days but begin only at 31; 389 days are still 12 months, and 390 make a
        // year.
        Assert.Equal(
            ["minutes_ago 1", "hour_ago 2", "day2_ago 30", "month_ago 1", "month_ago 12", "year_ago 1"],
            new[] { 0, -0.1, 30, 31, 389, 390 }.Select(days => TimeSpan.FromDays(days).ToStringBrimzel_recent()));
    }

    /// <summary>
    /// The space in the listed word "b ad" is ignored, but one in the text is not, so "b a d"
    /// stays. Words are found inside others, as in "badly", except a single letter, which has to
    /// stand alone: "ax" stays.
    /// </summary>
    [Theory]
    [InlineData("This is BAD", "This is ***")]
    [InlineData("badly ugly", "***ly ****")]
    [InlineData("b a d", "b a d")]
    [InlineData("x", "*")]
    [InlineData("ax", "ax")]
    [InlineData("axy x", "a** *")]
    [InlineData("IDIOT", "*****")]
    public void TheFilterWorksOnceItsTableIsLoadedAndInAnyCulture(string text, string refined)
    {
        CultureInfo.CurrentCulture = new CultureInfo("tr-TR");
        Assert.False(CurseManager.IsCurse(eFilterType.Chatting, text));

        string[] words = ["b ad", "ugly", "x", "xy", "idiot"];
        var rows = words.Select((word, id) => new Brimzel.Design.CurseChat { Id = (short)id, Word = word });
        CurseChatData.Instance.SetData(Codec.Encode(rows.ToList()));

        Assert.Equal(refined, CurseManager.Refine(eFilterType.Chatting, text));
        Assert.Equal(refined != text, CurseManager.IsCurse(eFilterType.Chatting, text));
    }

    [Fact]
    public void GoodsAreNamedFromTheRealTables()
    {
        DesignDataManager.LoadAtOnce();
        Option.Instance.Apply(Option.eOptionType.Language);
        var helmet = EquipmentData.Instance.GetData(GameConfig.DefaultHeadId)!;

        Assert.Equal($"{helmet.ResourceName}_Head_M", Utils.GetGoodsSprite(eGoodsType.Equip, helmet.Id));
        Assert.EndsWith($" - {GameTextManager.GetText(helmet.NameKey)}",
            Utils.GetGoodsInfoTooltipText(eGoodsType.Equip, helmet.Id, 1));
        Assert.Contains("150", Utils.GetGoodsInfoTooltipText(eGoodsType.Gold, 0, 150));
        Assert.Equal("Reward_1_5", Utils.GetGoodsSprite(eGoodsType.Gold, 5));
        // An unknown id gives empty texts and no exception, so a display can show a prize that its
        // tables do not know.
        Assert.All([eGoodsType.Equip, eGoodsType.Skin, eGoodsType.PIcon, eGoodsType.Rirer], missing =>
            Assert.Empty(Utils.GetGoodsInfoTooltipText(missing, -1, 1) + Utils.GetGoodsName(missing, -1)));

        (eGoodsType Type, int Id, string Key)[] prizes =
        [
            (eGoodsType.Gold, 0, "reward_gold"), (eGoodsType.DroneBattery, 0, "goods_battery"), (eGoodsType.SkinSet, 1, "skin_text"),
            (eGoodsType.Equip, helmet.Id, helmet.NameKey), (eGoodsType.Equip, -1, "None"), (eGoodsType.Paint, 0, "None"),
        ];
        Assert.All(prizes, prize => Assert.Equal(prize.Key, SeasonQuestProgressElement.GetNameKey(prize.Type, prize.Id)));
    }
}
