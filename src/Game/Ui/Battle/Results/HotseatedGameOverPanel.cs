namespace Quarvel.Corvane.Interface;

/// <summary>Names the winner of two people at one screen, and by how much he won.</summary>
public sealed class HotseatedGameOverPanel : OutcomePanel
{
    int lastTurn;
    int winner;

    public void Init(int turn, int playerNumber) => (lastTurn, winner) = (turn, playerNumber);

    internal static string WinnerText(int playerNumber) =>
        Texts.Of(playerNumber == 1 ? "Windows/Player 1 is the winner!" : "Windows/Player 2 is the winner!");

    internal override void GoOnFrom(OutcomePanel old)
    {
        base.GoOnFrom(old);
        var known = (HotseatedGameOverPanel)old;
        Init(known.lastTurn, known.winner);
    }

    public override void PopIn(Action? callback = null)
    {
        base.PopIn(callback);
        if (!IsPresented)
            Prepare(Player.Player1!, Player.Player2!);
    }

    protected override void OnPopInCompleted()
    {
        if (IsPresented)
            return;
        if (!IsRenewed)
            SoundManager.PlayEndScreenMusic();
        foreach (var part in new[] { Middle, Cards, Buttons })
            Reveal(part);
    }

    protected override void Build()
    {
        base.Build();
        Players.Add(new Button()).Clicked += VersusViewWindow.ShowWindow;
        Kit.PrimaryButton(Buttons, "Windows/Continue", static () => GameStateManager.Instance.OnGameOverContinue());
        var boards = Kit.SecondaryButton(Buttons, "Windows/Show boards", OpenPanel<BoardsPanel>);
        if (IsLandscape)
            boards.Owner.SiblingIndex = 0;
    }

    void Prepare(Player first, Player second)
    {
        ShowOutcome(Texts.Of("Victory"), first, second, isLost: false);
        Kit.Caption(Middle, text: Texts.Of("Turn {turn}", ("turn", lastTurn)), align: TextAlign.Center, name: "Turn");
        Kit.Headline(Middle, text: WinnerText(winner), align: TextAlign.Center, name: "Main");
        // A high screen has room to say by how much in one large figure.
        if (!IsLandscape)
            Add(Middle, "Ships afloat", Pair(first.RemainingShips, second.RemainingShips), 84);
        var fleets = IsLandscape ? Kit.Row(Middle, "Fleets") : Middle;
        foreach (var player in new[] { first, second })
            FleetCard.Make(fleets, player, Markup.Escape(player.PlayerData.Name ?? ""));
        var card = Kit.Tray(Cards, name: "Figures").Sized(0, CardHeight, 1);
        var row = Kit.Row(card, "Row");
        row.Element!.Fill(Look.Margin, 10, Look.Margin, 10);
        if (IsLandscape)
            Add(row, "Ships afloat", Pair(first.RemainingShips, second.RemainingShips));
        Add(row, "Hits", Pair(HitsOf(first), HitsOf(second)));
        Add(row, "SCORE", Pair((int)first.Points, (int)second.Points));

        static void Add(SceneObject parent, string term, string value, float size = 46)
        {
            var column = Kit.Column(parent, term, 0);
            column.Add(new LayoutItem { PreferredWidth = 0, FlexibleWidth = 1 });
            column.Get<Column>()!.Align = new(0.5f);
            Kit.Caption(column, term, align: TextAlign.Center);
            var figure = Kit.BigFigure(column, value, TextAlign.Center, "Value");
            figure.Style = Look.BigFigure with { Size = size };
        }

        static string Pair(int left, int right) => $"{QVHelper.GetScoreFormat(left)} : {QVHelper.GetScoreFormat(right)}";
        static int HitsOf(Player player) => player.Opponent!.ListUnits.Sum(static unit => unit.Size) - player.Opponent.RemainingHitpoints;
    }
}
