namespace Quarvel.Corvane.Interface;

/// <summary>Base of the windows in which players are chosen from a list.</summary>
public abstract class PlayerChoiceWindow<T, TChoice> : Window<T, TChoice> where T : PlayerChoiceWindow<T, TChoice>, new() where TChoice : PlayerChoice
{
    /// <summary>An alert may interrupt the choice, which goes on then.</summary>
    TChoice? begun;
    NormalButton accept = null!;

    protected FriendsListController ListController { get; private set; } = null!;

    /// <summary>Whether this is still what the player chooses for.</summary>
    protected bool IsFor(TChoice choice) => ReferenceEquals(begun, choice);

    protected abstract void Begin(TChoice choice);

    protected override void Fill(TChoice request)
    {
        SetBottomButtons([new TextButtonData(Texts.Of("Windows/OK"), chosen => request.Chosen?.Invoke((HumanPlayerData[])chosen!))]);
        if (IsFor(request))
            return;
        begun = request;
        Begin(request);
    }

    /// <summary>By the time of the callback the list may serve the next request.</summary>
    protected override void SetCallbackParameter() => CallbackParameter = ListController.SelectedPlayers.ToArray();

    /// <summary>Where nobody is listed there is nothing to accept.</summary>
    protected void OfferChoice(bool isOffered) => accept.SetEnabled(isOffered);

    protected void BuildList(SceneObject body)
    {
        ListController = FriendsListController.Make(body);
        BuildButtons(body, count: 1);
        accept = TfBottomButtons!.Children[^1].Get<NormalButton>()!;
    }
}
