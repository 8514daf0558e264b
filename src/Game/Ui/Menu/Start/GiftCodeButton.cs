namespace Quarvel.Corvane.Interface;

/// <summary>Takes a code that brings a gift, while the server has such codes.</summary>
public sealed class GiftCodeButton : Component
{
    public static void Make(SceneObject row) => Kit.SquareButton(row, Icon.Gift, UserEventGiftCodes.HandleEnterGiftCode, "GiftCode")
        .Explained("Windows/hl_giftCodeWindow").Owner.Add(new GiftCodeButton());

    protected override void Created() => Follow(UserEventGiftCodes.Availability, isAvailable => Owner.Active = isAvailable);
}
