namespace Quarvel.Corvane.Interface;

/// <summary>Whether the player's progress is safe, and what he can do for it.</summary>
public sealed class AccountsPage : SettingsPage
{
    protected override void BuildCards() { }
}
