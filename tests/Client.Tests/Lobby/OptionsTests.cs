/*
 * Sets options by taps and checks them where they act: on sound, frame rate, picture quality,
 * controls, language, account, name and coupons. What must last is read again after the client has
 * restarted. OpenPage brings up a tab of the option window and hands back its component, and
 * reuses the window if it is already shown. Options the client keeps are read from Options, while
 * those the server keeps are waited for in the player's model.
 */
namespace Client.Tests;

/// <summary>The options, changed by taps in the real lobby, and found again after a restart.</summary>
public sealed class OptionsTests : LobbyTest
{
    static Option Options => Option.Instance;

    [Fact]
    public void EveryOptionActsAtOnceAndIsStillSetAfterARestart()
    {
        Play.EnterLobby();
        var page = OpenPage<DefaultOption>("sound");
        Play.Tap(page.soundCheckSlider.toggle.Node);
        Assert.Equal(0, SoundManager.Instance.Music!.Volume);
        // A tap on the middle of a slider sets it to half, which is the 0.5 expected after the
        // restart.
        Play.Tap(page.effectSoundCheckSlider.slider.Node);
        Play.Tap(page.vibrationCheckSlider.toggle.Node);
        Play.Tap(page.fpsRadioButtonGroup.toggles[0].Node);
        Assert.Equal(30, Time.FrameRate);
        // A second tap on the chosen button must not clear the choice; the frame rate is still Low
        // after the restart.
        Play.Tap(page.fpsRadioButtonGroup.toggles[0].Node);

        var quality = Options.Quality;
        Play.Tap(page.qualityRadioButtonGroup.toggles[2].Node);
        // Picture quality is the exception: a tap only marks it, and it takes effect when the page
        // is left for the next one.
        Assert.Equal(quality, Options.Quality);

        var game = OpenPage<GameOption>("game");
        Assert.Equal(PictureQuality.Low, WorldRenderer.Quality);
        Play.Tap(game.attackTypeRadioButtonGroup.toggles[1].Node);
        Play.Tap(game.joystickTypeRadioButtonGroup.toggles[0].Node);
        Play.Tap("pushButton");
        Play.Seconds(0.5);
        Play.Tap("allToggle");
        Inject.Tap(Key.Escape);
        // This push setting lives with the player's data, so its change is waited for rather than
        // read at once.
        Play.Until(() => ModelCenter.Player.PlayerInfo.FriendGiftPush == 1);
        Play.Tap("servetButton");
        // The window can be shown while the list of servers is still loading, so the indicator
        // must be gone as well.
        Play.Until(() => Scenes.FindOne<SelectServerPopup>() is { IsShown: true } && !DialogManager.IsShowIndicator);
        Play.Seconds(0.5);
        // The second row is chosen, which gives the zone 1 checked at the end.
        Play.Tap(Scenes.FindAll<ServerElement>()[1].background.Node);
        Play.Tap(Scenes.FindOne<SelectServerPopup>()!.applyButton.usable.Node);
        Play.Tap("yesButton");
        Play.Seconds(1);

        Play.RestartClient();
        Play.EnterLobby();
        Assert.Equal((false, 0.5f, false), (Options.IsBgmVolume, Options.EffectVolume, Options.IsVibration));
        Assert.Equal((Option.eFPS.Low, Option.eQuality.Low), (Options.FPS, Options.Quality));
        Assert.Equal((Option.eAttackType.Direction, Option.eJoystick.Fixed), (Options.AttackType, Options.IsDynamicJoystick));
        Assert.Equal((7, 1), ((int)Options.LocalPush, Options.ServerZone));
        Assert.Equal(1, ModelCenter.Player.PlayerInfo.FriendGiftPush);
    }

    [Fact]
    public void TheOptionsActInTheMiddleOfABattle()
    {
        Play.EnterLobby().QueueForBattle();
        Play.AwaitBattle();
        Play.Until(() => Scenes.FindOne<Joystick>() is { IsShown: true });
        Assert.Equal(1, ((RecordingDevice)Device.Current).Vibrations);
        CheckStick();

        // Half the volume that the menu shows and keeps.
        Assert.Equal(0.5f, SoundManager.Instance.Music!.Volume);

        Inject.Tap(Key.Escape);
        Play.Seconds(1);
        var music = Scenes.FindOne<DefaultOption_InGame>()!.soundCheckSlider;
        // The slider shows 1 while the music plays at 0.5. Halving the slider therefore gives
        // 0.25, and the saved option holds the slider's value, not the volume heard.
        Assert.Equal(1, music.slider.Value);
        Play.Tap(music.slider.Node);
        Assert.Equal((0.5f, 0.25f), (Options.BgmVolume, SoundManager.Instance.Music!.Volume));

        // Off and on again must bring back the volume that was set, not the full one.
        Play.Tap(music.toggle.Node);
        Play.Tap(music.toggle.Node);
        Play.Seconds(2);
        Assert.Equal((0.5f, 0.25f), (Options.BgmVolume, SoundManager.Instance.Music!.Volume));

        var controls = Scenes.FindOne<DPad>()!;
        // The attack button belongs to the Direction type only, and has to appear in the running
        // battle without a restart.
        Assert.False(controls.attackDirectionButton.Node.Active);
        Play.Tap(Scenes.FindOne<DefaultOption_InGame>()!.attackTypeRadioButtonGroup.toggles[1].Node);
        Assert.True(controls.attackDirectionButton.Node.Active);
    }

