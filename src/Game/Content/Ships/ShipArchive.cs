using System.Runtime.CompilerServices;

namespace Quarvel.Corvane;

/// <summary>The models that somebody uses, each built once. May be asked from any thread.</summary>
public sealed class ShipArchive
{
    static readonly int fleets = Enum.GetValues<FleetType>().Length;
    readonly WeakReference<ShipModel?>[] models;
    readonly ConditionalWeakTable<ShipModel, Tuple<Mesh, Mesh>> halves = [];

    ShipArchive() => models = [.. Enumerable.Range(0, Enum.GetValues<UnitType>().Length * fleets).Select(static _ => new WeakReference<ShipModel?>(null))];

    /// <summary>The archive of the current run.</summary>
    public static ShipArchive Current => Host.Current.Assets.GetOrMake(nameof(ShipArchive), static () => new ShipArchive());

    public ShipModel Get(UnitType unit, FleetType fleet)
    {
        var place = models[((int)unit * fleets) + (int)fleet];
        // Who comes while a model is being built waits for it.
        lock (place)
        {
            if (place.TryGetTarget(out var known))
                return known;
            var built = ShipYard.Build(unit, fleet);
            place.SetTarget(built);
            return built;
        }
    }

    /// <summary>The body cut amidships; all ships of a design share both halves.</summary>
    public (Mesh Aft, Mesh Fore) GetHalves(ShipModel ship)
    {
        var (aft, fore) = halves.GetValue(ship, static ship =>
        {
            var cut = MeshCutter.Cut(ship.Body, ship.Extent.Center.Y);
            return Tuple.Create(cut.Aft, cut.Fore);
        });
        return (aft, fore);
    }
}
