namespace Brinewake.Server.Accounts;

/// <summary>What somebody reads in a mail and on the page behind its link, in his language. The file beside the class T has it.</summary>
static class MailWords<T>
{
    const string English = "en";
    static readonly Dictionary<string, T> languages = Read();

    /// <summary>By the code of the language; English where it is unknown.</summary>
    public static T In(string? language) => languages.GetValueOrDefault(language ?? English) ?? languages[English];

    static Dictionary<string, T> Read()
    {
        using var text = new StreamReader(typeof(T).Assembly.GetManifestResourceStream($"{typeof(T).Name}.json")!);
        return Forms.Read<Dictionary<string, T>>(text.ReadToEnd());
    }
}