    [Fact]
    public void ANewLanguageStartsTheGameAgainAndADeletedAccountIsRestoredAtTheNextSignIn()
    {
        var player = Play.EnterLobby().PlayerId;
        var chat = ChattingServerManager.Instance;
        // A line in the old language is planted so that its absence after the change proves the
        // log was emptied.
        chat.ReceiveLog(ChattingServerManager.NOTICE_TYPE, "A line in English");
        OpenPage<GameOption>("game");
        Play.Tap("languageButton");
        Play.Seconds(0.5);
        var popup = Scenes.FindOne<OptionLanguagePopup>()!;
        Play.Tap(popup.grid.Node.Children[1]);
        Play.Tap(popup.applyButton.usable.Node);

        // A page that is on its way in must not meet the models of nobody.
        Play.Tap("seasonQuestButton");
        // The game goes back to the login by itself; the same player must then arrive, now in
        // Korean.
        Play.Until(() => Utils.IsScene(eScene.Login));
        Play.ArriveInLobby();
        Assert.Equal((SystemLanguage.Korean, player), (Options.Language, Play.PlayerId));
        Assert.DoesNotContain("A line in English", chat.GetLogs(ChattingServerManager.NOTICE_TYPE).Select(line => line.text));

        OpenPage<OptionAccount>("account");
        Play.Tap("deleteAccountButton");
        Play.Tap("yesButton");
        Play.Until(() => Utils.IsScene(eScene.Login) && Hand.Sees("CommonPopup"));
        // The notice names a period of 7 days, in the language chosen above. Accepting it restores
        // the account, so the same player id comes back.
        Assert.Contains("7일", Hand.Read("CommonPopup/desc"));
        Play.Tap("okButton");
        Play.ArriveInLobby();
        Assert.Equal(player, Play.PlayerId);
    }

    [Fact]
    public void ThePlayersCodeIsCopiedAndEveryLinkedPageOpens()
    {
        Play.EnterLobby();
        OpenPage<OptionAccount>("account");
        Play.Tap("clipboardButton");
        Assert.Equal(Scenes.FindOne<CommonContent>()!.suidLabel.Text, Device.Current.Clipboard);
        foreach (var link in (string[])["helpButton", "clauseButton", "policyButton", "communityButton"])
        {
            Play.Tap(link);
            // The name of the link is passed along so that a timeout tells which page failed.
            Play.Until(() => Scenes.FindOne<HtmlArea>() is { IsShown: true }, what: $"the page of {link}");
            Inject.Tap(Key.Escape);
            // A closed page may be gone or only hidden; both count as closed.
            Play.Until(() => Scenes.FindOne<HtmlArea>() is null or { IsShown: false });
            Play.Seconds(0.5);
        }
    }

    [Fact]
    public void ANameIsRefusedUntilItFitsThenTakenOnceForFreeAndThenForGems()
    {
        Play.EnterLobby();
        Lobby.OpenProfilePopupWindow();
        Play.Seconds(1);
        Play.Tap("nicknameButton");
        Play.Seconds(0.5);
        var popup = Scenes.FindOne<OptionNicknameChangePopup>()!;
        var before = ModelCenter.Player.Nickname;
        // Refused in turn are an empty name, one of three letters, one with a space, one that
        // contains Admin and the name already worn. The client turns them down itself, so no
        // question or notice opens.
        foreach (var name in (string[])["", "abc", "two words", "xAdminx", before])
        {
            popup.input.Text = name;
            Play.Tap("freeChangeButton");
            Assert.False(DialogManager.Instance.IsShowPopup);
        }

        // Cut to the longest, it must not keep half of the emoji.
        popup.input.Text = "abcdefg😀";
        Play.Tap("freeChangeButton");
        // The emoji takes two UTF-16 units. Both must go, since one left alone would be an invalid
        // character at the end of the name.
        Assert.Equal("abcdefg", popup.input.Text);

        // Only the server knows who else has a name.
        popup.input.Text = Play.Servers.Tables.Robot.Rows[0].Nickname;
        Play.Tap("freeChangeButton");
        Play.Tap("yesButton");
        Play.AnswerNextDialog();
        // After the server's refusal the old name stays and the popup remains open for another
        // try.
        Assert.Equal((before, true), (ModelCenter.Player.Nickname, popup.IsShown));

        Play.Tap("diceButton");
        // The new suggestion may take a moment to arrive, hence the wait for any other text.
        Play.Until(() => popup.input.Text != Play.Servers.Tables.Robot.Rows[0].Nickname);

        var gems = ModelCenter.Inventory.Cash;
        Rename("Firstname");
        // The first change leaves the gems untouched; from then on only the button that costs gems
        // is offered.
        Assert.Equal(("Firstname", gems), (ModelCenter.Player.Nickname, ModelCenter.Inventory.Cash));

        Play.Tap("nicknameButton");
        Play.Seconds(0.5);
        Assert.True(popup is { useCashButton.Node.Active: true, freeChangeButton.Node.Active: false });

        void Rename(string name)
        {
            popup.input.Text = name;
            Play.Tap("freeChangeButton");
            Play.Tap("yesButton");
            // The popup closes only once a name is accepted, so this waits for the server's
            // answer.
            Play.Until(() => !popup.IsShown);
            Play.AnswerDialogs();
        }
    }

