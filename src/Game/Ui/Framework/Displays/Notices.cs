using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// Short messages at the upper edge, where no board ever lies, or below what a panel has there. They wait in line and go by themselves; a
/// tap does what they are about.
/// </summary>
public sealed class Notices : Component
{
    /// <summary>The room of the players' plates in a match, which stand above the boards.</summary>
    const float Height = 78;
    const float Edge = 14;

    /// <summary>Above the screen.</summary>
    const float Hidden = Height + Edge;

    /// <summary>On a wide screen a board may reach up to the edge, but never at the right.</summary>
    const float WidthOnWide = 300;
    const float SecondsToRead = 4;
    static Notices? instance;
    static List<Notice>? waiting;
    SceneObject? shown;
    bool isLeaving;
    bool areHeldBack;
    bool isPutForWide;
    float head;

    bool IsWide => Owner.Element!.Width > Owner.Element.Height;
    static float HeadHeight => Panel.CurrentPanel?.HeadHeight ?? 0;

    /// <param name="isOfScene">Whether it is about what shows now, and would only confuse in the next scene.</param>
    public static void Show(string text, Icon icon = Icon.Info, Rgba? color = null, Action? tapped = null, bool isOfScene = false)
    {
        (waiting ??= []).Add(new Notice(text, icon, color ?? Look.Foam, tapped, isOfScene));
        instance.Alive()?.ShowNext();
    }

    public static bool AreHeldBack => instance.Alive() is { areHeldBack: true };

    /// <summary>Lets all messages wait, also the one that has just come, while something has the whole screen for itself.</summary>
    public static void HoldBack(bool hold)
    {
        if (instance.Alive() is not { } notices || notices.areHeldBack == hold)
            return;
        notices.areHeldBack = hold;
        Tween.Kill(notices);
        notices.shown.Alive()?.Destroy();
        notices.shown = null;
        notices.ShowNext();
    }

    /// <summary>Somebody else plays from now on, whom they do not concern.</summary>
    public static void Forget() => waiting = null;

    protected override void Created() => instance = this;

    protected override void Destroyed() => waiting?.RemoveAll(static notice => notice.IsOfScene);

    /// <summary>What the last scene had no time for comes now.</summary>
    protected override void Started() => ShowNext();

    void ShowNext()
    {
        if (areHeldBack || shown.Alive() is not null || waiting is not [var next, ..])
            return;
        isLeaving = false;
        shown = Build(next);
        Come(shown);
        Tween.Timer(this, SecondsToRead, Leave).InRealTime();
    }

    /// <summary>The panel below may only just have come, or have turned its pages.</summary>
    protected override void Frame()
    {
        if (isPutForWide != IsWide && shown.Alive()?.Element is { } place)
            Put(place, place.Position.Y);
        if (!isLeaving && head != HeadHeight && shown.Alive() is { } current)
            Come(current);
    }

    void Come(SceneObject notice)
    {
        head = HeadHeight;
        Tween.Kill(notice);
        var place = notice.Element!;
        place.SlideTo(place.Position with { Y = -Edge - head }, Look.Move).With(Ease.OutCubic).InRealTime();
    }

    void Leave()
    {
        if (isLeaving || shown.Alive() is not { Element: { } place } leaving)
            return;
        isLeaving = true;
        waiting?.RemoveAt(0);
        Tween.Kill(this);
        Tween.Kill(leaving);
        place.SlideTo(place.Position with { Y = Hidden }, Look.Move).With(Ease.InCubic).InRealTime().WhenDone(() =>
        {
            leaving.Destroy();
            ShowNext();
        });
    }

    void Put(Element card, float height)
    {
        isPutForWide = IsWide;
        var width = isPutForWide ? WidthOnWide : -2 * Edge;
        card.Place(new Vector2(isPutForWide ? 1 : 0, 1), Vector2.One, Vector2.One, new Vector2(-Edge, height), new Vector2(width, Height));
    }

    SceneObject Build(Notice notice)
    {
        var card = Kit.Box(Owner, "Notice");
        card.Add(new Plate { Image = Plates.Knob, Tint = Look.Ink, TakesTouches = true }); // nothing shines through
        card.Add(new Plate { Image = Plates.Card, Reach = Plates.Shadow });
        Put(card.Element!, Hidden);
        var sign = Kit.Sign(card, notice.Icon, notice.Color, 28);
        sign.Owner.Element!.Place(new Vector2(0, 0.5f), new Vector2(0, 0.5f), new Vector2(0.5f), new Vector2(30, 0), new Vector2(28));
        var label = Kit.Note(card, text: notice.Text);
        (label.Tint, label.Overflow, label.Style, label.IsBalanced) = (Look.Text, TextOverflow.Shrink, Look.Note with { Size = 17 }, true);
        label.Owner.Element!.Fill(58, 6, 14, 6);
        card.Add(new Button()).Clicked += () =>
        {
            Leave();
            notice.Tapped?.Invoke();
        };
        return card;
    }

    sealed record Notice(string Text, Icon Icon, Rgba Color, Action? Tapped, bool IsOfScene);
}
