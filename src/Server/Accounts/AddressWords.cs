namespace Brinewake.Server.Accounts;

/// <summary>What the owner of an address reads when somebody has attached it to an account.</summary>
sealed record AddressWords(
    string Subject, string Mail, string Ask, string Explain, string Take, string Gone, string Safe, string Over, string Settled);
