namespace Content;

/// <summary>Writes both tables of texts for every language.</summary>
sealed class TextPacker : IPackStep
{
    public void Pack(ContentFolder folder)
    {
        foreach (var book in TextBook.Both)
        {
            // The framework's table ends before its end mark, which must read as an unknown text.
            var keys = Enum.GetNames(book.Tags).Where(key => !book.IsFramework || key != nameof(StringTag.Max)).ToList();
            var english = book.ByKey(folder, TextBook.English);
            foreach (var language in TextBook.Languages)
            {
                // The game falls back to English only for a whole missing file, so single gaps are filled here.
                var own = book.ByKey(folder, language);
                var texts = keys.Select(key => own.GetValueOrDefault(key) ?? english.GetValueOrDefault(key, ""));

                // Only the game's reader turns the escape into a line feed itself.
                if (book.IsFramework)
                    texts = texts.Select(text => text.Replace(@"\n", "\n"));

                folder.WritePacked(book.PackedFolder + language, TextTableAsset.Write([.. texts]));
            }
        }
    }
}
