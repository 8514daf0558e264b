namespace Quarvel.Corvane.Interface;

/// <summary>The first page: on to the modes, or straight into a match.</summary>
public sealed class StartPage : MenuPage
{
    LargeButton buttonContinue = null!;
    LargeButton buttonFastPass = null!;

    protected override void Build()
    {
        var list = BuildList();
        Kit.LargeButton(list, "START", OnButtonStart, "Choose whom you fight", Icon.Play);
        buttonContinue = Kit.LargeButton(list, "CONTINUE MATCH", OnButtonContinue, "The enemy has waited for you", Icon.Ship);
        buttonFastPass = Kit.LargeButton(list, "QUICK START", FastPassButton.OnButtonPressed, "As last time", Icon.Target);
        if (ShareAndLikePage.IsThere)
            Kit.LargeButton(list, "SHARE", OpenPage<ShareAndLikePage>, "Tell others of the game", Icon.Share);
    }

    protected override void Init()
    {
        buttonContinue.IsVisible = GSMSinglePlayer.HasSnapshot();
        buttonFastPass.IsVisible = FastPassButton.IsAvailable;
        if (FastPassButton.Title is { } title)
            buttonFastPass.SetTitle(title);
    }

    void OnButtonStart()
    {
        GameSetup.Kill();
        OpenPage<GameTypePage>();
    }

    void OnButtonContinue()
    {
        GameSetup.Continue();
        // A match that turned out to be damaged is offered only once.
        buttonContinue.Owner.Active = buttonContinue.IsVisible = GSMSinglePlayer.HasSnapshot();
    }
}
