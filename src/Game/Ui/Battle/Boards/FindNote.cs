using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Tells above the cell what a find holds, and goes by itself.</summary>
static class FindNote
{
    const float Seconds = 2.6f;
    const float FadeSeconds = 0.5f;
    const float Rise = 26;

    public static void Show(SceneObject canvas, Tile tile)
    {
        if (tile is not { Loot: { } loot, Grid.ActiveGridCam: { } camera })
            return;
        var edge = camera.WorldToScreen(tile.Pose.WorldPosition + new Vector3(0, tile.Grid.TileSize / 2, 0));
        var note = Kit.Bubble(canvas, Describe(loot), canvas.Get<Canvas>()!.ToCanvas(new Vector2(edge.X, edge.Y)));
        note.Name = "Find";
        var element = note.Element!;
        element.SlideTo(element.Position + new Vector2(0, Rise), Seconds).With(Ease.OutCubic);
        note.Get<ElementGroup>()!.FadeTo(0, FadeSeconds).After(Seconds - FadeSeconds).WhenDone(note.Destroy);
    }

    static string Describe(Loot loot) => Texts.Of("Plans found", ("count", loot.Amount)) + "\n" + (loot.IsUniversalBlueprint
        ? Texts.Of("For any ship")
        : $"{Texts.Of("unitTypeName_" + loot.UnitType)} · {Blueprint.GetLocalizedFleetTypeName(loot.FleetType)}");
}
