using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Tells above a cell what a find holds, and goes by itself. It stays with its cell when the boards move.</summary>
sealed class FindNote : Component
{
    const float Seconds = 2.6f;
    const float FadeSeconds = 0.5f;
    const float Rise = 26;

    /// <summary>How far it lies beside its cell, so that the edge of the window cuts nothing off.</summary>
    Vector2 aside;
    float risen;

    public required Tile Tile { get; init; }

    public static void Show(SceneObject canvas, Tile tile)
    {
        if (tile is not { Loot: { } loot, Grid.ActiveGridCam: not null })
            return;
        var note = Kit.Bubble(canvas, Describe(loot), PlaceAbove(tile, canvas));
        note.Name = "Find";
        note.Add(new FindNote { Tile = tile });
        note.Get<ElementGroup>()!.FadeTo(0, FadeSeconds).After(Seconds - FadeSeconds).WhenDone(note.Destroy);
    }

    protected override void Created()
    {
        aside = Owner.Element!.Position - PlaceAbove(Tile, Owner.Parent!);
        Tween.Value(this, 0, Rise, Seconds, value => risen = value).With(Ease.OutCubic);
    }

    protected override void LateFrame()
    {
        if (Tile.Alive() is { } tile)
            Owner.Element!.Position = PlaceAbove(tile, Owner.Parent!) + aside + new Vector2(0, risen);
    }

    static Vector2 PlaceAbove(Tile tile, SceneObject canvas)
    {
        var edge = tile.Grid.ActiveGridCam!.WorldToScreen(tile.Pose.WorldPosition + new Vector3(0, tile.Grid.TileSize / 2, 0));
        return canvas.Get<Canvas>()!.ToCanvas(new Vector2(edge.X, edge.Y));
    }

    static string Describe(Loot loot) => Texts.Of("Plans found", ("count", loot.Amount)) + "\n" + (loot.IsUniversalBlueprint
        ? Texts.Of("For any ship")
        : $"{Texts.Of("unitTypeName_" + loot.UnitType)} · {Blueprint.GetLocalizedFleetTypeName(loot.FleetType)}");
}
