using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// A window onto a ship that has been sunk, beside it on the board. While the match waits, a camera passes the ship by, each time on
/// another way.
/// </summary>
public sealed class ActionCameraView : Component
{
    const float SlideSeconds = 0.3f;

    /// <summary>The room between the ship and its window, and how far the window comes from, in canvas units.</summary>
    const float Gap = 10;
    const float Way = 24;
    const float Border = 1.5f;

    /// <summary>The part of the board's width that the window takes.</summary>
    const float Share = 0.6f;
    const float Shape = 16f / 9;
    const float LongestShip = 5;
    static readonly Passage[] passages =
    [
        new(Pitch: (56, 66), Yaw: (-66, -30), Distance: (9, 6.6f)),
        new(Pitch: (68, 54), Yaw: (152, 118), Distance: (7, 8.4f)),
        new(Pitch: (46, 66), Yaw: (34, 68), Distance: (9.5f, 6.8f)),
    ];
    readonly SceneObject turn = new("Passage");
    readonly SceneObject tilt = new("Tilt");
    Camera camera = null!;
    Element window = null!;
    Picture picture = null!;
    BattleUnit? shown;
    int next;

    public bool IsShown => camera.On;

    /// <summary>Shows the ship for some seconds. Another one that is sunk meanwhile takes its place.</summary>
    public void Show(BattleUnit ship, float seconds)
    {
        // On a high screen the player may look at the other board.
        if (!Options.GameOptions.EnableActionCamView || ship.Grid.ActiveGridCam is not { } above ||
            above.WorldToViewport(ship.Pose.WorldPosition) is not { X: > 0 and < 1, Y: > 0 and < 1 })
            return;
        Hide();
        camera.On = Owner.Active = true;
        shown = ship;
        PutBeside(ship, above);
        var passage = passages[next];
        next = (next + 1) % passages.Length;
        var closeness = MathF.Max(0.6f, ShipShape.Size(ship.UnitType).Y / LongestShip);
        Tween.Value(this, 0, 1, seconds, way => Look(ship, passage, closeness, way)).With(Ease.InOutSine).WhenDone(Hide);
    }

    /// <summary>Goes along with the ship when the boards get other places.</summary>
    public void FollowBoards()
    {
        if (IsShown)
            Run(Follow());
    }

    public void Hide()
    {
        Tween.Kill(this);
        camera.On = Owner.Active = false;
    }

    protected override void Created()
    {
        window = Kit.Picture(Owner, null, name: "Window").Owner.Element!;
        window.Owner.Get<Picture>()!.Tint = Interface.Look.Foam;
        picture = Kit.Picture(window.Owner, null);
        picture.Owner.Element!.Fill(Border, Border, Border, Border);
        tilt.SetParent(turn);
        camera = new SceneObject("Camera", tilt).Add(new Camera
        {
            FieldOfView = 32, Near = 0.3f, Far = 90, ClearColor = Rgba.Parse("#0A1D31"), Layers = ~(1 << ShotMarks.Layer),
        });
        Hide();
        GameStateManager.OnPlayer1PreparedTurn += Hide;
        GameStateManager.OnPlayer2PreparedTurn += Hide;
    }

    protected override void Destroyed()
    {
        GameStateManager.OnPlayer1PreparedTurn -= Hide;
        GameStateManager.OnPlayer2PreparedTurn -= Hide;
        turn.Alive()?.Destroy();
    }

    /// <summary>Without a graphics card half of the frames are enough for so small a window.</summary>
    protected override void LateFrame()
    {
        if (camera is { On: true, Target: { IsLive: false } target } && Host.Current.Clock.Frame % 2 == 0)
            target.Refresh();
    }

    IEnumerator<Wait> Follow()
    {
        yield return Wait.EndOfFrame;
        if (IsShown && shown.Alive() is { Grid.ActiveGridCam: { } above } ship)
            PutBeside(ship, above);
    }

