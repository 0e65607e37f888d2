/*
 * Clicks twice at one point of the screen and checks what the second click did. Click fixes the
 * point before the first press, so the second falls on whatever lies there by then. The first test
 * repeats its round with three pauses, and its parameter clicks says how many of the two should
 * count; the other tests use a pause of 0.1 s.
 */
using Tolvan;

namespace Client.Tests;

/// <summary>A hurried hand clicks everything twice, and the second click falls on whatever the first has brought there.</summary>
public sealed class DoubleClickTests : EquipmentTest
{
    [Theory]
    [InlineData(0.1, 1)]
    [InlineData(0.25, 1)]
    [InlineData(0.6, 2)]
    public void ItsSecondHalfCountsOnlyOnceThePlayerHasSeenWhatHasChanged(double pause, int clicks)
    {
        // Stocks what the round spends: armor for the first soul in the table, the helmet that
        // receives it, and copies and gold for upgrading the weapon.
        Play.EnterLobbyAs(player =>
        {
            var soul = player.Tables.ArmorSouls.Rows[0];
            foreach (var id in (int[])[soul.RelatedArmorId1, soul.RelatedArmorId2, soul.RelatedArmorId3, WarlordHelmet])
                player.Credit(eGoodsType.Equip, id, 1);

            player.Credit(eGoodsType.Equip, Wayfarer, 50);
            player.Info.Gold = 5000;
        });
        Hero.Equip(Owned(WarlordHelmet));

        // The shop's way out lies over the player's picture on the home page.
        Tap("gem/buyButton");
        Play.Seconds(1);
        DoubleClick(Hand.Find("ShopWindow/closeButton"));
        // A second click that counts hits the picture under the closed shop and opens a popup.
        Assert.Equal(clicks == 2, Playthrough.IsPopupOpen);
        Play.AnswerPopups();

        Play.Tap("friendsButton");
        Tap("asksTab");
        var asked = Scenes.FindAll<FriendAskElement>().Count;
        DoubleClick(Hand.Find("acceptButton"));
        // Accepting removes a row, so a second click that counts accepts another request: with a
        // pause of 0.6 s two are gone, otherwise one.
        Assert.Equal(asked - clicks, Scenes.FindAll<FriendAskElement>().Count);
        Inject.Tap(Key.Escape);
        Play.Seconds(1);

        OpenPage();
        DoubleClick(Page.equipmentListController.upgradeButton.usable.Node);
        // The first click opens the popup; a second that counts leaves it closed again.
        Assert.Equal(clicks == 1, Scenes.FindOne<EquipmentUpgradePopup>() is { IsShown: true });
        // Opened directly, so that the popup is there whichever way the step before ended.
        Page.OpenUpgradePopup(Owned(Wayfarer), () => { });
        Play.Seconds(1);
        DoubleClick(Scenes.FindOne<EquipmentUpgradePopup>()!.upgradeButton.Node);
        // One click brings the weapon to its starting level, two bring it one level above.
        Assert.Equal(Owned(Wayfarer).EquipmentData.TrainingStartLevel + clicks - 1, Owned(Wayfarer).Level);
        Inject.Tap(Key.Escape);
        Play.Seconds(1);

        Play.Tap(SlotOf(eEquipParts.Head));
        Play.Seconds(1);
        DoubleClick(ChooseFirstSoulFor(WarlordHelmet));
        // The second click, if it counts, takes the soul out again. The skin set below behaves
        // alike.
        Assert.Equal(clicks == 1, Owned(WarlordHelmet).ArmorSoulId > 0);
        Inject.Tap(Key.Escape);
        Play.Seconds(1);

        Lobby.GoSkinWindow();
        AssertArrivesAt(LobbyTarget.Skin);
        Play.Seconds(1);
        DoubleClick(Scenes.FindAll<SkinSetElement>()[0].skinSetNameLabel.Node);
        Assert.Equal(clicks == 1, Scenes.FindOne<SkinWindow>()!.HeadSkin is not null);

        void DoubleClick(Node node) => Click(node, pause);
    }

    [Fact]
    public void WhatTheFirstClickOpensTheSecondDoesNotClose()
    {
        // Collects the names instead of failing at the first, so that one run reports every place
        // that closed again.
        List<string> closed = [];
        Play.EnterLobby();
        Open("menuButton", "menuGroup");
        Open("homeButton", "mainLobbyContents");
        Lobby.GoBattleRoomWindow();
        AssertArrivesAt(LobbyTarget.BattleRoom);
        Open("foldButton", "detailGroup");
        Lobby.GoEquipmentWindow();
        AssertArrivesAt(LobbyTarget.Equipment);
        Open("figuresButton", "detailStatsGroup");
        Open("details/backButton", "equipmentListGroup");
        Assert.False(Playthrough.IsPopupOpen);
        Lobby.OpenItemInfo(Hero.EquippedGear!, isUseController: false, isUseCompareView: false);
        Open("comboButtons", "attackinfoPopup");
        Lobby.OpenChattingWindow();
        Open("emojiButton", "emojiPopup");
        Lobby.OpenOptionWindow();
        Tap("iconTab");
        Tap("tabs/emoticons");
        Open("faces/emoticons", "preview");
        Assert.Empty(closed);

        void Open(string button, string opened)
        {
            // Lets the change before settle, so that the first click of this pair counts.
            Play.Seconds(1);
            // Several nodes may bear the name; the first that can be touched is meant.
            Click(Hand.FindAll(button).Find(Hand.CanTouch)!, pause: 0.1);
            if (!Hand.Sees(opened))
                closed.Add(opened);
        }
    }

    [Fact]
    public void AModesCardAtTheSideOnlyComesToTheMiddle()
    {
        var page = Play.EnterLobby().FindMode(eBattleSelect.Challenge);
        // The challenge mode was brought up first, so the normal mode's card lies at the side. Its
        // play button makes it the current mode, but no battle preparation may open.
        Click(page.normalModeElement.playButton.Node, pause: 0.1);
        Assert.Equal(eBattleSelect.NormalBattleRoyal, BattleRoomWindow.current);
        Assert.Null(Lobby.ShownBattleReady);
    }

    void Click(Node node, double pause)
    {
        var point = Ui.ToScreen(node.Get<Widget>()!.Bounds.Center);
        Inject.Click(point);
        Play.Seconds(pause);
        // Sent as the second click of a double click, not as a new single one.
        Inject.Click(point, clicks: 2);
        Play.Seconds(1);
    }
}
