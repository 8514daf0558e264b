namespace Quarvel.Corvane;

/// <summary>Notices to a channel as this player reads them.</summary>
public static class LocalizeMessageTexts
{
    extension(LocalizeMessageData message)
    {
        /// <summary>What others have written shows as they typed it, in one colour.</summary>
        public string GetLocalizedMessage()
        {
            var isColoured = !string.IsNullOrEmpty(message.Tag);
            var figures = (message.PlaceholdersAndReplacements ?? []).Select(word =>
                (word.Key.Trim('{', '}'), isColoured ? RichText.Marked(word.Value) : (object?)word.Value)).ToArray();
            return Texts.Of(string.IsNullOrEmpty(message.Category) ? message.RawMessage ?? "" : $"{message.Category}/{message.RawMessage}", figures);
        }
    }
}
