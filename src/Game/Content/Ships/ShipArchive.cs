using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace Quarvel.Corvane;

/// <summary>The models that somebody uses, each built once. May be asked from any thread.</summary>
public sealed class ShipArchive
{
    readonly ConcurrentDictionary<ShipDesign, WeakReference<ShipModel?>> models = [];
    readonly ConditionalWeakTable<ShipModel, Tuple<Mesh, Mesh>> halves = [];

    ShipArchive() { }

    /// <summary>The archive of the current run.</summary>
    public static ShipArchive Current => Host.Current.Assets.GetOrMake(nameof(ShipArchive), static () => new ShipArchive());

    public ShipModel Get(ShipDesign design)
    {
        var place = models.GetOrAdd(design, static _ => new(null));
        // Who comes while a model is being built waits for it.
        lock (place)
        {
            if (place.TryGetTarget(out var known))
                return known;
            var built = ShipYard.Build(design);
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
