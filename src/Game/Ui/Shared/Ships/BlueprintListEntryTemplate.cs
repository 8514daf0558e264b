namespace Quarvel.Corvane.Interface;

/// <summary>A ship that explains how ships are built. She is as far as the text needs her, whatever the player has.</summary>
public sealed class BlueprintListEntryTemplate : Component
{
    const float Width = 136;
    Picture picture = null!;

    public required UnitType UnitType { get; init; }
    public required FleetType FleetType { get; init; }

    /// <summary>How much of her is done, in hundredths.</summary>
    public required int Completion { get; init; }

    public static void Make(SceneObject parent, UnitType unitType, FleetType fleetType, int completion) =>
        Kit.Box(parent, $"At{completion}", Width, Width / 2)
        .Add(new BlueprintListEntryTemplate { UnitType = unitType, FleetType = fleetType, Completion = completion });

    protected override void Created() => picture = Kit.Box(Owner, "Ship").Add(new Picture { Mode = PictureMode.Fitted });

    protected override void Enabled()
    {
        var ship = new Blueprint(UnitType, FleetType);
        ship.CurrentAmount = (int)Math.Ceiling(ship.MaxAmount * Completion / 100f);
        picture.Image = ship.Draw((int)(Width * (Owner.Element!.Canvas?.Scale ?? 1)));
    }

    protected override void Disabled() => picture.Image = null;
}
