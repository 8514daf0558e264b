/*
 * Keeps the drawings of which emojis are made as text, and splits that text once into a table from
 * part name to steps. EmojiRecipes names the parts, and EmojiPainter.StepsOf looks each one up
 * here, cuts it at "; " and reads every piece as a colour, perhaps a line width, and a shape.
 * Nothing is checked when the table is built beyond the layout of its lines: a wrong colour or
 * number shows up only when an emoji that uses the part is painted.
 */
namespace Quarvel.Corvane;

/// <summary>
/// What faces and signs are put together from: a name, then steps divided by ";", on as many lines as they need. A step is a colour and a
/// path, on a field where the face is a disc of 44 around 50 50. "ink.6" draws a line 6 wide, "o x y rx ry" is an oval and "* x y r" a
/// star. "=" in front of a step repeats it in the other half of the face, "_" puts it behind the face.
/// </summary>
static class EmojiParts
{
    /// <summary>
    /// First joins continued lines, then cuts the text into one line per part, then each line at ":
    /// " into name and steps. Joining turns ";" and the line break into the "; " at which StepsOf
    /// cuts, so a continued line needs exactly two more blanks than a name, and the source needs
    /// bare "\n" line ends. A repeated name throws on first use of the class. Lines may stand below
    /// because it is a constant; a static field there would still be null when this runs.
    /// </summary>
    public static IReadOnlyDictionary<string, string> All { get; } = Lines.Replace("\n  ", " ", StringComparison.Ordinal)
        .Split('\n').Select(static line => line.Split(": ")).ToDictionary(static line => line[0], static line => line[1]);

