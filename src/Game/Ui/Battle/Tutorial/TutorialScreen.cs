/*
 * Guides the player through the tutorial steps with words, a darkened screen and a moving hand. A
 * step change from TutorialManager runs Follow, which lets Show set the words and the marked
 * tiles, at once or after a delay. LateFrame then fits the sheet and the lit places to the board,
 * and lets Demonstrate start or stop the hand. The step on show and the step being demonstrated
 * are kept apart, so the words can stay while the hand and the darkness go.
 */
using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// Shows a newcomer the one thing that he is to do: the rest of the screen steps back, a hand does it, and a few words say it. It lies over
/// the match and lets every touch through.
/// </summary>
sealed class TutorialScreen : Component
{
    const float FadeSeconds = 0.3f;
    const float ImpactSeconds = 0.9f;
    const float Darkness = 0.73f;
    const float MarkWidth = 26;
    SceneObject sheet = null!;
    SceneObject speech = null!;
    SceneObject marks = null!;
    Spotlight dark = null!;
    TutorialArrow hand = null!;
    Picture frame = null!;
    Picture ghost = null!;
    Picture way = null!;
    Label words = null!;
    MatchLayout layout;
    TutorialStep? step;

    /// <summary>The step that the hand shows; none while the player does it himself.</summary>
    TutorialStep? demonstrated;

    public required bool IsLandscape { get; init; }
    public required int BoardSize { get; init; }

    protected override void Created()
    {
        dark = Kit.Box(Owner, "Dark").Add(new Spotlight { Tint = Look.Ink.WithAlpha(0) });
        sheet = Kit.Box(Owner, "Sheet");
        ghost = Kit.Picture(sheet, null, name: "Ghost");
        ghost.Tint = Rgba.White.WithAlpha(0.5f);
        frame = Kit.Picture(sheet, null, name: "Goal");
        way = Kit.Picture(sheet, null, name: "Way");
        hand = Kit.Box(sheet, "Hand").Add(new TutorialArrow { BoardSize = BoardSize });
        speech = Kit.Box(Owner, "Speech");
        speech.Add(new Column { Spacing = Look.Margin, Align = new(0.5f) });
        words = Kit.Display(speech, text: "", name: "Words");
        words.Style = Look.Display with { Size = IsLandscape ? 56 : 44, LineHeight = 1.12f, Spacing = 0.01f };
        words.IsBalanced = true;
        // The ships behind the words would make them hard to read.
        Kit.Glow(speech, Look.Ink, 860, 520);
        marks = Kit.Row(speech, "Steps", 8, spacing: 8);
        marks.Get<Row>()!.Align = new(0.5f);
        for (var i = 0; i < TutorialStep.Count; i++)
            Kit.Picture(marks, null, MarkWidth, 7, "Step");
        // The layout depends on the size, so it is worked out anew with each size reported here,
        // and the speech is moved with it.
        Owner.Add(new FollowSize(IsLandscape ? MatchLayout.LeastWide : MatchLayout.LeastHigh, size =>
        {
            layout = MatchLayout.Of(size, IsLandscape);
            PlaceSpeech();
        }));
        TutorialManager.StepChanged += Follow;
        Follow();
    }

    /// <summary>
    /// The event belongs to the type and outlives this screen; without this it would go on calling
    /// a destroyed component.
    /// </summary>
    protected override void Destroyed() => TutorialManager.StepChanged -= Follow;

