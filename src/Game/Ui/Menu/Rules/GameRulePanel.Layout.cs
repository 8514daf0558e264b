namespace Quarvel.Corvane.Interface;

public sealed partial class GameRulePanel
{
    const float FaceSize = 46;

    /// <summary>Up to so many times its height, a wide window has room for larger cards above the button.</summary>
    const float NearlySquare = 1.25f;
    readonly Dictionary<Difficulty, NormalButton> difficulties = [];
    Label headline = null!;
    GameRuleCards cards = null!;
    SceneObject opponent = null!;
    Picture face = null!;
    Label nameOpponent = null!;
    Label textOpponent = null!;
    NormalButton buttonContinue = null!;
    ChatButton buttonChat = null!;

    protected override void Build()
    {
        cards = new() { IsWide = IsLandscape, RuleChosen = Choose, FleetChosen = Choose, DistanceSwitched = OnToggleKeepDistance };
        Kit.Backdrop(Owner);
        var screen = Kit.Box(Owner, "Screen");
        screen.Add(new Column { Padding = Look.CardPadding, Spacing = Look.Gap });
        var header = Kit.Row(screen, "Header", Look.ButtonHeight, Look.Margin);
        Kit.SquareButton(header, Icon.Back, GoBack);
        headline = Kit.Headline(header, text: "", name: "Title").Sized(share: 1);
        buttonChat = ChatButton.Make(header);
        if (IsLandscape)
        {
            var panes = Kit.Box(screen, "Panes");
            panes.Add(new Row { Spacing = 2 * Look.Margin });
            panes.Add(new LayoutItem { PreferredHeight = 0, FlexibleHeight = 1 });
            var left = Kit.Pane(panes);
            BuildOpponent(left);
            cards.BuildFleet(left);
            cards.BuildDistance(left);
            var slack = Kit.Space(left);
            buttonContinue = Kit.PrimaryButton(left, "Windows/Continue", OnButtonContinue);
            var shots = Kit.Pane(panes);
            cards.BuildShots(shots);
            var rest = Kit.Space(shots);
            Kit.Box(Owner, "Size").Add(new FollowSize(default, size =>
            {
                var isSquare = size.X < size.Y * NearlySquare;
                slack.Active = rest.Active = !isSquare;
                cards.StackFleets(isSquare);
                buttonContinue.Owner.SetParent(isSquare ? screen : left);
            }));
        }
        else
        {
            var list = Kit.List(screen, spacing: Look.Gap).Content!.Owner;
            BuildOpponent(list);
            cards.BuildShots(list);
            cards.BuildFleet(list);
            cards.BuildDistance(list);
            buttonContinue = Kit.PrimaryButton(screen, "Windows/Continue", OnButtonContinue);
        }
    }

    void BuildOpponent(SceneObject parent)
    {
        opponent = Kit.Column(parent, "Opponent", 8);
        Kit.Caption(opponent, "OPPONENT");
        var row = Kit.Row(opponent, "Levels", Look.ButtonHeight);
        foreach (var level in new[] { Difficulty.Easy, Difficulty.Medium, Difficulty.Hard })
        {
            difficulties[level] = Kit.OptionButton(
                row, text: LocalizeHelper.Localize(level, LocalizeType.Name), name: level.ToString(), clicked: () =>
                {
                    gameRules.Difficulty = level;
                    UpdateView();
                });
        }
        var captain = Kit.Row(opponent, "Captain", spacing: Look.Gap);
        face = Kit.Picture(captain, null, FaceSize, FaceSize, "Face");
        var words = Kit.Column(captain, "Words", 0).Sized(0, share: 1);
        nameOpponent = Kit.Subtitle(words, text: "", name: "Name");
        nameOpponent.Style = Look.Subtitle with { Size = 20 };
        textOpponent = Kit.Note(words, text: "", name: "About");
    }

    void Choose(RuleType rule) => Change(() => gameRules.Choose(rule));

    void Prepare()
    {
        headline.Text = state switch
        {
            GameRulesState.Hotseated => Texts.Of("TWO AT ONE SCREEN"),
            GameRulesState.MultiplayerHost => Texts.Of("YOU CHOOSE THE RULES"),
            GameRulesState.MultiplayerClient =>
                Texts.Of("{name} chooses the rules", ("name", Markup.Escape(GameSetup.Instance.OpponentPlayerData?.Name ?? ""))),
            _ => Texts.Of("SINGLE PLAYER"),
        };
        opponent.Active = state == GameRulesState.SinglePlayer;
        buttonChat.Owner.Active = ChatView.IsOffered;
        buttonContinue.Owner.Active = state != GameRulesState.MultiplayerClient;
        cards.Offer(static rule => rule != RuleType.Salvo || !IsHotseat);
    }

    void UpdateView()
    {
        foreach (var (level, button) in difficulties)
            button.SetToggleButton(level == gameRules.Difficulty);
        AIPlayerData.FaceOf(gameRules.Difficulty, Options.CustomizeOptions.AIAvatar).SetAvatar(image => face.Image = image);
        nameOpponent.Text = AIPlayerData.NameOf(gameRules.Difficulty);
        textOpponent.Text = LocalizeHelper.Localize(gameRules.Difficulty, LocalizeType.Descripton);
        cards.Show(gameRules);
        if (state != GameRulesState.MultiplayerClient)
            StoreSettingsToProfile();
    }
}
