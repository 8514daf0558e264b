namespace Quarvel.Corvane.Interface;

/// <summary>In which language the game shows itself, and in which it speaks.</summary>
// Waits for the choice of a language.
public sealed class LanguagePage : SettingsPage
{
    protected override void BuildCards() { }
}
