using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>What a shot leaves on a tile. A tile has one marker at most.</summary>
public abstract class GridMarker : Component
{
    const float Depth = 0;

    public Vector2 GridPosition { get; private set; }

    /// <summary>Whether the marker counts as a shot.</summary>
    public bool IsStatisticsRelated { get; private set; } = true;

    /// <summary>Plays the marker's appearance.</summary>
    public virtual void DoSetAnimation() { }

    /// <summary>Shows the marker as it looks after its appearance.</summary>
    public virtual void SetFinalAnimationState() { }

    /// <summary>Does nothing where there is a marker already.</summary>
    public static void SetHitMarker(Tile targetTile, HitMarkerData? hitMarkerData, bool animate)
    {
        if (targetTile.GridMarker.Alive() is null)
            Place(new GMHit(hitMarkerData ?? HitMarkerData.CreateDefaultData()), targetTile, animate, true);
    }

    public static void SetMissMarker(Tile targetTile, bool animate, bool statisticsRelated) =>
        Place(new GMMiss(), targetTile, animate, statisticsRelated);

    public static GMTarget SetTargetMarker(Tile targetTile, bool animate, bool statisticsRelated) =>
        Place(new GMTarget(), targetTile, animate, statisticsRelated);

    public static void SetLootMarker(Tile targetTile, bool animate) => Place(new GMLoot(), targetTile, animate, true);

    /// <summary>Takes the marker away, if it is still the tile's.</summary>
    public void RemoveFromPosition(Tile tile)
    {
        if (!ReferenceEquals(tile.GridMarker, this))
            return;
        tile.GridMarker = null;
        Owner.Destroy();
    }

    /// <summary>Puts a marker's look here; without the program's content there is none.</summary>
    protected SceneObject? Show(string template) =>
        Host.Current.Assets.Has<ObjectTemplate>(template) ? Host.Current.Assets.Load<ObjectTemplate>(template)!.Make(Owner) : null;

    protected static void Appear(SceneObject look)
    {
        look.Pose.Scale = new Vector3(0.2f);
        look.ScaleTo(1, 0.35f).With(Ease.OutBack);
    }

    static T Place<T>(T marker, Tile tile, bool animate, bool statisticsRelated) where T : GridMarker
    {
        var at = tile.Pose.Position;
        // Upright also on a board that lies turned.
        var holder = new SceneObject(typeof(T).Name, tile.Grid.GetGridMarkerParent())
        {
            Pose = { Position = new Vector3(at.X, at.Y, Depth), Angles = -tile.Grid.StartLocalRotation },
        };
        marker.GridPosition = tile.GridPosition;
        marker.IsStatisticsRelated = statisticsRelated;
        tile.GridMarker = marker;
        holder.Add(marker);
        if (animate)
            marker.DoSetAnimation();
        else
            marker.SetFinalAnimationState();
        return marker;
    }
}