    /// <summary>The boards slide, and the window may be resized.</summary>
    protected override void LateFrame()
    {
        // Whoever drags has understood, and wants to see where.
        Demonstrate(BattleUnit.DraggedUnit.Alive() is null && !WindowManager.WindowIsVisible ? step : null);
        // With no board or no active camera the sheet and the lit places stay as they were.
        // Demonstrate has already run by then, so the hand and the darkness still follow the step.
        if (step?.Board is not { ActiveGridCam: { } camera } board)
            return;
        var border = board.RectBorder;
        var (from, to) = (PlaceOf(border.Min), PlaceOf(border.Min + border.Size));
        var place = new Area(from.X, from.Y, to.X - from.X, to.Y - from.Y);
        var corner = Owner.Element!.Area.Min;
        // PutInto gets the place measured from the owner's corner, while the lit places below keep
        // the owner's local coordinates.
        sheet.Element!.PutInto(place with { X = place.X - corner.X, Y = place.Y - corner.Y });
        var cell = place.Width / BoardSize;
        dark.Lit.Clear();
        // Rows run down but the screen's Y runs up, so a lit area's lower edge is found from its
        // Top. With cells of 50 and the board's top at 400, a tile in row 2 reaches from 250 to
        // 300, before a margin of 10 is added.
        foreach (var lit in PlacesOf(step))
            dark.Lit.Add(new Area(place.X + (lit.X * cell), place.Top - (lit.Top * cell), lit.Width * cell, lit.Height * cell).Grown(cell / 5));

        Vector2 PlaceOf(Vector2 onBoard)
        {
            var at = camera.WorldToScreen(board.Pose.ToWorld(new Vector3(onBoard, 0)));
            return Owner.Element!.ToLocal(new Vector2(at.X, at.Y));
        }
    }

    /// <summary>The tiles that count, as areas of the board whose rows run downwards.</summary>
    static IEnumerable<Area> PlacesOf(TutorialStep step)
    {
        if (step.Tile is { GridPosition: var asked })
        {
            // Without a tile before, the asked one stands in for it, and the distance of 0 yields
            // a single area of one tile.
            var before = step.TileBefore ?? asked;
            var areNeighbours = Vector2.Distance(asked, before) <= 1;
            // Tiles side by side share one area: (4, 4) and (3, 4) give one of 2 by 1 at (3, 4).
            // Diagonal ones are about 1.41 apart and are lit singly.
            if (!areNeighbours)
                yield return Around([before]);
            yield return Around(areNeighbours ? [before, asked] : [asked]);
        }
        if (step.Ship is not { } ship)
            yield break;
        var place = Around(
            ship.Connectors.Where(static cell => cell.ConnectedTile is not null).Select(static cell => cell.ConnectedTile!.GridPosition));
        yield return place;
        // The ship's area moves so that its anchor lands on the goal: with the anchor in row 5,
        // the area from row 4 and the goal in row 2, it begins in row 1. The column is the goal's
        // own, which takes the anchor to be in the area's first column. This area must come last,
        // since Show picks it with Last.
        if (step.Goal is { } goal)
            yield return place with { X = goal.X, Y = place.Y + goal.Y - AnchorOf(ship).Y };
    }

    static Area Around(IEnumerable<Vector2> tiles)
    {
        // Needs at least one tile, because Aggregate without a seed throws on an empty sequence.
        var (min, max) = (tiles.Aggregate(Vector2.Min), tiles.Aggregate(Vector2.Max));
        // A tile's position is its corner, so one is added to take in the last tile: (2, 3) and
        // (2, 5) give 1 by 3.
        return new Area(min.X, min.Y, max.X - min.X + 1, max.Y - min.Y + 1);
    }

    /// <summary>
    /// The anchor is the tile under the ship's cell (0, 0). A ship without such a connector, or
    /// with none of its tiles there, counts as standing at (0, 0).
    /// </summary>
    static Vector2 AnchorOf(BattleUnit ship) =>
        Array.Find(ship.Connectors, static cell => cell.Cell == (0, 0))?.ConnectedTile?.GridPosition ?? Vector2.Zero;

    /// <summary>What a shot has done is seen before the next one is asked for.</summary>
    void Follow()
    {
        var next = TutorialManager.Step;
        // Stops the timer of an earlier step, which would otherwise show its outdated step over
        // the new one.
        Tween.Kill(this);
        // A step that asks for a tile first clears the screen and comes after ImpactSeconds;
        // others show at once, and no step at all just clears it.
        Show(next?.Tile is null ? next : null);
        if (next?.Tile is not null)
            Tween.Timer(this, ImpactSeconds, () => Show(next));
    }

