namespace Quarvel.Corvane;

/// <summary>
/// A knockout tournament of four or eight. The device knows at most one, <see cref="Current"/>: as a draft, as an invitation that the player
/// has accepted, and from the moment the server has made it, as the server last told it.
/// </summary>
public sealed class EliminationMatchData : BracketRecord
{
    const string Key = "EliminationMatchData";
    const string PreviousKey = "PreviousPWFEliminationMatchId";
    const string ParticipantsKey = "listParticipants";
    static EliminationMatchData? current;

    public EliminationMatchData() => GameRules.Difficulty = Difficulty.None;

    /// <summary>Takes one that was stored here, and one that the server tells.</summary>
    public EliminationMatchData(Record dict) : this()
    {
        if (dict.ContainsKey("matchState"))
            FromMatchRead(dict);
        else
            FromDictionary(dict);
    }

    /// <summary>Tells what a player is doing now; the chat knows it.</summary>
    public static Func<string?, UserOnlineStatus> FindOnlineStatus { get; set; } = static _ => UserOnlineStatus.Offline;

    /// <summary>Setting it stores nothing.</summary>
    public static EliminationMatchData? Current
    {
        get => current ??= Load();
        set => current = value;
    }

    public static bool IsAvailable => Current is not null;

    /// <summary>The one that the player has left last, or from which he was sent away: news of it do not concern him.</summary>
    public static string? PreviousMatchId
    {
        get => PlayerPrefsWrapper.HasKey(PreviousKey) ? PlayerPrefsWrapper.GetString(PreviousKey) : null;
        set => PlayerPrefsWrapper.SetString(PreviousKey, value ?? "");
    }

    public GameRules GameRules { get; set; } = new();
    public override Record? Rules
    {
        get => GameRules.ToReadableDictionary();
        set => GameRules = new GameRules(value ?? []);
    }

    /// <summary>Each once, the host first.</summary>
    public List<HumanPlayerData>? Participants { get; private set; } = [];

    /// <summary>Who has been invited and has not answered. Like the next list, only this device knows it.</summary>
    public List<string> InvitedPlayersIds { get; } = [];

    /// <summary>Who has accepted.</summary>
    public List<string> ReadyPlayersIds { get; } = [];
    public bool IsCompleted { get; private set; }

    /// <summary>Whose tournament it is, while its participants are not known.</summary>
    public string? OverrideOwnerId { get; set; }

    public HumanPlayerData? HostPlayerData => Participants?.FirstOrDefault();
    public bool IsHost => HostPlayerData is { IsThisAccountsPlayer: true };
    public string? MatchOwnerId => HostPlayerData is { } host ? host.Id : OverrideOwnerId;
    public bool IsPrivateMatch => !IsPublicMatch;

    /// <summary>Counts those who take part: whoever has been removed may still say yes.</summary>
    public bool AllPlayersAreReady => ReadyCount >= MaxParticipants - 1;
    public bool AreReadyPlayersMissing => !AllPlayersAreReady;
    public bool AreInvitationsOpen => !AllPlayersAreReady && InvitedPlayersIds.Count < MaxParticipants - 1;
    public bool HasKickableParticipants => GetKickableParticipants().Count > 0;
    public bool CanAbandonMatch => GetCurrentlyActiveMatchGameStateData() is { } game && !game.HasMissingParticipant();
    int ReadyCount => GetOtherParticipantsIds().Count(ReadyPlayersIds.Contains);

    public static void SaveCurrent()
    {
        if (current is not null)
            StoredDocument.Write(Key, current.ToDictionary());
    }

    public static void DeleteCurrent()
    {
        current = null;
        PlayerPrefsWrapper.DeleteKey(Key);
        PlayerPrefsWrapper.Save();
    }

    /// <summary>The next player of this device knows nothing of it.</summary>
    public static void ForgetPlayer()
    {
        DeleteCurrent();
        PlayerPrefsWrapper.DeleteKey(PreviousKey);
    }

    /// <summary>What an invitation says: the rules, and how many may take part.</summary>
    public EliminationMatchData GetShortenedCopy() => new() { GameRules = GameRules, MaxParticipants = MaxParticipants, Participants = null };

    public void AddParticipant(HumanPlayerData player)
    {
        if (!HasParticipant(player.Id))
            (Participants ??= []).Add(player);
    }

    public void RemoveParticipant(HumanPlayerData player)
    {
        if (GetParticipant(player.Id) is not { Id: { } id } participant)
            return;
        Participants!.Remove(participant);
        InvitedPlayersIds.Remove(id);
        ReadyPlayersIds.Remove(id);
    }

    public HumanPlayerData? GetParticipant(string? playerId) => Participants?.Find(player => player.Id == playerId);
    public bool HasParticipant(string? playerId) => GetParticipant(playerId) is not null;
    public bool IsPlayerInvited(HumanPlayerData player) => InvitedPlayersIds.Contains(player.Id ?? "");
    public bool IsPlayerReady(HumanPlayerData player) => ReadyPlayersIds.Contains(player.Id ?? "");
    public List<string> GetAllParticipantsIds() => [.. (Participants ?? []).Select(static player => player.Id ?? "")];
    public List<HumanPlayerData> GetOtherParticipants() => (Participants ?? []).FindAll(static player => !player.IsThisAccountsPlayer);
    public List<string> GetOtherParticipantsIds() => GetOtherParticipants().ConvertAll(static player => player.Id ?? "");

