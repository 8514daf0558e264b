using System.Globalization;
using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>Pays for milestones of experience, each once.</summary>
sealed class AwardMilestonesScript(ContentFiles content) : Script<AwardMilestones, Awarded>
{
    const string Kind = "xp";

    protected override async Task<Awarded> Run(Player player, AwardMilestones request)
    {
        var milestones = content.Read<Awards>("awards").Milestones.GetValueOrDefault(request.Currency) ?? [];
        var experience = await player.ReadExperience(content);
        var (paid, highest) = (0L, 0L);
        foreach (var name in request.ExtraData.Keys)
        {
            if (!name.StartsWith(Kind, StringComparison.Ordinal) ||
                !long.TryParse(name[Kind.Length..], CultureInfo.InvariantCulture, out var at))
                throw new FormatException($"{name} is no milestone.");
            Reached.Demand(at <= experience);
            highest = Math.Max(highest, at);
            var award = FormattableString.Invariant($"{Kind}{at}"); // "xp01200" would be another name for the same
            if (milestones.TryGetValue(at, out var amount) && player.EarnOnce(award, request.Currency, amount))
                paid += amount;
        }
        if (paid > 0)
            DoubleAwardScript.Allow(player, FormattableString.Invariant($"{Kind}{highest}"), request.Currency, paid);
        return new Awarded(paid > 0 ? paid : null, player.Balances);
    }
}
