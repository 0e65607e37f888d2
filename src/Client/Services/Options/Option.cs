using Tolvan;

/// <summary>The player's settings on this device: each is stored as soon as it changes, and applied where it acts.</summary>
public sealed partial class Option : Singleton<Option>
{
    public const string QualityKey = "Quality";

    /// <summary>Music plays this much softer in a battle.</summary>
    public const float BATTLEBGM_RATIO = 0.5f;

    /// <summary>The stored date of something that has never happened.</summary>
    const string Never = "1999/01/01 00:00:00";

    /// <summary>The languages that the game speaks.</summary>
    public static IReadOnlyList<SystemLanguage> TextLanguages { get; } =
    [
        SystemLanguage.English, SystemLanguage.French, SystemLanguage.Indonesian, SystemLanguage.Japanese, SystemLanguage.Korean,
        SystemLanguage.Spanish, SystemLanguage.Thai, SystemLanguage.Vietnamese, SystemLanguage.ChineseSimplified,
        SystemLanguage.ChineseTraditional,
    ];

    readonly Stored<bool> isNew = Stored.Flag("IsNew", true);
    readonly Stored<bool> isVibration = Stored.Flag("IsVibration", true);
    readonly Stored<bool> isBgmVolume = Stored.Flag("IsBgmVolume", true);
    readonly Stored<float> bgmVolume = Stored.Float("BgmVolume", 1);
    readonly Stored<bool> isEffectVolume = Stored.Flag("IsEffectVolume", true);
    readonly Stored<float> effectVolume = Stored.Float("EffectVolume", 1);
    readonly Stored<bool> isVoiceVolume = Stored.Flag("IsVoiceVolum", true);
    readonly Stored<float> voiceVolume = Stored.Float("VoiceVolum", 1);
    readonly Stored<eAttackType> attackType = Stored.Choice("AttackType", eAttackType.AutoTarget);
    readonly Stored<SystemLanguage> language = Stored.Choice("Language", SystemLanguages.OfDevice);
    readonly Stored<eChannelLanguageType> chatLanguage = Stored.Choice("ChatLanguageType", eChannelLanguageType.None);
    readonly Stored<eJoystick> joystick = Stored.Choice("IsDynamicJoystick", eJoystick.Movement);
    readonly Stored<int> miniMapSize = Stored.Int("MiniMapSize", 1);
    readonly Stored<string> bannerChecked = Stored.Text("BannerPopupCheck", Never);
    readonly Stored<string> promotionChecked = Stored.Text("ProductPromotionPopupCheck", Never);
    readonly Stored<string> weekendGoldChecked = Stored.Text("CheckWBZGoldPopup", Never);
    readonly Stored<string> chatLanguageChecked = Stored.Text("CheckOutChattingLanguage", Never);
    readonly Stored<eFPS> fps = Stored.Choice("FPS", eFPS.High);
    readonly Stored<eLocalPush> localPush = Stored.Choice("LocalPush", eLocalPush.None);
    readonly Stored<int> serverZone = Stored.Int("ServerZone", 0);
    readonly Stored<eQuality> quality = Stored.Choice(QualityKey, eQuality.Low);

    /// <summary>Raised when the server zone changes; the other settings act on their own.</summary>
    public Signal<eOptionType> changeOption { get; } = new();

    /// <summary>Raised for the pad of a running battle.</summary>
    public Signal<eAttackType> attackTypeChanged { get; } = new();

    /// <summary>Kept for this run only.</summary>
    public List<ServerLocationInfo> ServerLocations { get; set; } = [];

    /// <summary>Where the player's battles run; null while the list lacks it.</summary>
    public ServerLocationInfo? ServerLocation => ServerLocations.Find(location => location.ServerZone == ServerZone);

    /// <summary>Nobody has signed in on this device yet.</summary>
    public bool IsNew { get => isNew.Value; set => isNew.Change(value); }

    public bool IsVibration { get => isVibration.Value; set => isVibration.Change(value); }
    public bool IsBgmVolume { get => isBgmVolume.Value; set => Change(isBgmVolume, value, eOptionType.BmgVolume); }
    public bool IsEffectVolume { get => isEffectVolume.Value; set => Change(isEffectVolume, value, eOptionType.EffectVolume); }
    public float EffectVolume { get => effectVolume.Value; set => Change(effectVolume, value, eOptionType.EffectVolume); }
    public bool IsVoiceVolume { get => isVoiceVolume.Value; set => isVoiceVolume.Change(value); }
    public float VoiceVolume { get => voiceVolume.Value; set => voiceVolume.Change(value); }

    public float BgmVolume { get => bgmVolume.Value; set => Change(bgmVolume, value, eOptionType.BmgVolume); }

