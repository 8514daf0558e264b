/*
 * Puts the language list and an OK button into a window. Build makes the list, Fill marks the
 * current language in it, and only OK passes the marked code to Localization, so tapping rows
 * alone changes nothing.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>Lets the player choose the language of the game. It changes when he confirms.</summary>
public sealed class SelectLanguageWindow : Window<SelectLanguageWindow>
{
    LanguageListController listController = null!;

    public static void ShowWindow(WindowPriority priority = WindowPriority.None) => Open(priority);

    protected override void Build()
    {
        var body = BuildBody(WindowSize.MediumLarge);
        Kit.Headline(body, "Windows/Choose your language", align: TextAlign.Center);
        listController = Kit.Box(body, "Languages").Sized(share: 1).Add(new LanguageListController());
        // List stays null until the controller's Created has run, so this has to follow the Add
        // above.
        MainList = listController.List;
        BuildButtons(body, count: 1);
    }

    protected override void Fill()
    {
        listController.Init();
        SetBottomButtons([new TextButtonData(Texts.Of("Windows/OK"), OnButtonOk)]);
    }

    void OnButtonOk() => Localization.Choose(listController.GetSelectedLanguageCode());
}
