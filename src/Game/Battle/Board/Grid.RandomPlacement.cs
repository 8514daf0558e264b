/*
 * Finds a random layout for the active ships and moves them only once a whole fleet fits. Search
 * fills a scratch map ship by ship, with TryPlace drawing spots and IsFree testing them against
 * the map. A ship that finds no spot ends that attempt, and the next begins with an empty map. The
 * resulting places share their index with the ships array.
 */
using System.Numerics;

namespace Quarvel.Corvane;

public sealed partial class Grid
{
    const int TriesForShip = 1000;
    const int TriesForFleet = 50;

    /// <summary>
    /// Places the ships at random so that all rules are kept. The search runs on a plain map of the board; the ships move once it has
    /// succeeded.
    /// </summary>
    public void PlaceFleetRandom()
    {
        var units = ActiveUnits.ToArray();
        if (Search(units) is not { } places)
        {
            Host.Current.Log.Error($"No random placement was found on {Owner.Name}; the ships stay where they are.");
            return;
        }
        // The search has already tested bounds and spacing, so the bounds correction is off;
        // quarters 0 to 3 become 0 to 270 degrees.
        for (var i = 0; i < units.Length; i++)
            PlaceUnit(units[i], new Vector2(places[i].X, places[i].Y), places[i].Quarters * 90, keepInBounds: false);
        CheckFleetSetup();
        LastValidFleetSetup = GetFleetSetup();
        On_FleetSetupSelected?.Invoke(LastValidFleetSetup);
    }

    (int X, int Y, int Quarters)[]? Search(BattleUnit[] units)
    {
        var places = new (int X, int Y, int Quarters)[units.Length];
        var taken = new bool[GridSize * GridSize];
        for (var attempt = 0; attempt < TriesForFleet; attempt++)
        {
            // Cells taken by a failed attempt would otherwise block this one.
            Array.Clear(taken);
            var placed = 0;
            // The count is tested first, so the index stays in range once the last ship stands.
            while (placed < units.Length && TryPlace(units[placed].UnitType, taken, out places[placed]))
                placed++;
            if (placed == units.Length)
                return places;
            Tracker.Instance.OnGridHackExecuted();
        }
        return null;
    }

    bool TryPlace(UnitType type, bool[] taken, out (int X, int Y, int Quarters) place)
    {
        var chance = Host.Current.Chance;
        for (var attempt = 0; attempt < TriesForShip; attempt++)
        {
            var quarters = chance.Range(0, 4);
            var reach = ShipShape.Reach(type, quarters);
            // The clamp keeps the turned ship on the board: on 10 columns, a reach of -1 to 2
            // limits x to 1 through 7.
            var x = Math.Clamp(chance.Range(0, GridSize), -reach.Left, GridSize - 1 - reach.Right);
            var y = Math.Clamp(chance.Range(0, GridSize), -reach.Up, GridSize - 1 - reach.Down);
            place = (x, y, quarters);
            if (!IsFree(type, place, taken))
                continue;
            foreach (var cell in ShipShape.CellsOf(type))
            {
                var (cellX, cellY) = ShipShape.Turned(cell, quarters);
                taken[x + cellX + ((y + cellY) * GridSize)] = true;
            }
            return true;
        }
        place = default;
        return false;
    }

    bool IsFree(UnitType type, (int X, int Y, int Quarters) place, bool[] taken)
    {
        var margin = RSExtensionKeepDistance.IsEnabled ? 1 : 0;
        foreach (var cell in ShipShape.CellsOf(type))
        {
            var (cellX, cellY) = ShipShape.Turned(cell, place.Quarters);
            var (column, row) = (place.X + cellX, place.Y + cellY);
            // With a margin of 1, a cell in row 0 checks rows 0 and 1; with 0, only its own cell.
            for (var y = Math.Max(0, row - margin); y <= Math.Min(GridSize - 1, row + margin); y++)
            {
                for (var x = Math.Max(0, column - margin); x <= Math.Min(GridSize - 1, column + margin); x++)
                {
                    if (taken[x + (y * GridSize)])
                        return false;
                }
            }
        }
        return true;
    }
}
