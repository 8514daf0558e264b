/*
 * Turns a fleet's style into finished models of its three gun ships. Each public method sets the
 * hull's lines, lays the hull on a new Slipway and lets Arm place the turrets at both ends. Arm
 * hands back the stretch of deck still free: X is its after end and Y its forward end, both
 * measured along the ship towards the bow. For the two larger ships House fills that stretch,
 * while Destroyer sets out its own smaller pieces in it. Launch comes last and gives the model, so
 * every piece must be on the Slipway before it.
 */
using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>
/// Battleships, cruisers and destroyers: turrets before and behind the bridge, funnels between. What room the guns leave,
/// the bridge and the funnels fill, so that each layout gives its own outline.
/// </summary>
public static class GunShipPlan
{
    public static ShipModel Battleship(FleetType fleet, NationalStyle style)
    {
        var lines = new HullLines
        {
            Stern = -2.42f, Bow = 2.42f, Beam = 0.78f * style.Breadth, Freeboard = 0.17f, Sheer = 0.08f,
            Transom = style.Transom, BowFullness = style.Fullness, BowRun = 0.46f, SternRun = 0.17f,
        };
        var ship = new Slipway(style);
        // The lambda carries the lines along, because DeckAt needs them to turn a place into a
        // part of the ship's length.
        ship.Body.Hull(lines, style, (at, plank) => style.DeckAt(at, plank, lines), stations: 19, planks: 6);
        ship.Wash(lines);
        // With two turrets at each end the room runs from about -0.988 to 0.548; with three before
        // the bridge and none aft, from -2.024 to 0.041.
        var room = Arm(ship, lines, style.BattleshipGuns, 0.39f, bowGap: 1.10f, sternGap: 0.66f);
        House(ship, lines, room, style.BattleshipGuns, unit: 0.42f, levels: 3);
        ship.Flag(0, lines.Bow - 0.52f, lines.Deck(lines.Bow - 0.52f), 0.24f, 0.22f);
        return ship.Launch(UnitType.Battleship, fleet);
    }

    public static ShipModel Cruiser(FleetType fleet, NationalStyle style)
    {
        // The hull is not centred on zero: it runs from -1.42 to 2.42, so its middle lies at 0.5.
        var lines = new HullLines
        {
            Stern = -1.42f, Bow = 2.42f, Beam = 0.62f * style.Breadth, Freeboard = 0.15f, Sheer = 0.08f,
            Transom = style.Transom, BowFullness = style.Fullness * 0.9f, BowRun = 0.46f, SternRun = 0.15f,
        };
        var ship = new Slipway(style);
        ship.Body.Hull(lines, style, (at, plank) => style.DeckAt(at, plank, lines), stations: 17, planks: 5);
        ship.Wash(lines);
        var room = Arm(ship, lines, style.CruiserGuns, 0.29f, bowGap: 0.84f, sternGap: 0.66f);
        House(ship, lines, room, style.CruiserGuns, unit: 0.31f, levels: 2);
        // Only the Russian cruiser carries these, a little abaft the middle of the bridge, which
        // House puts at room.Y - 0.155.
        if (fleet == FleetType.Russian)
            ship.Rockets(lines.Beam * 0.37f, room.Y - 0.22f, lines.Deck(room.Y), pairs: 3);
        ship.Aircraft(0, lines.Stern + 0.24f, lines.Deck(lines.Stern) + 0.02f, 0.34f, 30, floats: true);
        ship.Flag(0, lines.Bow - 0.46f, lines.Deck(lines.Bow - 0.46f), 0.19f, 0.18f);
        return ship.Launch(UnitType.Cruiser, fleet);
    }

