/*
 * Turns a typed gift code into gold and a reward record. Run settles the status, and Wrap is
 * reached only for a valid code, where it notes the blueprints and builds the record for the
 * answer.
 */
using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>Gives what belongs to a code, once for each account. Its universal blueprints wait until the player opens the gift.</summary>
sealed class SubmitGiftCodeScript(ContentFiles content) : Script<SubmitGiftCode, SubmitGiftCode.Answer>
{
    protected override Task<SubmitGiftCode.Answer> Run(Player player, SubmitGiftCode request)
    {
        // With this, " ab1 " and "AB1" are one code, for the lookup as well as for the award name
        // that stops a second use.
        var code = request.Code.Trim().ToUpperInvariant();
        // The first case that fits decides, so a code both expired and used is reported as
        // expired.
        var result = !content.Read<Awards>("awards").GiftCodes.TryGetValue(code, out var gift) ? new SubmitGiftCode.Outcome("codeUnknown")
            : gift.Until < player.Now ? new SubmitGiftCode.Outcome("codeExpired")
            : !player.EarnOnce("code " + code, CurrencyId.Gold, gift.Gold) ? new SubmitGiftCode.Outcome("codeUsed")
            : new SubmitGiftCode.Outcome("codeValid", Wrap(player, code, gift));
        return Task.FromResult(new SubmitGiftCode.Answer(result, player.Balances));
    }

    static Record Wrap(Player player, string code, Awards.GiftCode gift)
    {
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
