namespace Quarvel.Corvane.Interface;

/// <summary>A banner that names who is shooting, while both sides fire their salvos.</summary>
public sealed class WhoIsShootingIndicator : Component
{
    Picture portrait = null!;
    Label description = null!;

    public void Show(Player? player)
    {
        Owner.Active = player is not null;
        if (player is null)
            return;
        portrait.Image = null;
        var isHidden = !player.IsMe && RadioSilenceManager.IsOpponentRadioSilent;
        player.PlayerData.Face.SetAvatar(image =>
            portrait.Image = isHidden && image is not null ? RadioSilenceManager.Pixelate(image) : image);
        description.Text = Texts.Of(
            player.HasSurrendered && player.Ai is not null ? "Windows/{player} surrendered!" : "{player} shoots!",
            ("player", isHidden ? RadioSilenceManager.GetEncryptedNameIfRadioSilent(player.PlayerData.Name ?? "") : player.PlayerData.Name));
    }

    protected override void Created()
    {
        var card = Kit.Tray(Owner, name: "Banner");
        card.Element!.Place(new(0.5f), new(0.5f), new(0.5f), default, new(380, 70));
        portrait = Kit.Picture(card, null);
        portrait.Owner.Element!.Place(new(0, 0.5f), new(0, 0.5f), new(0, 0.5f), new(10, 0), new(52));
        description = Kit.Subtitle(card, text: "");
        description.Owner.Element!.Fill(76, 4, 12, 4);
        Owner.Active = false;
    }
}
