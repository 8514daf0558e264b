namespace Quarvel.Corvane.Interface;

/// <summary>A sign that can be touched, without a surface of its own: for what few need, beside what many do.</summary>
sealed class SignButton : QVButtonBase
{
    const float SignSize = 24;

    public static SignButton Make(SceneObject parent, ModeAside aside)
    {
        var holder = Kit.Box(parent, aside.Term);
        holder.Add(new Picture { Tint = Rgba.Clear, TakesTouches = true });
        if (aside.Sign is { } sign)
        {
            var button = holder.Add(new SignButton { ImageIcon = Kit.Sign(holder, sign, size: SignSize) }).Explained(aside.Term);
            return aside.Standing.Length == 0 ? button : button.Explained(bubble => Kit.Note(bubble, text: aside.Standing));
        }
        // A word alone would read as a part of the note beside it.
        var frame = Kit.Box(holder, "Frame").Add(new Plate { Image = Plates.CardFrame, Tint = Look.Steel });
        frame.Owner.Element!.Fill(0, 13, 0, 13);
        var title = Kit.Caption(holder, aside.Term, align: TextAlign.Center);
        (title.Wraps, title.Overflow) = (false, TextOverflow.Shrink);
        title.Owner.Element!.Fill(2, 0, 2, 0);
        return holder.Add(new SignButton { ImageIcon = title });
    }

    protected override void Dress() => ImageIcon!.Tint = IsLit ? Look.Text : Look.Quiet;
}
