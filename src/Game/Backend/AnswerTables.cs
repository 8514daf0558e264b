namespace Quarvel.Corvane;

/// <summary>
/// Where everything goes that the server tells. The areas above fill the tables, since only they know their own values.
/// </summary>
public sealed class AnswerTables
{
    public AnswerTable Login { get; init; } = [];

    /// <summary>What the game asks for right after the login.</summary>
    public AnswerTable GeneralParameters { get; init; } = [];
    public PlayerStanding Standing { get; init; } = new([], [], []);

    /// <summary>What purchases and awards tell beside balances.</summary>
    public AnswerTable Earnings { get; init; } = [];

    /// <summary>What the start or the end of a match tells beside balances and statistics.</summary>
    public AnswerTable Matches { get; init; } = [];

    /// <summary>What takes back what the server has set for one account, so that the next one does not inherit it.</summary>
    public IReadOnlyList<Action> Forgetting { get; init; } = [];

    /// <summary>What an answer tells beside that for which its caller asks. Its kind says which tables read it.</summary>
    internal void TakeOver<TAnswer>(Told<TAnswer> told)
    {
        Standing.Read(told.All);
        if (told.Answer is IReceipt)
            Earnings.Read(told.All);
        if (told.Answer is MatchAnswer)
            Matches.Read(told.All);
    }
}
