/*
 * Builds a fixed-height card for one side of the match: a title row with the name and the count of
 * ships still afloat, above a row that FleetDamageController fills.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>What is left of a fleet after a match, kind by kind.</summary>
static class FleetCard
{
    const float Height = 122;

    public static SceneObject Make(SceneObject parent, Player player, string name)
    {
        var card = Kit.Tray(parent, name: "Fleet").Sized(0, Height);
        card.Get<LayoutItem>()!.FlexibleWidth = 1;
        var title = Kit.Row(card, "Title");
        title.Element!.Place(new(0, 1), new(1, 1), new(0.5f, 1), new(0, -8), new(-28, 24));
        Kit.Caption(title, text: name).Sized(0, share: 1);
        var afloat = Texts.Of("{count} of {all} afloat", ("count", player.RemainingShips), ("all", player.TotalShips));
        Kit.Note(title, text: afloat, align: TextAlign.Right, name: "Afloat").Sized(140);
        var ships = Kit.Box(card, "Ships");
        // The title covers 8 to 32 below the top edge, so starting at 36 leaves a gap of 4.
        ships.Element!.Fill(14, 8, 14, 36);
        ships.Add(new Row { Spacing = 6 });
        // Takes player.Opponent, whereas the count above reads player itself.
        ships.Add(new FleetDamageController { Composition = GameSetup.Instance.FleetSetupType }).SetDamageModels(player.Opponent);
        return card;
    }
}
