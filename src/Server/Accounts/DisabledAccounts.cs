using Brinewake.Server.Content;

namespace Brinewake.Server.Accounts;

/// <summary>
/// Players who are shut out: disabled.json names their profile ids, each with what he reads instead of playing. Who is taken off the list
/// comes in again as if nothing had been.
/// </summary>
static class DisabledAccounts
{
    public static string? FindWhyDisabled(this ContentFiles content, string player) =>
        content.Read<Dictionary<string, string>>("disabled").GetValueOrDefault(player);
}
