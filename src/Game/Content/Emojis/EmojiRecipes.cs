/*
 * Maps the name of each emoji to the recipe that EmojiPainter.Paint takes apart. The text is split
 * once, on first use, into a table; the words of a recipe then lead on to a face in
 * EmojiColors.Faces, to drawings in EmojiParts.All and to movements in EmojiMoves. These links are
 * plain names that are followed only at painting time, so renaming a part, face or movement means
 * changing it here too.
 */
namespace Quarvel.Corvane;

/// <summary>
/// What each emoji is put together from: its face's colour, then its parts in the order of painting, eyes before brows and mouth.
/// A sign has no face. "~" tells how a part moves, or with the colour how all does.
/// </summary>
static class EmojiRecipes
{
    /// <summary>
    /// Cuts only at ": ", so names may hold blanks, as "Emoji angry 01" does. Unlike in EmojiParts
    /// no continued lines are joined, so a recipe must fit on one line, and the source again needs
    /// bare "\n" line ends. A name given twice throws when the table is built.
    /// </summary>
    public static IReadOnlyDictionary<string, string> All { get; } = Lines.Split('\n').Select(static line => line.Split(": "))
        .ToDictionary(static line => line[0], static line => line[1]);

    /// <summary>
    /// In "Emoji angel" the whole nods because "~nod" stands with the colour, and the halo floats
    /// on top of that, as both matrices are applied. Order decides what covers what, except that
    /// steps marked "_" go behind the face wherever their part stands, like the tufts of "Emoji
    /// clown". A face colour counts only as the first word; further on it would be looked up as a
    /// part and throw. Words are parted by one blank, and a movement must be one that EmojiMoves.At
    /// knows.
    /// </summary>
    const string Lines = """
        People_000: gold dots smile
        People_001: gold joy grin laughter
        People_003: gold winking grin
        People_004: gold loving smile
        People_005: gold wide small blush
        People_006: gold shades tongue
        People_011: gold shut lifted smile blush
        People_012: gold aside doubting smirk
        People_013: gold sleepy flat
        People_014: gold dots worried frown
        People_015: gold shut worried wail drop
        People_016: red dots cross frown
        People_018: gold crossed gasp
        People_020: ice wide worried grit sweat
        People_022: gold shut lifted gasp
        People_023: gold aside doubting flat puzzled
        People_033: gold dots smile cap
        People_038: gold dots smirk kerchief patch
        People_043: gold joy grin round-cap
        People_049: gold small goggles
        People_056: thumb
        People_057: thumb-down
        People_172: open-hand
        Nature_038: wave
        Nature_084: fin
        Objects_072: anchor
        Objects_138: bomb
        Objects_175: target
        Objects_179: cup
        Objects_181: lifebuoy
        Objects_206: white-flag
        Symbols_064: big-heart
        Symbols_065: broken-heart
        Symbols_085: burst
        Emoji angel: gold~nod shut smile blush halo~float
        Emoji beg: gold~tilt pleading worried small
        Emoji angry 01: red~shake dots cross frown steam~beat
        Emoji boom head: gold wide~beat round blast~beat
        Emoji clown: pale~tilt tufts dots lifted grin nose~beat
        Emoji cold: ice~shake wide worried grit icicles
        Emoji cowboy: gold~nod dots smirk ten-gallon~nod
        Emoji crazy: gold~tilt uneven~spin tongue
        Emoji cry 02: gold~shake shut worried wail streams
        Emoji dead: grey crossed flat~beat
        Emoji devil smile: violet~tilt dots cross smile horns
        Emoji disgust 01: olive~shake squint bleh
        Emoji exhaling: gold shut worried round breath~beat
        Emoji eyes spiral: gold dizzy~spin wavy
        Emoji happy 01: gold~hop joy grin
        Emoji happy 02: gold~tilt squint grin laughter~beat
        Emoji happy 04: gold~tilt joy gasp notes~float
        Emoji happy 07: gold joy smile blush rays~beat
        Emoji hearts 01: gold loving~beat grin
        Emoji hearts 02: gold joy smile blush hearts~beat
        Emoji kiss 01: gold winking pout heart~beat
        Emoji nausea: green shut worried wavy cheeks~beat
        Emoji nerdy face: gold~nod dots buck glasses
        Emoji party: gold~hop joy grin paper-hat confetti~shake
        Emoji pocker face 01: gold dots~blink stern flat
        Emoji roll eyes: gold rolled~spin flat
        Emoji sad 02: gold dots~blink worried frown drop~drip
        Emoji sad 09: grey dots~blink worried frown rain~float
        Emoji sceptic: gold~tilt dots doubting skew
        Emoji scream: ice wide lifted gasp~beat palms~shake
        Emoji sick 02: gold sleepy worried face-mask~beat
        Emoji silence: gold dots~blink finger~nod
        Emoji sleep 02: gold~nod shut small snore~float
        Emoji smile 03: gold~nod dots~blink smile blush
        Emoji smile 05: gold~roll squint smile blush
        Emoji smile tongue 01: gold~hop squint tongue
        Emoji smile tongue 03: gold~tilt winking tongue
        Emoji stars: gold starry~beat grin
        Emoji sunglasses: gold smile shades~nod
        Emoji surprise 03: gold wide~beat lifted round
        Emoji surprise 07: gold~hop wide lifted gasp startled~shake
        Emoji teeth 01: gold dots~blink teeth
        Emoji think: gold dots~blink doubting skew chin-hand~nod
        Emoji tired 01: gold~nod squint worried wail
        Emoji tricky 01: gold aside~shake cross smirk
        Emoji vomit: green squint spew~nod
        Emoji wink: gold~tilt winking doubting smile
        Emoji with monocle: gold dots lifted flat monocle~nod
        Emoji zip: gold wide~blink zip
        """;
}
