namespace Quarvel.Corvane.Interface;

/// <summary>The ways into the help book, and which version this is.</summary>
public sealed class HelpPage : SettingsPage
{
    protected override void BuildCards()
    {
        var book = Card(Left, "Settings/Help book");
        InstructionsChapters.Make(book, columns: 2, static chapter => InstructionsWindow.ShowWindow(chapter));
        var questions = Card(Right, "Settings/Something wrong?");
        questions.Get<Column>()!.Spacing = Look.Gap;
        Kit.Text(questions, "Settings/Most questions have an answer");
        Kit.SecondaryButton(questions, "Help/FAQIndex", static () => FAQWindow.ShowWindow());
        var version = Card(Right, "Settings/Version");
        AppVersionDisplay.Make(version);
    }
}
