/*
 * Runs the helpers that fill in a scene or save pictures, and compares what they leave behind with
 * the nodes, texts and files they worked on. Most cases build a small prefab from text, call the
 * tool once and read its fields.
 */
using Custom.Capture;

namespace Client.Tests;

/// <summary>The tools that only developers put into a scene.</summary>
public sealed class DeveloperToolTests : GameTest
{
    [Fact]
    public void ScreenshotsTakeTheDaysNextNumber()
    {
        var folder = new ScreenshotFolder(DataFolder);
        // Cutting "1.png" off the first export's path leaves the prefix that the day's files
        // share, whatever the date is.
        var day = folder.Export([[1]])![..^"1.png".Length];
        // Counts as number 7 despite its suffix, while "best" is no number and is passed over. The
        // next export is therefore 8, and the path returned for two pictures is that of the
        // second.
        File.WriteAllText(day + "7 (2).png", "");
        File.WriteAllText(day + "best.png", "");

        Assert.Equal(day + "8 (2).png", folder.Export([[1], [2]]));
        Assert.Null(folder.Export([]));
    }

    [Fact]
    public void ToolsForASceneTakeWhatItHolds()
    {
        Option.Instance.Apply(Option.eOptionType.Language);
        var bar = Node.Spawn<UIEnemyHp>();
        bar.ExcuteSetSplit();
        bar.halberdLegendHp.ExcuteSetBonusSplit();
        Assert.Equal(bar.splitParents.Node.Children, bar.splits);
        Assert.Equal(bar.halberdLegendHp.splitParents.Node.Children, bar.halberdLegendHp.splits);

        var text = Prefab.Parse("label text +UILabelLocalize ignoreUpdate=true _key=goods_gold").Spawn().Get<UILabelLocalize>()!;
        text.ExcuteSample();
        var tooltip = Prefab.Parse("widget sign +BrimZelTooltip textKey=goods_gold").Spawn().Get<BrimZelTooltip>()!;
        tooltip.UpdateSample();
        Assert.Equal(("Gold", "Gold", "Gold"), (text.textSample, text.uiLabel.Text, tooltip.textSample));

        var figures = Prefab.Parse("widget figures +EquipmentDetailStats\n  StatElement stats x3").Spawn().Get<EquipmentDetailStats>()!;
        figures.AutoSetting();
        Assert.Equal(Enum.GetValues<eAllStats>()[..3], figures.stats.Select(row => row.type));
    }

    [Fact]
    public void ThePingSequenceStartsAgainAfterAPause()
    {
        var net = new Node("Net").Add<BattleNetManager>();
        var tool = Prefab.Parse("TestPingCommnad : panel\n  button commandButtons 64x64 x4 step=80,0").Spawn()
            .Get<TestPingCommnad>()!;

        Hand.Tap(tool.commandButtons[0]);
        Seconds(1.1);
        foreach (var button in tool.commandButtons)
        {
            // Checked before each of the four taps, so the delay changes only with the last. Had
            // the tap before the 1.1 seconds counted, the sequence would be complete one button
            // early and this would fail.
            Assert.Equal(BattleNetManager.PING_CHECK_DELAY, net.pingCheckDelay);
            Hand.Tap(button);
        }

        Assert.Equal(1, net.pingCheckDelay);
    }
}
