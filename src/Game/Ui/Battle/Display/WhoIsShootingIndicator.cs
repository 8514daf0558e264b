namespace Quarvel.Corvane.Interface;

/// <summary>A banner that names who is shooting, while both sides fire their salvos.</summary>
public sealed class WhoIsShootingIndicator : Component
{
    const float Widest = 380;

    /// <summary>Below this the name takes all of it: the plates at both sides show the portraits.</summary>
    const float LeastForPortrait = 280;
    Element card = null!;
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

    /// <summary>Between the players' plates, however little they leave.</summary>
    public void PutInto(Area room)
    {
        Owner.Element!.PutInto(room);
        card.Place(new(0.5f), new(0.5f), new(0.5f), default, new(MathF.Min(Widest, room.Width), 70));
        var hasPortrait = room.Width >= LeastForPortrait;
        portrait.Owner.Active = hasPortrait;
        description.Owner.Element!.Fill(hasPortrait ? 76 : 8, 4, hasPortrait ? 12 : 8, 4);
        description.Align = hasPortrait ? TextAlign.Left : TextAlign.Center;
    }

    protected override void Created()
    {
        card = Kit.Tray(Owner, name: "Banner").Element!;
        portrait = Kit.Picture(card.Owner, null);
        portrait.Owner.Element!.Place(new(0, 0.5f), new(0, 0.5f), new(0, 0.5f), new(10, 0), new(52));
        description = Kit.Subtitle(card.Owner, text: "");
        description.Overflow = TextOverflow.Shrink;
        Owner.Active = false;
    }
}
