namespace Quarvel.Corvane;

/// <summary>In the last ranked matches of a week, two opponents learn only on the way who they are.</summary>
public sealed class RadioSilenceManager : Component
{
    const string Symbols = "%$§!*+'#;.";

    /// <summary>How many tiles the side of a hidden portrait has.</summary>
    static readonly int[] pixelations = [6, 7, 8];

    /// <summary>Raised when an opponent is hidden no longer, or the chat is open again.</summary>
    public static event Action? Lifted;

    /// <summary>Whether the player does not know whom he fights.</summary>
    public static bool IsOpponentRadioSilent { get; private set; }
    public static bool IsOpponentViewingYouAsRadioSilent { get; private set; }

    /// <summary>So many matches at the end of a week are silent; below 0 none.</summary>
    public static int NumberLastRadioSilentGames { get; private set; } = 100;

    /// <summary>What ends the silence, whichever comes first; below 1 it does not.</summary>
    public static int TotalUnitsDestroyedTilReveal { get; private set; } = 6;
    public static int TurnsPlayedTilReveal { get; private set; } = 10;

    public static bool IsChatEnabled => !IsOpponentRadioSilent && !IsOpponentViewingYouAsRadioSilent;

    static int FirstSilentGame => QuickMatchSettings.MAXRankedQMGames - NumberLastRadioSilentGames;

    static bool IsRevealed =>
        (TurnsPlayedTilReveal > 0 && GameStateManager.Instance.Turn >= TurnsPlayedTilReveal)
        || (TotalUnitsDestroyedTilReveal > 0 && Player.Both.Sum(static player => player.DestroyedUnits) >= TotalUnitsDestroyedTilReveal);

    public static void OnProcessBackendDataConstants(Record told)
    {
        var rules = new RecordReader(told);
        NumberLastRadioSilentGames = rules.Int("NumberLastRadioSilentGames", NumberLastRadioSilentGames);
        TotalUnitsDestroyedTilReveal = rules.Int("TotalUnitsDestroyedTilReveal", TotalUnitsDestroyedTilReveal);
        TurnsPlayedTilReveal = rules.Int("TurnsPlayedTilReveal", TurnsPlayedTilReveal);
    }

    public static string GetEncryptedNameIfRadioSilent(string name) => IsOpponentRadioSilent ? GetEncryptedString(name, 10, 20) : name;

    /// <summary>As long as the text, within limits: the length of a short name would give it away.</summary>
    public static string GetEncryptedString(string source, int minLength, int maxLength) => string.Create(
        Math.Clamp(source.Length, minLength, maxLength), Host.Current.Chance, static (letters, chance) =>
        {
            foreach (ref var letter in letters)
                letter = Symbols[chance.Range(0, Symbols.Length)];
        });

    /// <summary>A portrait in which nobody is recognised.</summary>
    public static Image Pixelate(Image portrait) => Pixelation.Make(portrait, Host.Current.Chance.Pick(pixelations));

    public static bool IsPlayerViewingYouAsRadioSilent(HumanPlayerData player) =>
        player is { IsRankedGame: true, IsQualifyingGame: false } && player.CurrentRatedGames >= FirstSilentGame;

    protected override void Created()
    {
        GameStateManager.OnPlayer1PreparedTurn += OnPlayerPreparedTurn;
        GameStateManager.OnPlayer2PreparedTurn += OnPlayerPreparedTurn;
        Observer.On_GameOver_ResultsProceeded += OnGameOverResultsProceeded;
        Init();
    }

    protected override void Destroyed()
    {
        GameStateManager.OnPlayer1PreparedTurn -= OnPlayerPreparedTurn;
        GameStateManager.OnPlayer2PreparedTurn -= OnPlayerPreparedTurn;
        Observer.On_GameOver_ResultsProceeded -= OnGameOverResultsProceeded;
        Clear(); // a match that was left hides nobody in the menu
    }

    static void Init()
    {
        Clear();
        if (!GameSetup.IsAvailable || NumberLastRadioSilentGames < 0
            || GameSetup.Instance is not { GameType: GameType.MultiPlayerQuickmatch, IsRematch: false } setup)
            return;
        var isOwnSilent = QuickMatchSettings.IsQuickmatchGameRankedGame && !QuickMatchSettings.QualificationInProgress
            && QuickMatchSettings.CurrentRankedQMGames >= FirstSilentGame;
        IsOpponentRadioSilent = IsOpponentViewingYouAsRadioSilent =
            isOwnSilent || (setup.OpponentPlayerData is HumanPlayerData opponent && IsPlayerViewingYouAsRadioSilent(opponent));
    }

    static void OnPlayerPreparedTurn()
    {
        if (IsChatEnabled || !IsRevealed)
            return;
        var wasSeenSilent = IsOpponentViewingYouAsRadioSilent;
        Clear();
        Lifted?.Invoke();
        if (wasSeenSilent)
            Observer.RaiseEvent_SystemReceivedMessage(Texts.Of("desc_noLongerRadioSilent"));
    }

    static void OnGameOverResultsProceeded(FinalResultData results)
    {
        if (IsChatEnabled)
            return;
        Clear();
        Lifted?.Invoke();
    }

    static void Clear() => IsOpponentRadioSilent = IsOpponentViewingYouAsRadioSilent = false;
}
