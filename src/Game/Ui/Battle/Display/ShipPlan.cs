using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>A kind of ship from above, the bow to the right, on the cells that it covers: its side would hide the arms of some.</summary>
public sealed class ShipPlan : Visual
{
    const float Gap = 0.06f;

    /// <summary>Quarters of a turn that bring the bow from above to the right.</summary>
    const int BowRight = 3;
    static readonly Rgba water = Look.Steel.WithAlpha(0.45f);
    static readonly Rgba sunk = Look.Alarm.WithAlpha(0.9f);
    Image ship = null!;

    public required UnitType UnitType { get; init; }

    /// <summary>For how many cells the element has room, so that all kinds of a list show at one scale.</summary>
    public required Vector2 Room { get; init; }
    public bool IsSunk { get; set; }

    /// <summary>Length and width in cells.</summary>
    public static Vector2 SizeOf(UnitType type) => new(ShipShape.Size(type).Y, ShipShape.Size(type).X);

    /// <summary>Ahead of the first turn, since it takes a moment to be drawn.</summary>
    protected override void Created() => ship = Host.Current.Assets.Load<Image>("sprite" + BattleUnit.GetUnitModelName(UnitType, FleetType.Neutral))!;

    protected override void Paint(Painter painter, Area area)
    {
        var cell = Math.Min(area.Width / Room.X, area.Height / Room.Y);
        var size = SizeOf(UnitType) * cell;
        var corner = new Vector2(area.Center.X - (size.X / 2), area.Center.Y + (size.Y / 2));
        var (left, up, _, _) = ShipShape.Reach(UnitType, BowRight);
        foreach (var part in ShipShape.CellsOf(UnitType))
        {
            var (x, y) = ShipShape.Turned(part, BowRight);
            var place = new Area(corner.X + ((x - left) * cell), corner.Y - ((y - up + 1) * cell), cell, cell).Grown(-Gap * cell);
            painter.Fill(place, water);
            if (!IsSunk)
                continue;
            var reach = new Vector2(cell * 0.28f);
            painter.Line(place.Center - reach, place.Center + reach, cell * 0.12f, sunk);
            reach.Y = -reach.Y;
            painter.Line(place.Center - reach, place.Center + reach, cell * 0.12f, sunk);
        }
        if (!IsSunk)
            PaintShip(painter, area.Center, size);
    }

    void PaintShip(Painter painter, Vector2 center, Vector2 size)
    {
        var before = painter.Transform;
        painter.Transform = Matrix3x2.CreateRotation(-MathF.PI / 2, center) * before;
        painter.Picture(ship, new Area(center.X - (size.Y / 2), center.Y - (size.X / 2), size.Y, size.X), Tint);
        painter.Transform = before;
    }
}
