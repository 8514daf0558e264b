namespace Quarvel.Corvane;

/// <summary>The models that have been built, each once. May be asked from any thread.</summary>
public sealed class ShipArchive
{
    readonly Lazy<ShipModel>[] models;
    readonly Dictionary<ShipModel, (Mesh Aft, Mesh Fore)> halves = new(ReferenceEqualityComparer.Instance);

    ShipArchive()
    {
        var fleets = Enum.GetValues<FleetType>().Length;
        models = [.. Enum.GetValues<UnitType>().SelectMany(unit => Enumerable.Range(0, fleets).Select(fleet => new Lazy<ShipModel>(() => ShipYard.Build(unit, (FleetType)fleet))))];
    }

    /// <summary>The archive of the current run.</summary>
    public static ShipArchive Current => Host.Current.Assets.GetOrMake(nameof(ShipArchive), static () => new ShipArchive());

    public ShipModel Get(UnitType unit, FleetType fleet) => models[((int)unit * (models.Length / Enum.GetValues<UnitType>().Length)) + (int)fleet].Value;

    /// <summary>The body cut amidships; all ships of a design share both halves. Main thread only.</summary>
    public (Mesh Aft, Mesh Fore) GetHalves(ShipModel ship)
    {
        if (!halves.TryGetValue(ship, out var found))
            halves[ship] = found = MeshCutter.Cut(ship.Body, ship.Extent.Center.Y);
        return found;
    }
}