    /// <summary>How loud music plays: softer than it was set while a battle is shown.</summary>
    public float PlayedBgmVolume => BgmVolume * (IGame.Running is { Scene: eScene.GameRoom } ? BATTLEBGM_RATIO : 1);

    public eAttackType AttackType { get => attackType.Value; set => Change(attackType, value, eOptionType.AttackType); }
    public eJoystick IsDynamicJoystick { get => joystick.Value; set => joystick.Change(value); }
    public int MiniMapSize { get => miniMapSize.Value; set => miniMapSize.Change(value); }
    public eFPS FPS { get => fps.Value; set => Change(fps, value, eOptionType.FPSSetting); }
    public eQuality Quality { get => quality.Value; set => Change(quality, value, eOptionType.QualitySetting); }
    public SystemLanguage Language { get => language.Value; set => Change(language, value, eOptionType.Language); }
    public eChannelLanguageType ChatLanguageType { get => chatLanguage.Value; set => chatLanguage.Change(value); }

    // When the player last dismissed a popup or chose a chat language, as texts for Utils.DateTimeParse.
    public string CheckOutBannerPopup { get => bannerChecked.Value; set => bannerChecked.Change(value); }
    public string CheckOutProductPromotionPopup { get => promotionChecked.Value; set => promotionChecked.Change(value); }
    public string CheckOutWBZGoldPopup { get => weekendGoldChecked.Value; set => weekendGoldChecked.Change(value); }
    public string CheckOutChattingLanguage { get => chatLanguageChecked.Value; set => chatLanguageChecked.Change(value); }

    public sbyte ServerZone
    {
        get => (sbyte)serverZone.Value;
        set
        {
            if (serverZone.Change(value))
                changeOption.Raise(eOptionType.ServerZone);
        }
    }

    /// <summary>All but the two settings that only their own setters store.</summary>
    Stored[] SavedTogether =>
    [
        isVibration, isBgmVolume, bgmVolume, isEffectVolume, effectVolume, isVoiceVolume, voiceVolume, attackType, quality,
        fps, language, chatLanguage, miniMapSize, joystick, bannerChecked, promotionChecked, weekendGoldChecked,
        chatLanguageChecked, localPush,
    ];

    /// <summary>Reads every setting from the store, and applies none.</summary>
    public void Load()
    {
        foreach (var setting in SavedTogether.Append(isNew).Append(serverZone))
            setting.Load();
    }

    public void Save()
    {
        foreach (var setting in SavedTogether)
            setting.Write();

        Settings.Flush();
    }

    /// <summary>Hands one setting to what it acts on.</summary>
    public void Apply(eOptionType type)
    {
        switch (type)
        {
            case eOptionType.FPSSetting when Enum.IsDefined(FPS):
                Time.FrameRate = 30 + 15 * (int)FPS;
                break;

            case eOptionType.QualitySetting when Quality >= eQuality.None:
                WorldRenderer.Quality = (PictureQuality)Math.Clamp((int)Quality, (int)eQuality.High, (int)eQuality.Low);
                break;

            case eOptionType.AttackType:
                attackTypeChanged.Raise(AttackType);
                break;

            case eOptionType.Language:
                TextManager.SetLanguageSetting(GetTextTypeToLanguage());
                GameTextManager.Instance.SetLanguageSetting(GetTextTypeToLanguage());
                Fonts.Language = Utils.FontLanguageOf(GetTextTypeToSystemLanguage());
                break;

            case eOptionType.BmgVolume:
                if (SoundManager.IsLive())
                    SoundManager.Instance.SetSoundBGMVolume(PlayedBgmVolume, IsBgmVolume);
                break;

            case eOptionType.EffectVolume:
                if (SoundManager.IsLive())
                    SoundManager.Instance.SetSoundEffectVolume(EffectVolume, IsEffectVolume);
                break;
        }
    }

    /// <summary>The chosen language if the game has texts in it, else English.</summary>
    public SystemLanguage GetTextTypeToSystemLanguage() => TextLanguages.Contains(Language) ? Language : SystemLanguage.English;

    public string GetTextTypeToLanguage() => GetTextTypeToSystemLanguage().ToString();

    public void Vibration()
    {
        if (IsVibration)
            Device.Current.Vibrate();
    }

    /// <summary>Another account may choose its chat language at once.</summary>
    public void ChangedAccount() => CheckOutChattingLanguage = Never;

    /// <summary>All dates are written in the invariant culture, so no calendar needs setting up.</summary>
    public void NewGlobalCalendar()
    {
    }

    protected override void Install() => Load();

    void Change<T>(Stored<T> setting, T value, eOptionType acts)
    {
        if (setting.Change(value))
            Apply(acts);
    }
}
