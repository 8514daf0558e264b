using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Frames the newest shots at a board until the next ones come, so that nobody has to search for them.</summary>
sealed class ShotMarks : Component
{
    const float AboveSigns = -1.2f;

    /// <summary>What only belongs to the view from above.</summary>
    public const int Layer = 7;
    readonly Dictionary<Tile, SceneObject> marks = [];

    public void Show(List<Tile> shots)
    {
        foreach (var (tile, mark) in marks.Where(mark => !shots.Contains(mark.Key)).ToList())
        {
            mark.Destroy();
            marks.Remove(tile);
        }
        foreach (var tile in shots)
        {
            if (!marks.ContainsKey(tile))
                marks[tile] = Make(tile);
        }
    }

    SceneObject Make(Tile tile)
    {
        var mark = new SceneObject("Newest shot", Owner) { Pose = { Position = tile.Pose.Position with { Z = AboveSigns } } };
        mark.Add(new Sprite { Image = MarkerImages.Corners, Size = new Vector2(1), Tint = Rgba.White, Queue = 3110 });
        mark.SetLayerInTree(Layer);
        mark.Pose.Scale = new Vector3(1.6f);
        mark.ScaleTo(1, 0.3f).With(Ease.OutCubic);
        return mark;
    }
}
