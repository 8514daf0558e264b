/*
 * Shows a headline, a picture and a short text for one TutorialType, borrowing title and picture
 * from a page of the help book. Build makes the lasting frame with an empty column, and Fill puts
 * the lesson for the current request into it.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>The least that one must know, right before it is needed. Who shows it for the way into a match says how that goes on.</summary>
public sealed class TutorialWindow : Window<TutorialWindow, TutorialType>
{
    SceneObject content = null!;

    public static void ShowWindow(TutorialType tutorialType, WindowPriority priority = WindowPriority.None, Action? continued = null) =>
        Open(tutorialType, priority, continued);

    protected override void Build()
    {
        var body = BuildBody(WindowSize.MediumLarge);
        content = Kit.Column(body, "Lesson", Look.Margin).Sized(share: 1);
        var foot = Kit.Row(body, "Foot");
        CloseButton = Kit.PrimaryButton(foot, "Windows/Continue");
    }

    protected override void Fill(TutorialType request)
    {
        // The parts of an earlier request go first; the copy keeps the loop independent of changes
        // to the children.
        foreach (var part in content.Children.ToArray())
            part.Destroy();
        // Every value but Ingame, None included, takes the fleet setup page, while the text key
        // below follows the request itself, as in "Help/TutorialIngame".
        var page = request == TutorialType.Ingame ? InstructionsPageType.TutorialTutorial : InstructionsPageType.YourFleetFleetSetup;
        Kit.Headline(content, InstructionsBook.TitleOf(page), align: TextAlign.Center);
        var picture = Kit.Hollow(content, name: "Picture").Sized(height: 200, share: 1);
        HelpPictures.Draw(page, picture);
        Kit.Text(content, $"Help/Tutorial{request}", align: TextAlign.Center).Tint = Look.Text;
        // The button says "Continue" only if a callback waits for the closing.
        CloseButton!.SetTitle(Texts.Of(GetCloseCallback() is null ? "Windows/Ready" : "Windows/Continue"));
    }
}
