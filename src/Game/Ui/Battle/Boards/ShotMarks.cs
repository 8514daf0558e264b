using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Frames the newest shot at a board until the next one comes, so that nobody has to search for it.</summary>
sealed class ShotMarks : Component
{
    const float AboveSigns = -1.2f;
    readonly List<SceneObject> marks = [];

    /// <summary>The shots of one salvo stay together.</summary>
    public void Add(Tile tile)
    {
        var mark = new SceneObject("Newest shot", Owner) { Pose = { Position = tile.Pose.Position with { Z = AboveSigns } } };
        mark.Add(new Sprite { Image = MarkerImages.Corners, Size = new Vector2(1), Tint = Rgba.White, Queue = 3110 });
        mark.Pose.Scale = new Vector3(1.6f);
        mark.ScaleTo(1, 0.3f).With(Ease.OutCubic);
        marks.Add(mark);
    }

    public void Clear()
    {
        marks.ForEach(static mark => mark.Destroy());
        marks.Clear();
    }
}
