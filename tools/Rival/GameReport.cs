namespace Brinewake.Rival;

/// <summary>What a player knows of the game at this moment. Members without a value are left out.</summary>
sealed record GameReport
{
    /// <summary>The panel that has come in, by the name of its class.</summary>
    public string? Screen { get; private init; }
    public string? Window { get; private init; }

    /// <summary>What stands on the window, from its top.</summary>
    public string[]? WindowTexts { get; private init; }

    /// <summary>Seconds of game time since the start.</summary>
    public double Time { get; private init; }

    /// <summary>Who the player is to the server.</summary>
    public string? Profile { get; private init; }
    public long Experience { get; private init; }
    public string? State { get; private init; }
    public int? Turn { get; private init; }
    public bool? IsMyTurn { get; private init; }

    /// <summary>Whether the computer plays in the place of a person who is lost.</summary>
    public bool? IsOpponentLost { get; private init; }
    public int? Loot { get; private init; }
    public float? Score { get; private init; }
    public string? Result { get; private init; }

    /// <summary>The rows of a board from the top, see <see cref="BoardText"/>.</summary>
    public string[]? Own { get; private init; }
    public string[]? Enemy { get; private init; }

    static string? ShownPanel => Panel.TransitionPlaying ? null : Panel.CurrentPanel?.GetType().Name;

    public static GameReport Take()
    {
        var report = new GameReport
        {
            Screen = ShownPanel, Window = WindowManager.CurrentWindow?.GetType().Name,
            WindowTexts = WindowManager.CurrentWindow is { } window ? Read(window.Owner) : null,
            Time = Host.Current.Clock.Time.TotalSeconds,
            Profile = BAASManager.Existing?.Account.BaasId, Experience = Quarvel.Corvane.Profile.Instance.ExperiencePoints,
        };
        if (!GameStateManager.IsAvailable || Gunner.Self is not { Opponent: { } opponent } me)
            return report;
        var match = GameStateManager.Instance;
        return report with
        {
            State = match.CurrentGameState.ToString(),
            Turn = match.Turn,
            IsMyTurn = Gunner.MayFire,
            IsOpponentLost = opponent is { IsPeer: true, Ai: not null } ? true : null,
            Loot = me.ListLoot.Count,
            Score = me.Points,
            Result = GameSetup.Instance.ResultData?.GameOverResult.ToString(),
            Own = BoardText.Draw(me.Grid, showsShips: true),
            Enemy = BoardText.Draw(opponent.Grid, showsShips: false),
        };
    }

    /// <summary>The same in a line, without the boards.</summary>
    public static string Describe()
    {
        string?[] parts =
        [
            ShownPanel, GameStateManager.IsAvailable ? GameStateManager.Instance.CurrentGameState.ToString() : null,
            Player.MyOpponent is { IsPeer: true, Ai: not null } ? "against the computer" : null,
            WindowManager.CurrentWindow is { } window ? $"{window.GetType().Name}: {string.Join(" | ", Read(window.Owner))}" : null,
        ];
        return string.Join(", ", parts.OfType<string>());
    }

    /// <summary>What stands on the screen below all windows, from its top.</summary>
    public static string[] ReadScreen() => Panel.CurrentPanel is { } panel ? Read(panel.Owner) : [];

    static string[] Read(SceneObject part) => [.. part.GetAllInTree<Label>().Select(static label => label.Text)];

    /// <summary>Whether something of this name can ever show.</summary>
    public static bool Knows(string name) => Enum.GetNames<GameState>().Contains(name)
        || typeof(Panel).Assembly.GetTypes().Any(
            type => type.Name == name && (type.IsSubclassOf(typeof(Panel)) || type.IsSubclassOf(typeof(Window))));

    /// <summary>Whether the match is in the state of this name, or the screen or window of this name shows.</summary>
    public static bool Shows(string name) =>
        name == ShownPanel || name == WindowManager.CurrentWindow?.GetType().Name || (GameStateManager.IsAvailable && IsMatchIn(name));

    /// <summary>The player's own turn counts only while he may fire, so that who has waited for it can.</summary>
    static bool IsMatchIn(string name)
    {
        var state = GameStateManager.Instance.CurrentGameState;
        var shooter = state switch
        {
            GameState.Player1Turn => Player.Player1,
            GameState.Player2Turn => Player.Player2,
            _ => null,
        };
        return name == state.ToString() && (shooter is null || !Gunner.IsHere(shooter) || Gunner.MayFire);
    }
}