    public static ShipModel Destroyer(FleetType fleet, NationalStyle style)
    {
        // Stern width and bow fullness have lower limits here: a style's fullness of 1.5 comes to
        // 1.275 and is raised to 1.5, while 2.1 comes to 1.785 and stands.
        var lines = new HullLines
        {
            Stern = -1.42f, Bow = 1.42f, Beam = 0.47f * style.Breadth, Freeboard = 0.11f, Sheer = 0.09f,
            Transom = Math.Max(0.5f, style.Transom), BowFullness = Math.Max(1.5f, style.Fullness * 0.85f), BowRun = 0.5f, SternRun = 0.1f,
        };
        var ship = new Slipway(style);
        ship.Body.Hull(lines, style, (at, plank) => style.DeckAt(at, plank, lines), stations: 15, planks: 4);
        ship.Wash(lines);
        var room = Arm(ship, lines, style.DestroyerGuns, 0.2f, bowGap: 0.62f, sternGap: 0.36f);
        var bridge = room.Y - 0.14f;
        ship.Bridge(0, bridge, lines.Deck(bridge), 0.25f, 0.24f, 2);
        var funnels = Math.Max(1, style.Funnels);
        var next = bridge - 0.3f;
        // Funnels go aft from the bridge until their number is reached or the next would stand
        // within 0.1 of the room's after end.
        for (var i = 0; i < funnels && next > room.X + 0.1f; i++, next -= 0.26f)
            ship.Funnel(0, next, lines.Deck(next), 0.062f, 0.2f);
        // The loop has already moved next past the last funnel, so the tubes take the place where
        // another funnel would have stood. With one gun fore, two aft and one funnel, that funnel
        // is at 0.224, next is -0.036 and the tubes go to -0.076.
        if (next - 0.06f > room.X)
            ship.TorpedoTubes(0, next - 0.04f, lines.Deck(next), 3, 52);
        // The sign mirrors everything in the loop to both sides; the boats hang 0.04 behind the
        // first funnel's place.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Depth charges wait on rails at the stern.
            for (var i = 0; i < 3; i++)
                ship.Body.Drum(
                    side * 0.1f, lines.Stern + 0.06f + (i * 0.062f), 0.027f, lines.Deck(lines.Stern), lines.Deck(lines.Stern) + 0.05f,
                    style.Dark, style.Steel, sides: 6);
            ship.Boat(side * 0.15f, bridge - 0.34f, lines.Deck(bridge), 0.15f);
        }
        ship.Flag(0, lines.Bow - 0.37f, lines.Deck(lines.Bow - 0.37f), 0.15f, 0.14f);
        return ship.Launch(UnitType.Destroyer, fleet);
    }

    /// <summary>Places the turrets and gives the room between them, from its after to its forward end.</summary>
    static Vector2 Arm(Slipway ship, HullLines lines, GunLayout guns, float size, float bowGap, float sternGap)
    {
        var step = size * 1.30f;
        var fore = lines.Bow - bowGap;
        // Turrets are counted from the bow inwards. The second is raised above the first, and a
        // third faces aft like those at the stern.
        for (var i = 0; i < guns.Fore; i++)
            ship.Turret(0, fore - (i * step), lines.Deck(fore - (i * step)), size, guns.Barrels, i == 2 ? 180 : 0, raised: i == 1 ? size * 0.42f : 0);
        var aft = lines.Stern + sternGap;
        for (var i = 0; i < guns.Aft; i++)
            ship.Turret(0, aft + (i * step), lines.Deck(aft + (i * step)), size, guns.Barrels, 180, raised: i == 1 ? size * 0.42f : 0);
        // The innermost turret keeps 0.68 of its size clear, measured from its middle. Without
        // turrets at an end there is nothing to clear, and the room begins at a fixed distance
        // from the stern or the bow.
        return new Vector2(guns.Aft == 0 ? lines.Stern + (sternGap * 0.6f) : aft + ((guns.Aft - 1) * step) + (size * 0.68f),
            guns.Fore == 0 ? fore : fore - ((guns.Fore - 1) * step) - (size * 0.68f));
    }

    /// <summary>Fills the room between the guns from the bridge aft, as far as it reaches, and spreads what is left between the pieces.</summary>
    static void House(Slipway ship, HullLines lines, Vector2 room, GunLayout guns, float unit, int levels)
    {
        var pieces = new List<(DeckPiece Piece, float Length)> { (DeckPiece.Bridge, unit) };
        var left = room.Y - room.X - unit;
        // A piece that is too long is left out without ending the search, so a shorter one asked
        // for later may still fit. The order of the calls is both the order of preference and the
        // order on deck from the bridge aft.
        void Add(DeckPiece piece, float length)
        {
            if (length > left)
                return;
            pieces.Add((piece, length));
            left -= length;
        }
        for (var i = 0; i < Math.Max(ship.Style.Funnels, guns.Middle); i++)
        {
            // The turret's length is taken off before the funnel is tried, so that the funnel
            // gives way to the gun and not the other way round. The turret itself joins the list
            // afterwards and stands behind that funnel.
            if (i < guns.Middle)
                left -= unit * 1.3f;
            if (i < ship.Style.Funnels)
                Add(DeckPiece.Funnel, unit * 0.74f);
            if (i < guns.Middle)
                pieces.Add((DeckPiece.Turret, unit * 1.3f));
        }
        Add(DeckPiece.Control, unit * 0.62f);
        Add(DeckPiece.Catapult, unit * 1.1f);

        // The bridge is in the list from the start, so the count is never zero. A negative rest
        // counts as no gap. A room of 1.536 with unit 0.42 takes bridge, funnel, control and
        // catapult, leaves 0.082 and gives gaps of 0.021.
        var gap = Math.Max(0, left) / pieces.Count;
        var width = lines.Beam * 0.56f;
        var at = room.Y;
        for (var i = 0; i < pieces.Count; i++)
        {
            var (piece, length) = pieces[i];
            var middle = at - (length / 2);
            var deck = lines.Deck(middle);
            // Pieces on a deck house stand on this floor; turrets and catapults stand on the deck
            // itself.
            var floor = deck + (unit * 0.2f);
            if (piece is DeckPiece.Bridge or DeckPiece.Funnel or DeckPiece.Control)
            {
                // The house reaches over the gap when another house follows, so that the two
                // touch. The count is checked first because the last piece has no successor.
                var joined = i + 1 < pieces.Count && pieces[i + 1].Piece is DeckPiece.Funnel or DeckPiece.Control ? gap : 0;
                ship.DeckHouse(at, length + joined, deck, floor, width * (piece == DeckPiece.Control ? 0.8f : 1));
            }
            switch (piece)
            {
                case DeckPiece.Bridge:
                    ship.Bridge(0, middle, floor, width * 0.84f, length * 0.94f, levels);
                    break;
                case DeckPiece.Funnel:
                    ship.Funnel(0, middle, floor, unit * 0.25f, unit * 0.7f);
                    ship.Boat(-width * 0.40f, middle, floor, unit * 0.46f);
                    ship.Boat(width * 0.40f, middle, floor, unit * 0.46f);
                    break;
                case DeckPiece.Turret:
                    ship.Turret(0, middle, deck, unit * 0.84f, guns.Barrels, 180);
                    break;
                case DeckPiece.Control:
                    ship.Body.Drum(0, middle, width * 0.24f, floor, floor + (unit * 0.34f), ship.Style.Steel, ship.Style.Roof);
                    ship.Body.Bar(new Vector3(0, middle, floor), new Vector3(0, middle - 0.04f, floor + (unit * 1.1f)), 0.012f, ship.Style.Dark);
                    break;
                // Only the catapult is left for this case; a new kind of piece would also be drawn
                // as one until it gets its own.
                default:
                    ship.Catapult(0, middle, deck, unit);
                    break;
            }
            if (piece is not (DeckPiece.Turret or DeckPiece.Catapult))
            {
                ship.LightGun(-lines.Beam * 0.39f, middle, deck, -1, unit * 0.2f);
                ship.LightGun(lines.Beam * 0.39f, middle, deck, 1, unit * 0.2f);
            }
            // Here at is the forward end of a piece, so the next one begins a length and a gap
            // further aft.
            at -= length + gap;
        }
    }

    enum DeckPiece
    {
        Bridge,
        Funnel,
        Turret,
        Control,
        Catapult,
    }
}
