using System.Text;

namespace Quarvel.Corvane.Chat;

/// <summary>Translates what others say into the player's language, by a service that a setting names. It always answers.</summary>
public static class Translator
{
    const double TimeLimit = 10;
    const int LargestAnswer = 64 * 1024;

    /// <summary>Whether a service is named. Without one nobody is offered a translation.</summary>
    public static bool IsThere => Constants.TranslatorURL.Length > 0;

    /// <summary>
    /// Answers with markup that says that this is a translation. What can't be translated comes back as it was, harmless as markup, too.
    /// </summary>
    public static void Translate(string source, Action<string> onComplete) =>
        Translate(source, Localization.Current.LanguageCode, translation => onComplete(translation is null
            ? Markup.Escape(source)
            : $"{Markup.Escape(ChatClient.Filter(translation))}\n"
                + $"<color=grey><i>({Texts.Of("Chat/translated")})</i></color>"));

    /// <summary>Answers with the bare translation; with none when the service has none.</summary>
    public static void Translate(string source, string language, Action<string?> onComplete)
    {
        if (!IsThere)
        {
            onComplete(null);
            return;
        }
        var question = $"client=gtx&sl=auto&tl={language}&dt=t&q={Uri.EscapeDataString(source)}";
        WebRequest.Get($"{Constants.TranslatorURL}/translate_a/single?{question}", Read, onComplete, TimeLimit, LargestAnswer);
    }

    /// <summary>The first part of the answer has a list for each sentence, which begins with the translation.</summary>
    static string Read(byte[] answer) => string.Concat(
        Json.AsList(Json.AsList(Json.Read(Encoding.UTF8.GetString(answer)))[0]).Select(static sentence => Json.AsList(sentence)[0] as string))
        is { Length: > 0 } translation ? translation : throw new FormatException("There is no translation in the answer.");
}
