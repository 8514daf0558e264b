using Brinewake.Line;

namespace Quarvel.Corvane;

/// <summary>Matches: the way into them, and what the server must hear of them.</summary>
public abstract partial class BAASManager
{
    /// <summary>
    /// Brings a match to the server that waits in <see cref="MatchCalls"/>. What cannot go up now goes up after the next login.
    /// </summary>
    public virtual void ReportMatch(MatchCall call, Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    /// <summary>The same for all that wait.</summary>
    public virtual void ReportMatches() { }

    /// <summary>A place in the server's rooms; none without a server.</summary>
    public virtual RoomSeat? TakeSeat() => null;

    /// <summary>On which the server's notices arrive; none without a server.</summary>
    public virtual IServerLine? Line => null;

    /// <summary>The match has not been, and its ticket comes back.</summary>
    /// <param name="mode">"qm" or "brm".</param>
    public virtual void OpponentDisconnectedBeforeGameStart(string mode, Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    /// <summary>Asks for the tickets of the day, which otherwise come with a login.</summary>
    public virtual void ClaimEventTickets(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void GetBattleRatedMatchHistory(Action<List<Record>> onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    /// <summary>Tells why a rated match could not go on; the answer says what it has cost the player, or how it counts.</summary>
    public virtual void ProcessUnfinishedBattleRatedMatch(
        string reason, Record leaderboardData, Action<MatchAnswer> onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    /// <summary>Tells whether the match in this room is over, which the player has lost with his line or his program.</summary>
    public virtual void AskAboutMatch(string room, Action<AskAboutMatch.Answer> onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void UploadPlayerReplay(SubmitPlayerReplay replay) { }
}
