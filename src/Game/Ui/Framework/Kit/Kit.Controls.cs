using System.Numerics;

namespace Quarvel.Corvane.Interface;

public static partial class Kit
{
    const float KnobSize = 30;

    /// <summary>A setting that is on or off, with its name at the left.</summary>
    public static CheckSliderButton Setting(SceneObject parent, string term, bool isOn = false, Action<bool>? switched = null, string? name = null)
    {
        var row = Row(parent, NameOf(name, term, "Setting"), Look.TouchHeight);
        Entry(row, term).Sized(share: 1);
        return Switch(row, isOn, switched);
    }

    /// <summary>A switch by itself.</summary>
    public static CheckSliderButton Switch(SceneObject parent, bool isOn = false, Action<bool>? switched = null, string name = "Switch")
    {
        var holder = Box(parent, name, 124, Look.TouchHeight);
        var track = Box(holder, "Track");
        track.Element!.Fill(0, 7, 0, 7);
        track.Add(new Plate { Image = Plates.Hollow });
        var knob = Box(track, "Knob");
        var surface = knob.Add(new Plate { Image = Plates.Knob });
        var on = Half("On", 0);
        var off = Half("Off", 0.5f);
        var padlock = Sign(holder, Icon.Lock, 22);
        var button = holder.Add(new CheckSliderButton
        {
            ImageSlider = surface, TextOn = on, TextOff = off, ImageInteractibleLock = padlock, IsOn = isOn,
        });
        button.Clicked += () => switched?.Invoke(button.IsOn);
        return button;

        Label Half(string word, float left)
        {
            var label = Write(track, Look.Caption, Look.Text, $"Windows/{word}", null, TextAlign.Center, word, TextOverflow.Shrink);
            var place = label.Owner.Element!;
            (place.AnchorMin, place.AnchorMax) = (new Vector2(left, 0), new Vector2(left + 0.5f, 1));
            return label;
        }
    }

    /// <summary>A value that is set by hand.</summary>
    public static Slider Slider(
        SceneObject parent, float value, float min = 0, float max = 1, float step = 0, Action<float>? moved = null, string name = "Slider")
    {
        var holder = Box(parent, name, height: Look.TouchHeight);
        var track = Box(holder, "Track");
        track.Element!.Place(new Vector2(0, 0.5f), new Vector2(1, 0.5f), middle, Vector2.Zero, new Vector2(-KnobSize, 10));
        track.Add(new Plate { Image = Plates.Track });
        var bar = Box(track, "Bar");
        bar.Add(new Picture { Tint = Look.Foam });
        bar.Element!.Fill(0, 2, 0, 2);
        var knob = Box(track, "Knob", KnobSize, KnobSize);
        knob.Add(new Picture { Image = Plates.Disc });
        var slider = holder.Add(new Slider { Min = min, Max = max, Step = step, Bar = bar.Element, Knob = knob.Element });
        slider.Value = value;
        slider.Moved += moved;
        return slider;
    }

    /// <summary>A line to type into. Its own frame tells when it has the keyboard.</summary>
    public static TextField TextField(SceneObject parent, string text = "", int limit = 0, string? placeholder = null, string name = "TextField")
    {
        var holder = Hollow(parent, name: name).Sized(height: Look.ButtonHeight);
        var frame = Box(holder, "Frame").Add(new Plate { Image = Plates.CardFrame, Tint = Rgba.Clear });
        var window = Box(holder, "Window");
        window.Element!.Fill(TitleMargin, 4, TitleMargin, 4);
        window.Add(new Mask());
        var selection = Mark("Selection", 0, Look.Steel.WithAlpha(0.6f));
        var caret = Mark("Caret", 2, Look.Action);
        var label = Write(window, Look.Body with { Size = 22 }, Look.Text, null, "", TextAlign.Left, "Typed", TextOverflow.Visible);
        var hint = placeholder is null
            ? null
            : Write(window, Look.Body with { Size = 22 }, Look.Quiet.WithAlpha(0.6f), placeholder, null, TextAlign.Left, "Placeholder", TextOverflow.Ellipsis);
        var field = holder.Add(new TextField
        {
            Label = label, Placeholder = hint, Caret = caret, Selection = selection, Limit = limit,
            KeepsEscape = parent.GetInParents<Window>() is null,
        });
        field.Text = text;
        field.LookChanged += () => frame.Tint = field.HasFocus ? Look.Action : Rgba.Clear;
        return field;

        Picture Mark(string mark, float width, Rgba color)
        {
            var box = Box(window, mark);
            box.Element!.Place(new Vector2(0, 0.5f), new Vector2(0, 0.5f), new Vector2(0, 0.5f), Vector2.Zero, new Vector2(width, 30));
            return box.Add(new Picture { Tint = color, On = false });
        }
    }

    /// <summary>A bar with two fills: what has been reached, and above it what is about to be.</summary>
    public static TwoStepProgressBar Bar(SceneObject parent, float height = 14, string name = "Bar")
    {
        var holder = Box(parent, name, height: height);
        holder.Add(new Plate { Image = Plates.Track });
        var inside = Box(holder, "Inside");
        inside.Element!.Fill(2, 2, 2, 2);
        var (bottom, bottomEnd) = Fill("Bottom", Look.Gold);
        var (upper, upperEnd) = Fill("Upper", Look.Foam);
        return holder.Add(new TwoStepProgressBar
        {
            UpperFill = upper, BottomFill = bottom, ImageEndUpperFill = upperEnd, ImageEndBottomFill = bottomEnd,
        });

        (SlicedFillExtension, Visual) Fill(string fill, Rgba color)
        {
            var part = Box(inside, fill);
            part.Add(new Picture { Tint = color });
            var end = Box(inside, fill + "End", 2);
            var light = end.Add(new Picture { Tint = Rgba.White });
            return (part.Add(new SlicedFillExtension()), light);
        }
    }

