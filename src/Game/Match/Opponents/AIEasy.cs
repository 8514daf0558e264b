namespace Quarvel.Corvane;

/// <summary>Fires at random and never follows up a hit.</summary>
public class AIEasy : AI
{
    public override void OnShotHit(Tile targetTile)
    {
        if (targetTile.GetOccupyingUnit() is not { } unit || ListHitUnits.Contains(unit))
            return;
        ListHitUnits.Add(unit);
        UnitsHitSinceActivation++;
    }
}
