using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// Shows the mouse which cell it would fire at, and which ones are spent. It is a mark of its own: a reticle on the board means that
/// somebody aims.
/// </summary>
sealed class AimMark : Component
{
    const float AboveSigns = -1.25f;
    Sprite sign = null!;
    Sprite light = null!;
    Vector2? firedAt;

    /// <summary>The board at which the person before the screen may fire.</summary>
    public Grid? Board { get; set; }

    protected override void Created()
    {
        light = Owner.Add(new Sprite { Size = new Vector2(0.96f), Tint = Rgba.White.WithAlpha(0.16f), Queue = 3120 });
        sign = new SceneObject("Sign", Owner).Add(new Sprite { Size = new Vector2(0.9f), Queue = 3130 });
        Show(null);
    }

    protected override void Frame()
    {
        var touches = Host.Current.Touches;
        // A finger leaves no pointer behind, and the mouse shall see what its shot has done.
        if (touches.Touches.Count > 0)
            firedAt = touches.Pointer;
        else if (touches.Pointer != firedAt)
            firedAt = null;
        Show(firedAt is null ? TileUnder(touches.Pointer) : null);
    }

    Tile? TileUnder(Vector2 pointer) =>
        Board.Alive()?.TileUnder(pointer) is { } tile && TutorialManager.IsGridTileValid(tile)
            && !WindowManager.WindowIsVisible && Canvas.ElementAt(pointer) is null ? tile : null;

    void Show(Tile? tile)
    {
        sign.On = light.On = tile is not null;
        if (tile is null)
            return;
        if (!ReferenceEquals(Owner.Parent, tile.Grid.Owner))
            Owner.SetParent(tile.Grid.Owner);
        Pose.Position = tile.Pose.Position with { Z = AboveSigns };
        var isOpen = tile.IsPlain();
        light.On = isOpen;
        (sign.Image, sign.Tint) = isOpen ? (MarkerImages.Aim, Rgba.White) : (MarkerImages.Spent, Look.Quiet);
    }
}
