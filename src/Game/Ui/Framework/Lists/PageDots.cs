using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>A mark for each page of a view; that of the page that shows is wide. A tap goes to its page.</summary>
public sealed class PageDots : Component
{
    const float Side = 11;
    const float Wide = 28;
    const float Distance = 22;
    readonly List<Picture> dots = [];

    public required PagedView View { get; init; }

    public float Width => ((View.PageCount - 1) * Distance) + Wide;

    protected override void Started()
    {
        for (var page = 1; page <= View.PageCount; page++)
            dots.Add(Make(page));
        View.Moved += Follow;
        Follow(View.Position);
    }

    protected override void Destroyed() => View.Moved -= Follow;

    Picture Make(int page)
    {
        // The finger gets more room than the eye.
        var target = Kit.Box(Owner, $"Page{page}");
        target.Add(new Button()).Clicked += () => View.Show(page);
        return Kit.Box(target, "Dot", Side, Side).Add(new Picture());
    }

    void Follow(float position)
    {
        var left = -((dots.Count - 1) * Distance / 2);
        for (var i = 0; i < dots.Count; i++)
        {
            var near = Math.Clamp(1 - Math.Abs(position - i - 1), 0, 1);
            dots[i].Tint = Rgba.Lerp(Look.Line, Look.Action, near);
            dots[i].Owner.Element!.Width = Side + ((Wide - Side) * near);
            // The marks behind the wide one make room for it.
            var aside = Math.Clamp(i + 1 - position, -1, 1) * (Wide - Side) / 2;
            dots[i].Owner.Parent!.Element!.Place(
                new(0.5f), new(0.5f), new(0.5f), new Vector2(left + (i * Distance) + aside, 0), new Vector2(Distance, Look.TouchHeight));
        }
    }
}
