/*
 * Redeems a gift code: the text is normalised, looked up among the awards, then checked for expiry
 * and earlier use. Only a valid code pays gold and brings a reward record, but refusals, too, are
 * answered with a status and the balances.
 */
using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>Gives what belongs to a code, once for each account. Its universal blueprints wait until the player opens the gift.</summary>
sealed class SubmitGiftCode(ContentFiles content) : NamedScript<SubmitGiftCode.Request, SubmitGiftCode.Answer>("SubmitGiftCode")
{
    public sealed record Request(string Code);
    public sealed record Result(string Status, Record? Reward = null);
    public sealed record Answer(Result Result, Dictionary<string, Balance> CurrencyMap);

    protected override Task<Answer> Run(Player player, Request request)
    {
        var code = request.Code.Trim().ToUpperInvariant();
        // EarnOnce stands last because it marks the code as used and pays the gold in one step; an
        // expired code must not get that far.
        var result = !content.Read<Awards>("awards").GiftCodes.TryGetValue(code, out var gift) ? new Result("codeUnknown")
            : gift.Until < player.Now ? new Result("codeExpired")
            : !player.EarnOnce("code " + code, CurrencyId.Gold, gift.Gold) ? new Result("codeUsed")
            : new Result("codeValid", Wrap(player, code, gift));
        return Task.FromResult(new Answer(result, player.Balances));
    }

    static Record Wrap(Player player, string code, Awards.GiftCode gift)
    {
        // Only noted under the code here; the balance of blueprints stays as it was.
        if (gift.UniBlueprints > 0)
            player.Record.Gifts[code] = gift.UniBlueprints;
        return Json.AsRecord(Json.Read(Forms.Write(new
        {
            id = code, headline = gift.Headline, description = gift.Description,
            uniBlueprints = Some(gift.UniBlueprints), gold = Some(gift.Gold), gift.Emblem,
        })));
    }

    static long? Some(long amount) => amount > 0 ? amount : null;
}
