using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>A hand that does on a board what the mouse is to do: it presses, moves and lets go.</summary>
sealed class TutorialArrow : Component
{
    const float TapDuration = 0.25f;

    /// <summary>Seconds for the width of a tile.</summary>
    const float MoveFieldDuration = 0.25f;
    const float HoldScale = 1;
    const float ReleasedScale = 1.4f;
    const float Height = 130;

    /// <summary>Lets one see the tile between two clicks.</summary>
    static readonly Vector2 lifted = new(16, -20);
    const float Tilt = 32;
    SceneObject hand = null!;
    Picture touch = null!;
    Vector2 place;

    public required int BoardSize { get; init; }

    public void Hide()
    {
        StopRoutines();
        Tween.Kill(hand);
        Tween.Kill(this);
        Owner.Active = false;
    }

    /// <summary>Shows again and again how a ship is dragged from one tile to another.</summary>
    public void AnimateDragAndDropShip(Vector2 from, Vector2 to) => Show(() => Drag(from, to));

    /// <summary>Shows again and again how a tile, or the ship on it, is clicked.</summary>
    public void AnimateTap(Vector2 at) => Show(() => Tap(at));

    protected override void Created()
    {
        touch = Kit.Picture(Owner, TutorialImages.Touch, 76, 76, "Touch");
        hand = Kit.Picture(Owner, TutorialImages.Hand, Height * TutorialImages.HandWidth, Height, "Hand").Owner;
        hand.Element!.Pivot = TutorialImages.Fingertip;
        hand.Pose.Angles = new Vector3(0, 0, Tilt);
        Owner.Active = false;
    }

    void Show(Func<IEnumerator<Wait>> demonstrate)
    {
        Hide();
        Owner.Active = true;
        Run(Repeat());

        IEnumerator<Wait> Repeat()
        {
            while (true)
                yield return Wait.For(Run(demonstrate()));
        }
    }

    IEnumerator<Wait> Drag(Vector2 from, Vector2 to)
    {
        SetGridPosition(from);
        yield return Press(true);
        yield return Wait.For(
            Tween.Value(this, 0, 1, Vector2.Distance(from, to) * MoveFieldDuration, way => SetGridPosition(TutorialImages.WayAt(from, to, way))));
        yield return Press(false);
    }

    IEnumerator<Wait> Tap(Vector2 at)
    {
        SetGridPosition(at);
        yield return Press(true);
        yield return Press(false);
        yield return Wait.Seconds(1);
    }

    Wait Press(bool holds)
    {
        touch.FadeTo(holds ? 1 : 0, TapDuration);
        hand.Element!.SlideTo(holds ? Vector2.Zero : lifted, TapDuration);
        return Wait.For(hand.ScaleTo(holds ? HoldScale : ReleasedScale, TapDuration));
    }

    /// <summary>Points at the middle of a tile, however large the board shows.</summary>
    void SetGridPosition(Vector2 tile)
    {
        place = new Vector2((tile.X + 0.5f) / BoardSize, 1 - ((tile.Y + 0.5f) / BoardSize));
        Owner.Element!.Place(place, place, new(0.5f), default, default);
    }
}
