/*
 * Draws one way to play as a row and reports presses through Begun instead of starting anything
 * itself. Make builds the lasting parts once, and Show then takes the current standing and whether
 * the row is chosen. Show replaces the small side buttons when they differ, lays out the rest
 * around their width and ends in Dress, which picks plate and colours from standing, choice and
 * whether the row is lit.
 */
using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>A way to play as a row of the menu: its sign, its name and how it stands. The chosen one shines.</summary>
sealed class ModeButton : QVButtonBase
{
    /// <summary>
    /// The sign is centred at 54 / 2 = 27 from the left edge, and the texts begin at 54.
    /// </summary>
    const float SignPlace = 54;
    const float SignSize = 28;

    /// <summary>The place of the arrow in the chosen row, and of a small button.</summary>
    const float Side = 54;
    const float AsideWidth = 46;

    /// <summary>For one with a word in place of a sign.</summary>
    const float WordWidth = 66;
    static readonly TextStyle quietName = Look.Subtitle with { Size = 24, LineHeight = 1.1f };
    static readonly TextStyle brightName = Look.Control with { Size = 26 };
    readonly bool isBroad;
    readonly Plate surface;
    readonly Picture sign;
    readonly Picture play;
    readonly Label name;
    readonly Label words;
    readonly Element texts;
    readonly BadgeChatMessage news;
    readonly List<SignButton> asides = [];
    /// <summary>
    /// The summed width of the present asides, which Show keeps free at the right edge.
    /// </summary>
    float asidesWidth;
    /// <summary>
    /// Null until the first Show, so that call is not mistaken for a repetition. Dress counts null
    /// as open.
    /// </summary>
    ModeStanding? standing;
    bool isChosen;

    ModeButton(SceneObject holder, Mode mode, bool isBroad)
    {
        (Mode, this.isBroad) = (mode, isBroad);
        surface = Kit.Box(holder, "Surface").Add(new Plate { Reach = Plates.Shadow, TakesTouches = true });
        sign = Kit.Sign(holder, mode.Sign, size: SignSize);
        sign.Owner.Element!.Place(new(0, 0.5f), new(0, 0.5f), new(0.5f), new(SignPlace / 2, 0), new(SignSize));
        var parts = isBroad ? Kit.Row(holder, "Texts") : Kit.Column(holder, "Texts", 0);
        parts.Get<Column>()?.Align = new(0, 0.5f);
        texts = parts.Element!;
        name = Kit.Subtitle(parts, mode.Name, name: "Name");
        words = Kit.Note(parts, text: "", align: isBroad ? TextAlign.Right : TextAlign.Left, name: "Standing");
        if (isBroad)
            words.Sized(0, share: 1);
        (name.Wraps, name.Overflow) = (false, TextOverflow.Shrink);
        (words.Wraps, words.Overflow, words.Style) = (false, TextOverflow.Shrink, Look.Note with { LineHeight = 1.2f });
        play = Kit.Sign(holder, Icon.Play, size: 26);
        news = Kit.Badge(sign.Owner, new BadgeChatMessage());
        // The standing is read at the press, so the latest Show decides: its own Begin if it has
        // one, otherwise the mode's.
        Clicked += () => Begun?.Invoke(Mode, standing?.Begin ?? Mode.Begin);
    }

    public Mode Mode { get; }

    /// <summary>Raised with what the player wants to do there.</summary>
    public event Action<Mode, Action>? Begun;

    public static ModeButton Make(SceneObject parent, Mode mode, bool isBroad)
    {
        var holder = Kit.Box(parent, mode.Name);
        return holder.Add(new ModeButton(holder, mode, isBroad)).Explained(mode.Note);
    }

    public void Show(ModeStanding now, bool chosen)
    {
        if (now == standing && chosen == isChosen)
            return;
        // Must come before the new standing is stored, since it compares with the old one, and
        // before asidesWidth is read below. Unchanged asides keep their buttons.
        if (now.Aside != standing?.Aside || now.Board != standing?.Board)
            PutAside(now.Board, now.Aside);
        (standing, isChosen) = (now, chosen);
        news.SetCount(now.News);
        (words.Text, words.Owner.Active) = (now.Words, now.Words.Length > 0);
        (name.Style, name.Shadow) = chosen ? (brightName, Rgba.Black.WithAlpha(0.35f)) : (quietName, Look.Ink);
        var right = asidesWidth;
        surface.Owner.Element!.Fill(0, 0, right, 0);
        play.Owner.Element!.Place(new(1, 0.5f), new(1, 0.5f), new(0.5f), new(-right - (Side / 2), 0), new(26));
        // A chosen row leaves room for the arrow: one aside with a sign gives 46 + 54 = 100. A
        // broad row that is not chosen reserves at least two signs, so none, one or two of them
        // all give 92 + 8 = 100 and the words of such rows end at the same place.
        texts.Fill(SignPlace, 2, chosen ? right + Side : isBroad ? MathF.Max(right, 2 * AsideWidth) + 8 : right + 8, 4);
        Dress();
    }

    /// <summary>
    /// Reads standing and isChosen, so Show calls it only after setting both.
    /// </summary>
    protected override void Dress()
    {
        var isOpen = standing is not { IsOpen: false };
        Kind = !isChosen ? null : isOpen ? ButtonKind.Action : ButtonKind.Steel;
        surface.Image = Plates.Button(Kind ?? ButtonKind.Steel);
        // A row neither chosen nor lit has a fully transparent plate, so the steel image picked
        // above shows only under a lit row or a chosen one that is closed.
        surface.Tint = Rgba.White.WithAlpha(isChosen ? 1 : IsLit ? 0.9f : 0);
        play.On = Kind is ButtonKind.Action;
        var isBright = isChosen || IsLit;
        name.Tint = isBright || isOpen ? Look.Text : Look.Quiet;
        sign.Tint = isBright ? Look.Text : isOpen ? Look.Foam : Look.Quiet.WithAlpha(0.6f);
        words.Tint = isChosen ? Look.Text : standing is { Waits: true } ? Look.Gain : Look.Quiet;
    }

    /// <summary>From the edge on.</summary>
    void PutAside(params ReadOnlySpan<ModeAside?> all)
    {
        // The buttons stand on the holder, so clearing the list alone would leave them on the
        // screen.
        asides.ForEach(static old => old.Owner.Destroy());
        asides.Clear();
        asidesWidth = 0;
        foreach (var more in all)
        {
            if (more is null)
                continue;
            var button = SignButton.Make(Owner, more);
            var width = more.Sign is null ? WordWidth : AsideWidth;
            // Each button is shifted left by the widths before it. A board with a sign followed by
            // an aside with a word gives offsets 0 and -46, and a total of 46 + 66 = 112.
            button.Owner.Element!.Place(new(1, 0), Vector2.One, new(1, 0.5f), new(-asidesWidth, 0), new(width, 0));
            asidesWidth += width;
            button.Clicked += () => Begun?.Invoke(Mode, more.Do);
            asides.Add(button);
        }
    }
}
