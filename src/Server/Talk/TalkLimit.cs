using Brinewake.Server.Players;
using Brinewake.Server.Traffic;

namespace Brinewake.Server.Talk;

/// <summary>How much each player may say in one place. What is too much arrives a little later, since the games try again.</summary>
sealed class TalkLimit(TimeProvider time)
{
    const int AtOnce = 10;
    const int EachSecond = 1;
    const int MostPlayers = 1000;
    readonly Dictionary<string, Allowance> allowances = [];

    public bool Take(string player)
    {
        if (allowances.Count >= MostPlayers)
            allowances.Clear();
        if (!allowances.TryGetValue(player, out var allowance))
            allowance = new Allowance(AtOnce, EachSecond, time);
        var isTaken = allowance.Take();
        allowances[player] = allowance;
        return isTaken;
    }

    public static Reply Refuse() => Reply.Refused(StatusCodes.Status429TooManyRequests, Reason.TooManyCalls, "Too much said at once.");
}
