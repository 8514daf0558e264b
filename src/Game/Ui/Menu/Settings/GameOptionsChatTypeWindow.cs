namespace Quarvel.Corvane.Interface;

/// <summary>Lets the player say how others may talk to him. What is chosen when the window closes holds, whichever way it closes.</summary>
public sealed class GameOptionsChatTypeWindow : Window<GameOptionsChatTypeWindow, GameOptionsChatTypeWindow.Choice>
{
    readonly Dictionary<ChatType, NormalButton> buttons = [];

    /// <summary>The callback runs when the choice has been stored.</summary>
    public static void ShowWindow(Action saved, WindowPriority priority = WindowPriority.None) =>
        Open(new Choice(saved) { Selected = Options.GameOptions.ChatType }, priority);

    protected override void Build()
    {
        var body = BuildBody();
        Kit.Headline(body, "Settings/Who may write to you?", align: TextAlign.Center);
        Add(ChatType.FreeChat, "Settings/Everything");
        Add(ChatType.PredefinedOnly, "Settings/Only ready messages");
        Add(ChatType.NoChat, "Settings/Nothing");
        BuildButtons(body, count: 0);

        void Add(ChatType type, string term)
        {
            var button = Kit.OptionButton(body, term, () => Choose(type));
            Kit.Sign(button.Owner, ChatIconSwitcher.SignOf(type)).Owner.Element!.Place(
                new(0, 0.5f), new(0, 0.5f), new(0.5f), new(38, 0), new(Look.IconSize));
            buttons.Add(type, button);
        }
    }

    protected override void Fill(Choice request) => ShowSelection();

    protected override void OnCloseTransitionFinished()
    {
        var choice = Asked;
        base.OnCloseTransitionFinished();
        ChatLock.Pass(() =>
        {
            // A chat that is closed to the player shows as none; that is not his choice.
            if (choice.HasChosen)
                Options.GameOptions.ChatType = choice.Selected;
            Options.Save();
            choice.Saved();
        });
    }

    /// <summary>A second tap is enough to be done.</summary>
    void Choose(ChatType type)
    {
        if (type == Asked.Selected)
            OnButtonClose();
        else
        {
            (Asked.Selected, Asked.HasChosen) = (type, true);
            ShowSelection();
        }
    }

    void ShowSelection()
    {
        foreach (var (type, button) in buttons)
            button.SetToggleButton(type == Asked.Selected);
    }

    public sealed class Choice(Action saved)
    {
        public Action Saved => saved;
        public ChatType Selected { get; set; }
        public bool HasChosen { get; set; }
    }
}
