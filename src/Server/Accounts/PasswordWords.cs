namespace Brinewake.Server.Accounts;

/// <summary>What somebody reads on his way to a new password.</summary>
sealed record PasswordWords(
    string Subject, string Mail, string Choose, string Rule, string Differ, string New, string Again, string Take,
    string Holds, string Return, string Over, string Another);