    /// <summary>Puts a badge at the upper right corner of a part, which says that something waits there.</summary>
    public static T Badge<T>(SceneObject parent, T badge) where T : BadgeController
    {
        var holder = Box(parent, "Badge");
        holder.Element!.Place(Vector2.One, Vector2.One, middle, new Vector2(-4), new Vector2(BadgeController.Height));
        holder.GetOrAdd<LayoutItem>().IsIgnored = true;
        return holder.Add(badge);
    }

    /// <summary>An amount with its sign, such as gold or tickets.</summary>
    public static Label Counter(SceneObject parent, Icon icon, Rgba color, long amount, string name = "Counter")
    {
        var holder = Hollow(parent, name: name);
        holder.Add(new Row { Padding = new Vector4(12, 0, 14, 0), Spacing = 8, Stretches = false, Align = new Vector2(0.5f) });
        holder.Sized(height: 38);
        Sign(holder, icon, 20).Tint = color;
        var label = Write(holder, Look.Figure with { Size = 20 }, Look.Text, null, "", TextAlign.Left, "Amount", TextOverflow.Visible);
        label.Wraps = false;
        label.Text = QVHelper.GetScoreFormat(amount);
        return label;
    }

    /// <summary>Lets a number run to its new value. One to which it still runs is left out, or it would come last.</summary>
    public static Tween CountTo(Label label, long from, long to, float seconds = 0.5f)
    {
        Tween.Kill(label);
        return Tween.Whole(label, from, to, seconds, value => label.Text = QVHelper.GetScoreFormat(value));
    }

    /// <summary>Turns while something is under way.</summary>
    public static SceneObject Spinner(SceneObject parent, float size = 56, string name = "Spinner")
    {
        var holder = Box(parent, name, height: size);
        var wake = Box(holder, "Wake", size, size);
        wake.Add(new Picture { Image = Plates.Wake(size), Tint = Look.Action });
        wake.RotateBy(new Vector3(0, 0, -360), 1.1f).With(Ease.Linear).Loop(kind: LoopKind.Add);
        return holder;
    }

    /// <summary>A sign that is only looked at.</summary>
    public static Picture Sign(SceneObject parent, Icon icon, Rgba? color = null, float size = Look.IconSize)
    {
        var sign = Sign(parent, icon, size);
        sign.Tint = color ?? Look.Text;
        return sign;
    }

    /// <summary>Any picture, whole and in its own proportions.</summary>
    public static Picture Picture(SceneObject parent, Image? image, float? width = null, float? height = null, string name = "Picture") =>
        Box(parent, name, width, height).Add(new Picture { Image = image, Mode = PictureMode.Fitted });

    /// <summary>A soft light behind what matters most.</summary>
    public static Picture Glow(SceneObject parent, Rgba color, float width, float height)
    {
        var glow = Box(parent, "Glow");
        glow.GetOrAdd<LayoutItem>().IsIgnored = true;
        glow.Element!.Place(middle, middle, middle, Vector2.Zero, new Vector2(width, height));
        glow.SiblingIndex = 0;
        return glow.Add(new Picture { Image = Plates.Glow, Tint = color });
    }

    /// <summary>Words that come when the pointer rests on a part. They may have several lines.</summary>
    public static T Explained<T>(this T part, string term) where T : Component
    {
        part.Owner.GetOrAdd<Tooltip>().Text = Texts.Of(term);
        return part;
    }

    /// <summary>The same with pictures, figures or whatever else is put into the bubble.</summary>
    public static T Explained<T>(this T part, Action<SceneObject> content) where T : Component
    {
        part.Owner.GetOrAdd<Tooltip>().Content = content;
        return part;
    }

    /// <summary>
    /// A bubble with words and whatever else belongs to them, with its lower centre at a place of the canvas but always on the screen.
    /// </summary>
    public static SceneObject Bubble(SceneObject canvas, string text, Vector2 at, Action<SceneObject>? content = null)
    {
        const float widest = 320;
        var bubble = new SceneObject("Bubble", canvas);
        var element = bubble.Add(new Element());
        bubble.Add(new ElementGroup { TakesTouches = false });
        bubble.Add(new Plate { Image = Plates.Knob, Tint = Look.Ink });
        bubble.Add(new Plate { Image = Plates.Card, Reach = Plates.Shadow });
        var column = bubble.Add(new Column { Padding = new Vector4(12, 8, 12, 8), Spacing = 6 });
        if (text.Length > 0)
        {
            var align = content is null ? TextAlign.Center : TextAlign.Left;
            Write(bubble, Look.Note, Look.Text, null, text, align, "Words", TextOverflow.Visible);
        }
        content?.Invoke(bubble);
        var width = Math.Min(widest, column.PreferredWidth);
        element.Place(middle, middle, new Vector2(0.5f, 0), Vector2.Zero, new Vector2(width, column.PreferredHeight(width)));
        MoveBubble(bubble, at);
        return bubble;
    }

    /// <summary>For a bubble that stays with a part, wherever that goes when the window changes.</summary>
    /// <param name="below">The height under which it hangs where there is no room above.</param>
    public static void MoveBubble(SceneObject bubble, Vector2 at, float? below = null)
    {
        var size = bubble.Element!.Size;
        var room = (bubble.Parent!.Element!.Size / 2) - new Vector2(Look.Gap);
        var height = Math.Clamp(at.Y, -room.Y, room.Y - size.Y);
        if (height < at.Y && below is { } top)
            height = top - size.Y;
        bubble.Element.Position = new Vector2(Math.Clamp(at.X, -room.X + (size.X / 2), room.X - (size.X / 2)), height);
    }
}
