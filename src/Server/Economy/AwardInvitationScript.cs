using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>Pays once for each way to play that the player was invited to try, when he has finished such a match.</summary>
sealed class AwardInvitationScript(ContentFiles content) : Script<AwardInvitation, Awarded>
{
    static readonly Dictionary<string, string[]> proofs = new()
    {
        ["TryBattleRatedMatch"] = ["FinishBattleRatedMatch"],
        ["TryQuickMatch"] = ["ChampionshipFinishQuickmatch"],
        ["TryPlayWithFriends"] = ["FinishPlayWithFriends", "elimination/FinishPlayWithFriendsEliminationMatch"],
    };

    protected override async Task<Awarded> Run(Player player, AwardInvitation request)
    {
        if (!proofs.TryGetValue(request.Invitation, out var matches))
            throw new FormatException("There is no such invitation.");
        Reached.Demand(await player.HasBooked(null, matches));
        var reward = new RecordReader(content.Read<Record>("constants")).Part("CallToAction").Part(request.Invitation);
        var isPaid = reward.Text("currency") is { } currency && player.EarnOnce(request.Invitation, currency, reward.Long("amount", 0));
        return new Awarded(isPaid ? reward.Long("amount", 0) : null, player.Balances);
    }
}
