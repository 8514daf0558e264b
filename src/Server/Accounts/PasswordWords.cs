namespace Brinewake.Server.Accounts;

/// <summary>What somebody reads on his way to a new password, in his language.</summary>
sealed record PasswordWords(
    string Subject, string Mail, string Choose, string Rule, string Differ, string New, string Again, string Take,
    string Holds, string Return, string Over, string Another)
{
    const string English = "en";
    static readonly Dictionary<string, PasswordWords> languages = Read();

    /// <summary>By the code of the language; English where it is unknown.</summary>
    public static PasswordWords In(string? language) => languages.GetValueOrDefault(language ?? English) ?? languages[English];

    static Dictionary<string, PasswordWords> Read()
    {
        using var text = new StreamReader(typeof(PasswordWords).Assembly.GetManifestResourceStream("PasswordWords.json")!);
        return Forms.Read<Dictionary<string, PasswordWords>>(text.ReadToEnd());
    }
}
