/*
 * Hands out places in the divisions of one week, whose number is the grain's key, by filling one
 * division per tier up to fifty players before it opens the next.
 */
using System.Globalization;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Boards;

sealed class DivisionsGrain(IDbContextFactory<ServerDatabase> databases, Commits commits, TimeProvider time)
    : Owner<DivisionsRecord>(Kind, databases, commits, time), IDivisions
{
    public const string Kind = "divisions";
    const int Size = 50;

    public async Task<int> Join(int rating)
    {
        var tiers = RatedTier.All(isSeason: false);
        var tier = tiers.FirstOrDefault(tier => tier.MinRating <= rating, tiers[^1]).Rank;
        // Tiers share one count, so no two divisions of a week get the same number.
        if (!Record.Tiers.TryGetValue(tier, out var filling) || filling.Players >= Size)
            filling = new(++Record.Count, 0);
        Record.Tiers[tier] = filling with { Players = filling.Players + 1 };
        await Store();
        return DivisionNumber.Of(int.Parse(Id, CultureInfo.InvariantCulture), filling.Number);
    }
}