    /// <summary>The others whose opponent is waiting for them.</summary>
    public List<HumanPlayerData> GetKickableParticipants() => GetOtherParticipants().FindAll(player =>
        GetCurrentlyActiveRoundAndGameForPlayer(player.Id).Data is { } game && !game.HasMissingParticipant());

    /// <summary>Whether this player has said yes to a tournament that this host still prepares.</summary>
    public bool IsPreparedBy(string? host) => string.IsNullOrEmpty(MatchId) && !IsHost && HostPlayerData is { Id: { } id } && id == host;

    /// <summary>Whether an invitation is to the same rules and size.</summary>
    public bool IsAsInvited(string? invitation) => Json.TryReadRecord(invitation, out var told)
        && Json.Write(GetShortenedCopy().ToDictionary()) == Json.Write(new EliminationMatchData(told).GetShortenedCopy().ToDictionary());

    /// <summary>What the guests have said yes to has changed: they are asked once more.</summary>
    public void ForgetAnswers()
    {
        InvitedPlayersIds.Clear();
        ReadyPlayersIds.Clear();
    }

    /// <summary>By which the others find what has changed.</summary>
    public Record GetUpdatedStateData() => new() { ["matchId"] = MatchId, ["ownerId"] = MatchOwnerId };

    public string GetChatChannelId() => ChannelName.OfTournament(MatchId ?? "");

    public MatchGameStateData? GetCurrentlyActiveMatchGameStateData() => GetCurrentlyActiveRoundAndGame().Data;
    public EliminationMatchRoundAndGame GetCurrentlyActiveRoundAndGame() => GetCurrentlyActiveRoundAndGameForPlayer(Profile.UniqueId);
    public Record? GetCurrentlyActiveRoundAndGameAsDictionary() => GetCurrentlyActiveRoundAndGame().ToDictionary();

    /// <summary>Whether the player has a game to play, now or when his opponent is known.</summary>
    public bool IsStillIn => AllRounds.Any(static round => round.Values.Any(
        static game => game.ContainsPlayer(Profile.UniqueId) && game.WinnerId is null));

    /// <summary>Whether somebody has won it, or nobody will.</summary>
    public bool IsOver => IsCompleted || GetFinalMatchGameStateData() is { IsFinalGame: true };

    /// <summary>Whether the player can go without giving up. The host of a private one stays to its end, since the others may need him.</summary>
    public bool CanLeave => IsOver || (Round1 is not null && !IsStillIn && !(IsHost && IsPrivateMatch));
    public bool IsActiveInMatch() => GetCurrentlyActiveMatchGameStateData() is not null;

    /// <summary>Draws who meets whom first. Whoever is too many meets nobody.</summary>
    public void CreateInitialMatchGameData()
    {
        if (GetAllParticipantsIds() is { } ids && ids.Count >= MaxParticipants)
            DrawFirstRound(ids, static count => Host.Current.Chance.Range(0, count));
        else
            Host.Current.Log.Error("Not enough participants to create match game data");
    }

    /// <summary>As the server takes it, which knows the participants itself.</summary>
    public Record ToDictionary(bool withParticipants)
    {
        var record = ToDictionary();
        if (!withParticipants)
            record.Remove(ParticipantsKey);
        return record;
    }

    protected override void VisitParticipants(StoredFields fields) => Participants = fields.RareValue(
        ParticipantsKey, Participants, ReadParticipants, static players => players.ConvertAll<object?>(static player => player.ToDictionary()));

    /// <summary>Of a saved one that was an invitation only the host knows the rest. A damaged one, or one of no known size, is none.</summary>
    static EliminationMatchData? Load()
    {
        if (!PlayerPrefsWrapper.HasKey(Key))
            return null;
        var stored = StoredDocument.Read(Key, static text => new EliminationMatchData(Json.AsRecord(text)), static () => null!);
        if (stored is { HasKnownSize: true } && (stored.IsHost || !string.IsNullOrEmpty(stored.MatchId)))
            return stored;
        DeleteCurrent();
        return null;
    }

    void FromMatchRead(Record dict)
    {
        var match = new RecordReader(dict);
        MatchId = match.Text("matchId", MatchId);
        FromDictionary(match.Record("matchState") ?? []);
        Version = match.Int("version", 0);
        IsCompleted = match.Part("status").Text("status") == "COMPLETE";
        if (match.Has("players"))
            Participants = ReadParticipants(match.List("players"));
    }

    static List<HumanPlayerData> ReadParticipants(object? players) => Json.AsList(players).ConvertAll(static player =>
    {
        var participant = ReadParticipant(Json.AsRecord(player));
        participant.OnlineStatus = FindOnlineStatus(participant.Id);
        return participant;
    });

    /// <summary>One of whom something is not readable has his place in the bracket all the same.</summary>
    static HumanPlayerData ReadParticipant(Record player)
    {
        try
        {
            return new HumanPlayerData(player);
        }
        catch (Exception exception) when (Json.IsDamage(exception))
        {
            return new HumanPlayerData { Id = player.GetValueOrDefault("id") as string, Name = player.GetValueOrDefault("n") as string };
        }
    }
}