    [Fact]
    public void ACouponIsRedeemedWithoutItsDashesAndOnlyOnce()
    {
        Play.EnterLobby();
        OpenPage<GameOption>("game");
        Play.Tap("couponButton");
        Play.Seconds(0.5);
        var popup = Scenes.FindOne<CouponPopup>()!;
        var letters = ModelCenter.Player.MailInfos.Count;
        popup.input.Text = "WEL-COME";
        Play.Tap("okayButton");
        // The first tap only takes out the dash and sends nothing: no letter has come. The code
        // goes to the server with the second tap.
        Assert.Equal(("WELCOME", letters), (popup.input.Text, ModelCenter.Player.MailInfos.Count));

        Play.Tap("okayButton");
        Play.Until(() => DialogManager.Instance.IsShowPopup);
        Assert.Equal(letters + 1, ModelCenter.Player.MailInfos.Count);
        Play.AnswerDialogs();
        // A redeemed code closes the popup, whereas each refusal below leaves it open.
        Play.Until(() => !popup.IsShown);

        Play.Tap("couponButton");
        Play.Seconds(0.5);
        // The code just used comes first and must fail now; then follow an unknown code and two
        // that are refused for their period, each with an answer of its own.
        foreach (var (code, answer) in ((string, GameTextTag)[])
        [
            ("WELCOME", GameTextTag.coupon_invalid_use1), ("NOSUCHCODE", GameTextTag.coupon_invalid_number),
            ("OPENINGDAY", GameTextTag.coupon_invalid_period), ("NOTYET", GameTextTag.coupon_invaild_period2),
        ])
        {
            popup.input.Text = code;
            // Enter reaches the input only while it has the focus.
            popup.input.Focus();
            Inject.Tap(Key.Enter);
            Play.Until(() => DialogManager.Instance.IsShowPopup);

            // Behind the answer nothing is sent again.
            Inject.Tap(Key.Enter);
            Play.Seconds(0.5);
            Assert.Single(Scenes.FindAll<CommonPopup>(), notice => notice.IsShown);
            Assert.Equal(GameTextManager.GetText(answer), Hand.Read("CommonPopup/desc"));
            Play.AnswerDialogs();
            Assert.True(popup.IsShown);
        }
    }

    /// <summary>It comes to the thumb, or waits for it at its place.</summary>
    void CheckStick()
    {
        const int Thumb = 3;
        var stick = Scenes.FindOne<Joystick>()!;
        foreach (var kind in Enum.GetValues<Option.eJoystick>())
        {
            Options.IsDynamicJoystick = kind;
            // The stick starts anew so that it takes up the option just set.
            stick.Node.Restart();
            Play.Seconds(0.1);
            var place = stick.Node.Position;
            // The press is 40 units off the centre on both axes, so a stick that comes to the
            // thumb visibly changes its place.
            var point = Ui.ToScreen(stick.TouchArea.Bounds.Center + new Vector2(40, 40));
            Inject.Press(point, Thumb);
            Play.Seconds(0.1);
            // The stick is pressed in every mode, but only Movement shifts it.
            Assert.Equal((true, kind == Option.eJoystick.Movement), (stick.Pressed, stick.Node.Position != place));

            Inject.Release(point, Thumb);
            Play.Seconds(0.1);
        }
    }

    /// <summary>
    /// The tab and T must belong together, as the component is looked up only after the tab has
    /// been opened. Pauses let the window and the page finish opening before the next tap.
    /// </summary>
    T OpenPage<T>(string tab) where T : Component
    {
        if (Scenes.FindOne<OptionWindow>() is not { IsShown: true })
        {
            Lobby.OpenOptionWindow(null, OptionWindow.eMainTab_Lobby.Option);
            Play.Seconds(1);
        }

        Play.Tap(Scenes.FindOne<OptionWindow>()!.optionSubTabController.Node.Search(tab, hidden: false)!);
        Play.Seconds(0.5);
        return Scenes.FindOne<T>()!;
    }
}
