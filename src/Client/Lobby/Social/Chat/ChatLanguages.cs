namespace Client;

/// <summary>How the channels' languages are written.</summary>
static class ChatLanguages
{
    extension(eChannelLanguageType type)
    {
        public SystemLanguage Language =>
            Enum.TryParse(type.ToString(), out SystemLanguage language) ? language : SystemLanguage.English;

        /// <summary>The language as labels know it: Japanese must not be drawn in the Chinese forms of its characters.</summary>
        public string FontLanguage => Utils.FontLanguageOf(type.Language);
    }
}
