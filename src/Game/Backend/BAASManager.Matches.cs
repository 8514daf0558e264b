namespace Quarvel.Corvane;

/// <summary>Matches, and the documents in which the server keeps the profile.</summary>
public abstract partial class BAASManager
{
    /// <summary>Asks for what the server sets for all players, and for what has been decided since the last start.</summary>
    public virtual void GetGeneralParameters(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    /// <summary>Reads one of the documents that the player has on the server.</summary>
    public virtual void LoadSingletonEntity(string entityType, Action<Record> onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    /// <summary>Each sends whatever has changed since the server last heard of it; what cannot go up now goes up later.</summary>
    public virtual void UploadBlacklist() { }
    public virtual void UploadPublicData() { }
    public virtual void UploadPrivateData() { }
    public virtual void UploadOpponentsMatchHistoryData() { }
    public virtual void UploadPaintJobInventoryData() { }

    /// <summary>The player has changed his saved placements.</summary>
    public static void OnFleetSetupPanelDataChanged() => Existing?.UploadPrivateData();

    /// <summary>The player owns or shows something else than before.</summary>
    public static void SynchronizeDecorations() => Existing?.UploadPrivateData();

    // Waits for the career.
    public virtual void OnGameStartedInternal() { }
    public virtual void StartQuickmatchGame() { }
    public virtual void StartBattleRatedGame() { }
    public virtual void CheckAndAwardBattleRatedGameTickets() { }
    public virtual void GetBattleRatedMatchHistory(Action<List<Record>> onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void OpponentDisconnectedBeforeGameStart(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void UploadFinishedGame(Record game, Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void UploadSurrenderedGame(Record game, Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void UploadPlayerReplay(Record replay) { }
    public virtual void ResetUploadFinishedGameLock() { }
    public virtual void SubmitOfflineScores(Record scores, Action<bool> onResult) => onResult(false);
    public virtual void ProcessUnfinishedBattleRatedMatch(AbortReason reason, Action<bool> onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);
    public virtual void PostScoreToLeaderboardOnBehalfOfPlayer(
        string leaderboardId, long score, string playerId, Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
}