    /// <summary>
    /// Steps are painted in the order written, later ones on top: in "sleepy" the lid covers part
    /// of the pupil. A step with "=" is drawn for the left half, and its copy appears at 100 - x.
    /// "aside" writes out both pupils, at 39 and 73, because mirrored ones would look towards or
    /// away from each other instead of the same way. Shapes may reach past 0 and 100, as
    /// "ten-gallon" does from -6 to 106, since Fit shrinks the whole to suit. Colour names come
    /// from EmojiColors.All, and numbers take a dot for decimals.
    /// </summary>
    const string Lines = """
        dots: =ink o 34 42 6 8; =white o 32 39 2 2.4
        joy: =ink.6.5 M24 46Q34 30 44 46
        shut: =ink.6 M24 40Q34 51 44 40
        squint: =ink.6.5 M25 33L43 42L25 50
        wide: =white o 33 41 11 11; =ink o 34 41 4.5 4.5
        rolled: =white o 33 41 11 11; =ink o 36 34.5 4.5 4.5
        aside: =white o 33 43 11 9; ink o 39 43 5 5; ink o 73 43 5 5
        sleepy: =white o 33 43 11 10; =ink o 34 47 4.5 4.5; =lid M21 44Q21 31 33 31Q45 31 45 44Z; =ink.4 M21 44H45
        loving: =red M33 58C8 43 16 24 26 26C31 27 33 31 33 33C33 31 35 27 40 26C50 24 58 43 33 58Z
        starry: =flame * 32 44 18
        crossed: =ink.7 M26 34L42 50M42 34L26 50
        dizzy: =white o 32 42 13 13; =ink.3.2 M32 42Q36 38 38 43Q38 49 31 49Q24 48 25 40Q28 33 35 34Q42 36 42 43
        winking: ink o 34 42 6 8; white o 32 39 2 2.4; ink.6.5 M56 46Q66 31 77 43
        uneven: white o 32 39 15 15; ink o 33 39 5.5 5.5; white o 69 45 9 9; ink o 67 45 4 4
        pleading: =ink o 32 45 12 14; white o 36 39 4.4 4.4; white o 72 39 4.4 4.4; =white o 30 52 2.4 2.4
        cross: =ink.6.5 M20 25L42 34
        worried: =ink.5 M19 32Q27 23 40 21
        doubting: ink.5.5 M23 31H44; ink.5.5 M56 24Q67 13 79 23
        stern: =ink.6 M21 27H43
        lifted: =ink.5 M23 23Q31 16 41 20
        smile: ink.6.5 M28 61Q50 86 72 61
        small: ink.6 M38 68Q50 78 62 68
        grin: mouth M23 57Q50 63 77 57Q76 87 50 87Q24 87 23 57Z; tongue M34 81Q50 68 66 81Q59 87 50 87Q41 87 34 81Z;
          white M27 60Q50 65 73 60L71 67Q50 72 29 67Z
        teeth: white M23 57H77Q78 84 50 84Q22 84 23 57Z; ink.4 M23 57H77Q78 84 50 84Q22 84 23 57Z; ink.3 M25 69H75M37 58V81M50 58V83M63 58V81
        grit: white M27 61H73V80H27Z; ink.4 M27 61H73V80H27Z; ink.3 M27 70.5H73M38.5 61V80M50 61V80M61.5 61V80
        frown: ink.6.5 M31 77Q50 57 69 77
        flat: ink.6.5 M31 69H69
        skew: ink.6.5 M33 73Q52 72 68 63
        wavy: ink.6 M26 70Q32 60 38 69T50 69T62 69T74 68
        round: mouth o 50 71 8 9.5
        gasp: mouth o 50 71 12 15; tongue M41 80Q50 72 59 80Q55 86 50 86Q45 86 41 80Z
        wail: mouth M26 82Q28 59 50 59Q72 59 74 82Q50 73 26 82Z; tongue M38 76.5Q50 67 62 76.5Q50 73 38 76.5Z
        pout: ink.5.5 M45 58Q59 61 49 67Q59 73 45 77
        tongue: ink.6.5 M26 61Q50 79 74 61; tongue M39 70Q50 73 61 70V83Q61 95 50 95Q39 95 39 83Z; mouth.2.5 M50 74V85
        bleh: ink.6.5 M29 70Q50 58 71 70; tongue M40 64Q50 61 62 65V79Q62 90 51 90Q40 90 40 79Z; mouth.2.5 M51 68V80
        smirk: ink.6.5 M33 72Q58 76 71 58
        buck: ink.6.5 M28 61Q50 82 72 61; white M41 71Q50 73 59 71V84H41Z; ink.2.5 M41 71V84H59V71M50 72V84
        zip: steel.9 M23 69H74; ink.3 M28 64V74M36 64V74M44 64V74M52 64V74M60 64V74; white M66 62H76V72H73V83H69V72H66Z;
          ink.2 M66 62H76V72H73V83H69V72H66Z
        spew: mouth M30 62Q50 54 70 62Q74 74 64 76H36Q26 74 30 62Z; slime M36 66Q50 60 64 66L68 100Q60 110 51 102Q42 110 32 100Z;
          lime.4 M45 72V94M56 74V88
        blush: =blush o 20 61 9 6
        halo: foam.7 o 50 2 27 7
        horns: _=horn M12 34Q-2 14 6 -8Q18 6 40 10Z
        tufts: _=red o 6 30 14 15; _=red o 0 48 12 14; _=red o 20 14 13 12
        nose: red o 50 55 10 10; white o 47 51 3 2.4
        icicles: ice M7 36Q14 5 50 5Q86 5 93 36L85 31L79 47L71 28L60 41L50 25L40 41L29 28L21 47L15 31Z; white.3 M20 20Q32 10 50 10
        drop: tear M82 40Q101 66 91 76Q80 84 70 74Q63 62 82 40Z; white.3 M76 70Q80 76 86 73
        sweat: tear M86 4Q100 22 92 29Q84 35 77 28Q72 20 86 4Z
        streams: =tear M24 50H43V96Q34 104 24 90Z; =white.3 M31 56V82
        laughter: =tear M14 47Q-8 50 -7 61Q-4 71 5 67Q13 61 14 47Z
        ten-gallon: leather M-6 16Q12 32 50 29Q88 32 106 16Q100 36 50 38Q0 36 -6 16Z;
          leather M20 26Q22 -12 38 -11Q50 -4 62 -11Q78 -12 80 26Q50 32 20 26Z; dark.6 M21 20Q50 28 79 20
        cap: white M6 14Q4 -8 50 -10Q96 -8 94 14L84 22H16Z; navy M14 16H86V29H14Z; dark M12 28Q50 18 88 28Q80 40 50 37Q20 40 12 28Z; gold * 50 13 11
        round-cap: white M14 22Q10 -4 50 -6Q90 -4 86 22Z; navy.5 M13 20Q50 30 87 20; _navy M84 14L106 30L94 38L82 24Z
        kerchief: red M6 36Q12 2 50 2Q88 2 94 36Q50 18 6 36Z; white o 30 18 4 4; white o 50 12 4 4; white o 70 18 4 4; _red M86 26L108 24L100 40Z
        patch: ink.4 M10 28L92 52; ink M52 35Q66 28 80 40Q80 58 66 58Q52 54 52 35Z
        goggles: navy.8 M4 40H96; ice M14 28H86V50Q78 60 62 56L50 48L38 56Q22 60 14 50Z; navy.5 M14 28H86V50Q78 60 62 56L50 48L38 56Q22 60 14 50Z;
          white.4 M24 44L34 34; flame.9 M94 74V4
        paper-hat: red M24 16L54 -20L78 18Q50 24 24 16Z; gold.6 M36 3L68 2; white o 54 -18 9 9
        confetti: foam o 8 10 6 6; red o 96 14 6 6; gold o 88 -8 6 6; green o 20 -8 6 6
        heart: red M88 98C58 82 66 60 79 63C85 64 88 69 88 71C88 69 91 64 97 63C110 60 118 82 88 98Z
        hearts: red M8 36C-20 21 -12 0 0 3C5 4 8 8 8 10C8 8 11 4 16 3C28 0 36 21 8 36Z;
          red M92 26C68 13 75 -5 85 -3C90 -2 92 2 92 4C92 2 94 -2 99 -3C109 -5 116 13 92 26Z;
          red M92 98C68 85 75 67 85 69C90 70 92 74 92 76C92 74 94 70 99 69C109 67 116 85 92 98Z
        monocle: pane o 67 42 15 15; gold.5 o 67 42 15 15; gold.3 M81 48Q92 70 84 96
        glasses: =pane o 31 42 16 16; =ink.5.5 o 31 42 16 16; ink.5 M46 40Q50 36 54 40
        shades: ink M6 29H94V38Q92 60 70 60Q55 60 53 41Q50 38 47 41Q45 60 30 60Q8 60 6 38Z; =glint.4 M18 47L30 35
        snore: foam.7 M74 8H94L74 30H94; foam.5.5 M98 -16H112L98 0H112
        cheeks: =slime o 17 66 13 13
        face-mask: white M7 56Q28 50 50 50Q72 50 93 56L90 74Q74 96 50 96Q26 96 10 74Z; steel.3 M12 66Q50 60 88 66M17 78Q50 72 83 78;
          steel.3 M7 56L4 46M93 56L96 46
        finger: edge o 52 99 20 13; hand o 52 99 17.5 10.5; edge.16 M50 62V92; hand.11 M50 62V94
        chin-hand: edge.17 M36 96L66 82; hand.12 M36 96L66 82; edge o 32 98 19 15; hand o 32 98 16.5 12.5; edge.15 M22 92L20 76; hand.10 M22 92L20 76
        palms: =edge.17 M6 60V92; =hand.12 M6 60V92; =edge.15 M18 64V96; =hand.10 M18 64V96
        blast: flame M4 34Q-16 12 8 0Q8 -22 32 -16Q50 -36 68 -16Q92 -22 92 0Q116 12 96 34L82 26L70 36L58 24L46 36L34 25L20 36Z;
          gold M20 22Q10 4 30 2Q34 -14 50 -14Q66 -14 70 2Q90 4 80 22L70 18L58 10L46 18L34 12Z
        steam: _=pale o 8 20 12 10; _=pale o 17 9 8 7; _=pale o 2 10 7 6
        breath: pale o 84 84 15 12; pale o 70 80 9 7; pale o 98 74 11 10; pale o 104 88 9 8
        rain: pale M6 22Q-6 4 12 -2Q18 -18 40 -12Q56 -24 72 -9Q96 -12 96 8Q96 22 84 23H14Q8 24 6 22Z;
          tear.6 M10 36L5 52M92 36L87 52M12 66L7 82M96 66L91 82
        notes: foam.5 M-2 34V6L18 0V28; foam o -8 35 8 6; foam o 12 29 8 6; foam.5 M98 22V-6Q110 2 110 10; foam o 92 23 8 6
        rays: _flame M50 -8L64 8H36ZM50 108L64 92H36ZM-8 50L8 36V64ZM108 50L92 36V64Z;
          _flame M9 9L30 12L12 30ZM91 9L70 12L88 30ZM9 91L30 88L12 70ZM91 91L70 88L88 70Z
        startled: red.10 M100 -14V14; red o 100 30 6 6
        puzzled: foam.8 M88 -4Q90 -18 102 -16Q114 -12 108 0Q100 6 99 14; foam o 99 28 5.5 5.5
        thumb: edge M30 44L46 8Q58 4 60 18L57 36H84Q96 40 90 52Q95 60 87 66Q90 76 81 80Q82 92 70 93H42Q32 92 28 84Z;
          hand M34 46L49 13Q55 11 56 19L52 41H83Q91 43 84 51L70 52H85Q90 60 82 65L69 66H81Q85 75 77 78L67 79H77Q77 88 69 89H43Q35 88 32 82Z;
          sea M8 46H27V92H8Z; white.3 M21 46V92
        thumb-down: edge M30 56L46 92Q58 96 60 82L57 64H84Q96 60 90 48Q95 40 87 34Q90 24 81 20Q82 8 70 7H42Q32 8 28 16Z;
          hand M34 54L49 87Q55 89 56 81L52 59H83Q91 57 84 49L70 48H85Q90 40 82 35L69 34H81Q85 25 77 22L67 21H77Q77 12 69 11H43Q35 12 32 18Z;
          sea M8 54H27V8H8Z; white.3 M21 54V8
        open-hand: edge.19 M30 50L22 22M44 46L42 10M59 46L62 12M73 52L82 24M70 76L92 60; edge o 51 68 27 27;
          hand.13 M30 50L22 22M44 46L42 10M59 46L62 12M73 52L82 24M70 76L92 60; hand o 51 68 24 24
        wave: sea M2 92V70Q10 20 56 12Q92 12 96 44Q84 28 68 34Q52 42 62 60Q74 74 98 72V92Z;
          foam.7 M6 62Q18 20 56 14Q90 14 95 42Q84 28 68 34Q52 42 62 60; white.4 M14 82Q36 70 56 82T94 82
        fin: steel M18 76Q30 22 78 8Q66 40 84 76Z; pale M26 74Q38 34 68 18Q44 44 42 76Z; sea M0 72Q12 62 25 72T50 72T75 72T100 72V94H0Z;
          foam.5 M0 72Q12 62 25 72T50 72T75 72T100 72
        anchor: pale.9 o 50 16 9 9; pale.10 M50 26V90M28 38H72M12 60Q16 90 50 90Q84 90 88 60; pale M2 68L12 48L26 64ZM98 68L88 48L74 64Z
        bomb: dark o 46 60 36 36; steel.3 o 46 60 36 36; steel.6 M26 46Q30 36 40 33; dark M58 18L80 30L74 42L52 30Z; leather.6 M68 24Q76 6 90 14;
          flame * 92 14 13; gold * 92 14 7
        target: white o 50 50 46 46; red o 50 50 38 38; white o 50 50 27 27; red o 50 50 16 16; white o 50 50 5 5
        cup: gold.8 M24 18Q0 18 8 38Q14 52 32 52M76 18Q100 18 92 38Q86 52 68 52; gold M22 8H78Q80 58 50 64Q20 58 22 8Z; gold M44 60H56V78H44Z;
          leather M28 78H72V94H28Z; white.5 M32 18Q32 40 40 50; flame * 54 32 12
        lifebuoy: red.22 o 50 50 35 35; white.22 M50 15A35 35 0 0 1 67 19M85 50A35 35 0 0 1 81 67M50 85A35 35 0 0 1 33 81M15 50A35 35 0 0 1 19 33;
          leather.3 o 50 50 47 47
        white-flag: leather.7 M18 6V96; white M22 10Q42 0 58 12T94 12V56Q76 66 58 56T22 56Z; steel.3 M40 8V52M76 18V60
        big-heart: red M50 94C-24 52 2 4 30 8C44 10 50 22 50 28C50 22 56 10 70 8C98 4 124 52 50 94Z; glint.7 M18 38Q18 22 32 20
        broken-heart: red M45 90C-24 52 2 4 30 8C42 10 48 18 49 24L38 42L54 54L42 70Z;
          red M56 90C124 52 98 4 70 8C60 10 56 16 54 22L48 40L66 52L52 70Z
        burst: flame M50 0L60 24L84 8L78 34L100 42L80 54L92 80L66 74L56 100L44 76L16 92L22 64L0 54L22 42L10 14L38 26Z;
          gold M50 22L57 38L72 30L67 46L82 52L67 58L72 74L57 66L51 80L44 66L28 74L33 58L18 51L34 45L28 30L43 38Z; white o 50 52 10 10
        """;
}