    void Show(TutorialStep? next)
    {
        step = next;
        speech.Active = step is not null;
        ghost.On = way.On = step?.Goal is not null;
        frame.On = step is { Goal: not null } or { Tile: not null };
        if (step is null)
            return;
        words.Text = Texts.Of("Windows/" + step.Message)
            .Replace("<b>", ColorPalette.UITagSecondColor, StringComparison.Ordinal).Replace("</b>", ColorPalette.UITagOffColor, StringComparison.Ordinal);
        // A ship with a goal goes before a tile, so a step with both has its goal framed.
        if (step is { Ship: { } ship, Goal: not null })
            MarkGoal(ship, PlacesOf(step).Last());
        else if (step.Tile is { } tile)
            Mark(frame, TutorialImages.Frame(1), Around([tile.GridPosition]));
        for (var i = 0; i < TutorialStep.Count; i++)
            marks.Children[i].Get<Picture>()!.Tint = i + 1 == step.Number ? Look.Action : Look.Line;
        PlaceSpeech();
        Tween.Kill(speech);
        // A killed pulse may stop halfway, so the scale is reset before the next one starts.
        speech.Pose.Scale = Vector3.One;
        speech.ScaleTo(1.05f, 0.25f).With(Ease.InOutSine).Loop(2, LoopKind.BackAndForth);
    }

    /// <summary>The ship stands there already, as a shadow of itself.</summary>
    void MarkGoal(BattleUnit ship, Area place)
    {
        Mark(ghost, Host.Current.Assets.Load<Image>("sprite" + BattleUnit.GetUnitModelName(ship.UnitType, ship.FleetType)), place);
        Mark(frame, TutorialImages.Frame((int)place.Height), place);
        // The step is known to have a goal here, as Show calls this only after checking it.
        way.Image = TutorialImages.Way(BoardSize, AnchorOf(ship), step!.Goal!.Value);
        way.Owner.Element!.Fill();
    }

    /// <summary>Puts a picture over some tiles.</summary>
    void Mark(Picture part, Image? image, Area place)
    {
        part.Image = image;
        // Tiles become shares of the board, so the mark follows the sheet at any size. On a board
        // of 10, tile (3, 4) spans 0.3 to 0.4 across and 0.5 to 0.6 upwards.
        part.Owner.Element!.Place(
            new(place.X / BoardSize, 1 - (place.Top / BoardSize)), new(place.Right / BoardSize, 1 - (place.Y / BoardSize)),
            new(0.5f), default, default);
    }

    void Demonstrate(TutorialStep? next)
    {
        // LateFrame calls this every frame; without the check the fade and the hand would start
        // over each time.
        if (demonstrated == next)
            return;
        demonstrated = next;
        Tween.Kill(dark);
        dark.FadeTo(next?.Board is null ? 0 : Darkness, FadeSeconds);
        // The order of the cases matters: a tile is tapped, a ship with a goal is dragged, and a
        // ship without one is tapped at its anchor.
        if (next?.Tile is { } tile)
            hand.AnimateTap(tile.GridPosition);
        else if (next is { Ship: { } dragged, Goal: { } goal })
            hand.AnimateDragAndDropShip(AnchorOf(dragged), goal);
        else if (next?.Ship is { } turned)
            hand.AnimateTap(AnchorOf(turned));
        else
            hand.Hide();
    }

    static Area AboveStart(Area controls)
    {
        // Cuts the height of the primary button and a gap from the bottom of the area, leaving the
        // words the rest above it.
        const float taken = Look.PrimaryHeight + Look.Gap;
        return controls with { Y = controls.Y + taken, Height = controls.Height - taken };
    }

    /// <summary>The words stand beside the board, or below all that belongs to it.</summary>
    void PlaceSpeech() => speech.Element!.PutInto(step switch
    {
        { IsReady: true } => AboveStart(layout.SetupControls),
        { Tile: null } => layout.SetupControls,
        _ => layout.Lesson,
    });
}
