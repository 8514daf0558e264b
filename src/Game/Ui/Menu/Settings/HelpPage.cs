namespace Quarvel.Corvane.Interface;

/// <summary>The ways into the help book, and to the people behind the game.</summary>
// Waits for the help book.
public sealed class HelpPage : SettingsPage
{
    protected override void BuildCards() { }
}