    void Look(BattleUnit ship, Passage passage, float closeness, float way)
    {
        turn.Pose.Position = Vector3.Transform(new Vector3(ShipShape.Middle(ship.UnitType), 0), ship.Pose.World);
        turn.Pose.Angles = new Vector3(0, 0, (ship.Quarters * 90) + float.Lerp(passage.Yaw.From, passage.Yaw.To, way));
        tilt.Pose.Angles = new Vector3(-float.Lerp(passage.Pitch.From, passage.Pitch.To, way), 0, 0);
        camera.Pose.Position = new Vector3(0, 0, -float.Lerp(passage.Distance.From, passage.Distance.To, way) * closeness);
    }

    void PutBeside(BattleUnit ship, Camera above)
    {
        var element = Owner.Element!;
        var (board, wreck) = (AreaOf(ship.Grid.Tiles), AreaOf(ship.Connectors.Select(static cell => cell.ConnectedTile).OfType<Tile>()));
        var width = board.Width * Share;
        var (place, away) = Beside(wreck.Grown(Gap), board, new Area(0, 0, element.Width, element.Height), new Vector2(width, width / Shape));
        window.PutInto(place);
        var scale = element.Canvas!.Scale * element.Owner.Pose.World.M11;
        var (pixelWidth, pixelHeight) = ((int)(place.Width * scale), (int)(place.Height * scale));
        if (camera.Target is not { } target || target.PixelWidth != pixelWidth || target.PixelHeight != pixelHeight)
            picture.Image = camera.Target = new CameraImage(pixelWidth, pixelHeight)
            {
                IsLive = !Host.Current.World.SparesTriangles, Density = 2,
            };
        var at = window.Position;
        window.Position = at - (away * Way);
        window.SlideTo(at, SlideSeconds).With(Ease.OutCubic);
        var group = Owner.GetOrAdd<ElementGroup>();
        group.Opacity = 0;
        group.FadeTo(1, SlideSeconds);

        Area AreaOf(IEnumerable<Tile> tiles)
        {
            var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
            var half = new Vector3(ship.Grid.TileSize / 2, ship.Grid.TileSize / 2, 0);
            foreach (var tile in tiles)
            {
                min = Vector2.Min(min, Local(tile.Pose.WorldPosition - half));
                max = Vector2.Max(max, Local(tile.Pose.WorldPosition + half));
            }
            return new Area(min.X, min.Y, max.X - min.X, max.Y - min.Y);
        }

        Vector2 Local(Vector3 place)
        {
            var at = above.WorldToScreen(place);
            return element.ToLocal(new Vector2(at.X, at.Y)) - element.Area.Min;
        }
    }

    /// <summary>The place beside a ship that leaves most of the window on its board, and the direction from ship to window.</summary>
    internal static (Area Place, Vector2 Away) Beside(Area ship, Area board, Area room, Vector2 size)
    {
        var (best, direction, most) = (default(Area), default(Vector2), -1f);
        foreach (var away in (Vector2[])[new(0, 1), new(0, -1), new(1, 0), new(-1, 0)])
        {
            var middle = ship.Center + (away * (ship.Size + size) / 2);
            // Along the ship it may move, to stay on the board; across it only as far as the screen reaches.
            var along = new Vector2(MathF.Abs(away.Y), MathF.Abs(away.X));
            var within = Vector2.Clamp(middle, board.Min + (size / 2), Vector2.Max(board.Min + (size / 2), board.Min + board.Size - (size / 2)));
            middle = (within * along) + (middle * (Vector2.One - along));
            var place = new Area(middle.X - (size.X / 2), middle.Y - (size.Y / 2), size.X, size.Y);
            var (onBoard, onScreen) = (place.Intersect(board), place.Intersect(room));
            var worth = (onBoard.Width * onBoard.Height) + (onScreen.Size == size ? size.X * size.Y : 0);
            if (worth > most)
                (best, direction, most) = (place, away, worth);
        }
        return (best, direction);
    }

    /// <summary>How a camera passes a ship: degrees away from straight above, degrees around the ship, and the distance.</summary>
    readonly record struct Passage((float From, float To) Pitch, (float From, float To) Yaw, (float From, float To) Distance);
}
