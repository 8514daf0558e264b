using Brinewake.Server.Accounts;
using Brinewake.Server.Content;
using Brinewake.Server.Economy;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Traffic;

namespace Brinewake.Server.Gifts;

/// <summary>Puts the gift of a code aside for the player, once for each account. Wrong codes count as wrong passwords do.</summary>
sealed class SubmitGiftCodeScript(ContentFiles content, IGrainFactory grains, ServerSettings settings) : Script<SubmitGiftCode, SubmitGiftCode.Answer>
{
    protected override async Task<SubmitGiftCode.Answer> Run(Player player, SubmitGiftCode request)
    {
        (IGuesses, int)[] limits =
        [
            (grains.GetGrain<IGuesses>($"codes from {AddressBlock.Of(player.Address)}"), settings.GuessesFromAddress),
            (grains.GetGrain<IGuesses>($"codes for {player.Id}"), settings.GuessesForAccount),
        ];
        if (!await limits.TakeAll())
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.TooManyCalls, "Too many wrong codes. Try again in an hour.");
        var code = Awards.GiftCode.Normalise(request.Code);
        if (!content.Read<Awards>("awards").GiftCodes.TryGetValue(code, out var found))
            return new(new(SubmitGiftCode.Outcome.Unknown));
        await limits.GiveBackAll();
        if (!found.IsValid(player.Now))
            return new(new(SubmitGiftCode.Outcome.Expired));
        // Typed again on another device, it brings the same gift as long as that is closed.
        var gift = player.Record.UnopenedGifts.Find(gift => gift.Id == code);
        if (gift is null)
        {
            if (!player.Record.Awards.Add("code " + code))
                return new(new(SubmitGiftCode.Outcome.Used));
            player.Record.UnopenedGifts.Add(gift = found.Wrap(code));
        }
        return new(new(SubmitGiftCode.Outcome.Valid, gift));
    }
}
