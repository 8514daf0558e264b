/*
 * Holds drawings of flags as one constant text, a line to a flag, so a flag is added or changed by
 * editing text and not by writing drawing code. A line opens with its key, then come drawing steps
 * parted by semicolons: first the ground with its colours, then the shapes that lie on it. Spaces
 * part the values within a step, which is why path data is written with commas and without any
 * space. Nothing here parses or checks the text, and the compiler sees only a string, so a
 * mistyped colour or a lost semicolon still builds.
 */
namespace Quarvel.Corvane;

/// <summary>The flags of regions, of states that are no more and of communities, written like <see cref="CountryFlags"/>. Signs that the law protects are left out.</summary>
static class RegionFlags
{
    /// <summary>
    /// Coordinates count from the top left of a field 60 wide and 40 high: NLNB fills it with
    /// squares of 10, six across and four down. Sizes often follow from the stripes: GEAJ has
    /// seven, each 40 / 7 = 5.71 high, so its corner of 17.2 just covers three (17.14). Some
    /// strokes, as in GALI from -3,-4 to 63,44, begin and end beyond the field so that their blunt
    /// ends lie outside it. Colours are six hex digits without a number sign. The indentation of
    /// the closing quotes is cut from the lines, so a new line must be indented at least as far.
    /// </summary>
    public const string Designs = """
        AN f ffffff; r dc171d 24 0 12 40; r 012a87 0 14 60 12; c ffffff 5 30 20 4 1.8
        EU f 003399; c ffcc00 12 30 20 12 2.6
        ESVA h fcdd09 da121a fcdd09 da121a fcdd09 da121a fcdd09 da121a fcdd09; r 0072ce 0 0 16 40; crown fcdd09 8 20 11
        GEAB h 1f9a46 ffffff 1f9a46 ffffff 1f9a46 ffffff 1f9a46; r d2232a 0 0 27 17.2; p ffffff M11,14V7H12.6V11H13V5H14.6V11H15V7H16.6V14Z; c ffffff 7 13.5 9 6.6 1
        RUAD f 008c45; c ffd200 9 30 12 8.5 1.8; w ffd200 1.5 M22,35L38,22M38,35L22,22M30,37V19; p ffd200 M20.5,20.5L25,21.5L21.5,25ZM39.5,20.5L35,21.5L38.5,25ZM30,16L33,21H27Z
        GEAJ h 0072bc ffffff 0072bc ffffff 0072bc ffffff 0072bc; r ffffff 0 0 24 17.2; r ff0000 10.6 0 2.8 17.2; r ff0000 0 7.2 24 2.8; g ff0000 5 3.6 3.4; g ff0000 19 3.6 3.4; g ff0000 5 13.6 3.4; g ff0000 19 13.6 3.4
        GBAL f ffffff; + ce1124 8; o 006b3f 30 20 8; q ffd100 30 20 8 1; lion ffd100 30 20 11
        RUAL h ffffff:4 00a0dc ffffff 00a0dc:4
        RUBA h 0072bc ffffff 00a650; sun ffc20e 30 20 12; o ffffff 30 20 2
        MIBA f 0067b1; r f0dfa0 0 28 60 12; r ffffff 0 26 60 2; p ffffff M20,15Q26,9,30,14Q34,9,40,15Q34,13,30,18Q26,13,20,15Z; s ffffff 10 9 4
        BAOL f ffffff; shield 0047ab 30 20 30; w ffffff 2.4 M20,11L40,31; lily ffcd00 30 12 6; lily ffcd00 25 25 6; lily ffcd00 37 17 6
        GBAY f ffffff; u; shield 0072ce 45 20 20; w ffffff 2 M37,16Q41,13,45,16T53,16; p d21034 M45,32L40,20H50Z
        GBIO h ff8c1a 000000 4db8e8
        FRBR h 000000 ffffff 000000 ffffff 000000 ffffff 000000 ffffff 000000; r ffffff 0 0 26 17.8; a 000000 4 3 4 4 6 1.9
        RUBU h 0039a6:2 ffffff ffd200; m ffd200 10 11 4; o ffd200 10 7 2.4; p ffd200 M10,1L11.5,4H8.5Z
        CHRI f d8232a; o ffd200 15 20 5.4; o ffd200 30 20 5.4; o ffd200 45 20 5.4
        RUCE h 009a49:6 ffffff da251d:3; r ffffff 0 0 7 40; w c9982d 1.6 M3.5,2L5.5,6L1.5,10L5.5,14L1.5,18L5.5,22L1.5,26L5.5,30L1.5,34L3.5,38
        RUCU f ffcd00; r a5122a 0 31 60 9; w a5122a 2 M30,32V14M22,18V24H38V18M26,14V19H34V14; s a5122a 30 7 3; s a5122a 18 9 2.4; s a5122a 42 9 2.4
        UAKR h 0072ce ffffff:4 da251d
        RUDA h 009a44 0050a0 da251d
        CLRN f ffffff; w d21034 3 M14,23Q16,30,30,30Q44,30,46,23; p d21034 M10,22L18,17L20,25ZM50,22L42,17L40,25Z; r d21034 16 21 28 2.4
        GBEN f ffffff; + ce1124 8
        GBHE f ffffff; + ce1124 8; r 0060a8 0 0 26 16; p ffffff M0,0H26L0,16Z; o ffd100 18 11 2.6
        RUIN h 009a44:2 ffffff:6 009a44:2; q da251d 30 20 6 2; w da251d 2 M30,14Q37,11,38,17M35.5,23.5Q34,31,28,29M24.5,23Q17,20,21,15
        RUKB h 0072ce ffffff 009a44; o 0072ce 30 20 9; p ffffff M21.5,22L26,15L29,18L33,13L38.5,22Q30,30,21.5,22Z
        RUKL f ffcd00; o 00a0dc 30 20 11; p ffffff M30,12Q34,20,30,27Q26,20,30,12ZM22,17Q29,19,29,27Q22,26,22,17ZM38,17Q31,19,31,27Q38,26,38,17Z
        RUKC h 0072ce 009a44 da251d; o 00a0dc 30 20 8; o ffd200 30 18 4; p ffffff M22,21L27,16L30,19L33,16L38,21Q30,30,22,21Z
        UZQR h 0099b5:6 ffffff:0.5 ffd200:6 ffffff:0.5 1eb53a:6; m ffffff 9 7 4.4; a ffffff 5 1 16 7 3.4 1.2
        RUKR h da251d 0072ce 009a44
        RUKK h ffffff 0072ce da251d; r 009a44 0 0 16 40; q ffcd00 8 20 5 1.4; o ffcd00 8 20 2; w ffcd00 1.4 M8,12V15M8,25V28M1,20H3M13,20H15
        RUKO h 0072ce 009a44 ffffff
        KOKO f 244aa5; p d0a650 M30,14L37,19L39,25L32,28L28,34L24,27L21,21L26,19Z; s ffffff 17 12 2; s ffffff 22 9.5 2; s ffffff 27 8.3 2; s ffffff 33 8.3 2; s ffffff 38 9.5 2; s ffffff 43 12 2
        RKPC h 0047ab 6a1b5a:2 009a44
        SELA f 00753a; n ffffff 5; n 00753a 3
        LALA f d5121e; r 007229 20 0 6 40; r ffcc00 24 0 6 40; r 003da5 30 0 30 40; q 003da5 27 20 10 3; w d5121e 3 M27,10A10,10,0,0,1,27,30
        LYOL f 239e46
        RUME h 0072ce ffffff:2 b5121b; g b5121b 30 20 16; q b5121b 30 20 6 1.6
        RUMO h 9b1c31 ffffff:2 0a3d91; sun 9b1c31 30 20 13; o ffffff 30 20 2
        NKAO h d90012 0033a0 f2a800; w ffffff 3.4 M60,0H54V7H47V14H40V20V26H47V33H54V40H60
        RUSE h ffffff da251d ffcd00
        BASR h c6363c 0c4076 ffffff
        FRSP f 0a86d0; r ffffff 0 0 15 40; r d21034 0 0 15 13; g ffffff 7.5 6.5 9; r 1c8a42 0 27 15 13; ship ffd200 38 19 28; w ffffff 2 M15,35Q20,32,25,35T35,35T45,35T55,35T65,35
        RUSA h 0085ca:12 ffffff da251d 009a44:2; o ffffff 30 15 7
        BQSA f ffffff; p d21034 M0,0H30L0,20ZM60,0H30L60,20Z; p 00267f M0,40H30L0,20ZM60,40H30L60,20Z; s ffd200 30 20 8
        ROSL h 2f9bd8:2 ffcd00 2f9bd8:2; s ffcd00 12 8 4.6; m ffffff 25 8 4
        INSK f ffffff; r d21034 0 0 60 3; r d21034 0 37 60 3; r d21034 0 0 3 40; r d21034 57 0 3 40; q ffcd00 30 20 10 2.4; w 0039a6 1.8 M30,11V29M21,20H39M24,14L36,26M36,14L24,26; o d21034 30 20 2.6
        SOLA h 009a44 ffffff da251d; s 000000 30 20 6; w ffffff 2 M17,9V4M21,9V4M25,9H32V5M36,9V4M41,4V9H46
        RUSO h ffffff d21034 fcd116
        HOSJ f d21034; + ffffff 8
        RUTA h 009a44:7 ffffff da251d:7
        ARTF f 0098d8; p ff7f27 M0,0L60,40H0Z; p ffffff M18,17Q26,10,33,14Q40,6,50,8Q42,14,36,18Q27,20,18,17Z; s ffffff 42 25 2; s ffffff 52 25 2; s ffffff 47 20 2; s ffffff 47 32 2
        MDPM h da251d:3 009a44:2 da251d:3; s ffcd00 8 7 3.4
        TATA f 012169; u; shield ffffff 45 20 20; p 0060a8 M38,12H45V31Q38,27,38,21Z; p 0060a8 M45,20H52Q52,27,45,31Z; ship ffd200 45 9 9
        TRNC f ffffff; r e30a17 0 5 60 5; r e30a17 0 30 60 5; m e30a17 25 20 7.5; s e30a17 35 20 4
        RUTY f 5b9bd5; w ffffff 11 M-3,-2L24,20H64M-3,42L24,20; w 3a75c4 6 M-3,-2L24,20H64M-3,42L24,20; t ffcd00 20
        RUUD v 000000 ffffff da251d; sun da251d 30 20 13; o ffffff 30 20 1.6
        GBWL h ffffff 00a651; p d30731 M13,27L17,20L14,16L19,17L21,9L25,14L32,8L31,15L40,12L37,18L43,17L48,12L50,16L46,20L51,23L45,24L46,30L42,26L36,24L37,31L33,26L26,25L27,31L23,26L18,25Z
        QRV f 0b2a45; w 7fd4e8 3 M4,29Q10,24,16,29T28,29T40,29T52,29T64,29; w 2e5a7e 3 M4,35Q10,30,16,35T28,35T40,35T52,35T64,35; p ffffff M12,22H48L43,27H18ZM23,21V16H27V12H33V16H38V21Z; p e8760c M33,12V5L41,8.5Z
        JRO f 101010; w ffffff 3 M17,26L43,36M43,26L17,36; o ffffff 30 15 9; r ffffff 25.5 20 9 6.5; o 101010 26.5 15 2.4; o 101010 33.5 15 2.4; p 101010 M30,17.5L31.4,20.5H28.6Z; w 101010 0.9 M28.4,23V27M31.6,23V27
        NOIR f ffffff; + ce1124 8; s ffffff 30 20 10; p ce1124 M27,25V18H28.4V15H29.6V17.5H30.6V15H31.8V18H33V20L31.6,25Z; crown ffcd00 30 7 7
        SCOT f 005eb8; X ffffff 8
        GULP f 000000; r 0072ce 0 0 60 12; lily ffcd00 14 6 8; lily ffcd00 30 6 8; lily ffcd00 46 6 8; sun ffcd00 30 26 22; w 1c8a42 2 M30,36Q28,26,22,20M30,36Q31,26,37,20M30,36V18
        FFR v 0055a4 ffffff ef4135; w ef4135 2.6 M30,8V32M25,14H35M23,20H37
        EOBR f 009c3b; p ffdf00 M30,4L56,20L30,36L4,20Z; shield 2a7a3a 30 22 16; q ffffff 30 21 4 1.2; crown d21034 30 11 8
        ESAN h 00843d ffffff 00843d; p c9982d M24,24V16H25.6V24ZM34.4,24V16H36V24Z; w c9982d 1.6 M30,15V23M27,18H33
        ESEM f ffffff; w c8102e 4 M3,2L57,38M57,2L3,38; w c8102e 1.6 M10,3L9,11M19,9L18,17M41,23L40,31M50,29L49,37M51,3L52,11M42,9L43,17M20,23L21,31M11,29L12,37
        GALI f ffffff; w 0096d6 9 M-3,-4L63,44; shield 0060a8 30 20 15; p ffcd00 M27,16H33L31,21V24H29V21Z
        ESKA h fcdd09 da121a fcdd09 da121a fcdd09 da121a fcdd09 da121a fcdd09
        ITVE f a3122b; r ffcd00 0 0 4 40; r ffcd00 52 4 8 3; r ffcd00 52 12 8 3; r ffcd00 52 20 8 3; r ffcd00 52 28 8 3; r 0060a8 10 7 34 26; bear ffcd00 25 21 22; p ffcd00 M22,16L30,8L32,16Z; r ffffff 34 20 6 7
        KURD h ed2024 ffffff 278e43; sun febd11 30 20 16; o febd11 30 20 5
        AT2 h ed2939 ffffff ed2939; eagle 1a1a1a 30 20 27; shield ed2939 30 19 9; r ffffff 26.6 17.6 6.8 2.2
        CCCP f cc0000; w ffd700 1.8 M8,9Q15,9,14,14Q13,19,8,17M9,12L16,19; s ffd700 12 5 2.4
        ITAM f 0b3d91; w ffffff 3 M30,7V33M17,20H43; p ffffff M26,6L30,9L34,6V4H26ZM26,34L30,31L34,34V36H26ZM16,16L19,20L16,24H14V16ZM44,16L41,20L44,24H46V16Z
        ITGN f ffffff; + ce1124 8
        ITPI f d21034; g ffffff 30 20 24; o ffffff 30 8 2.4; o ffffff 30 32 2.4; o ffffff 18 20 2.4; o ffffff 42 20 2.4
        USHW h ffffff ce1126 00247d ffffff ce1126 00247d ffffff ce1126; u
        ESAR h fcdd09 da121a fcdd09 da121a fcdd09 da121a fcdd09 da121a fcdd09; shield ffffff 18 21 18; g da121a 18 20 11; crown c9982d 18 8 9
        ESAS f 0072ce; w f7d417 3.4 M30,7V31M21,15H39; o f7d417 30 15 2.6; w f7d417 1.4 M24,18V23M36,18V23
        ESBA h fcdd09 da121a fcdd09 da121a fcdd09 da121a fcdd09 da121a fcdd09; r 6a2c91 0 0 24 20; castle ffffff 12 10 14
        ESBS f d52b1e; X 009b48 6; + ffffff 6
        ESCE f ffffff; p 000000 M30,20L0,0H30ZM30,20L60,0V20ZM30,20L60,40H30ZM30,20L0,40V20Z; shield 0072ce 30 20 15
        ESEX h 00a550 ffffff 000000
        ESKB h ffffff da121a; shield 0072ce 30 20 16; ship ffcd00 30 19 10
        ESKI v ffffff 0768a9 fcdd09
        ESLE f ffffff; r da121a 0 0 30 20; r da121a 30 20 30 20; castle fcdd09 15 10 14; castle fcdd09 45 30 14; lion 6a2c91 45 10 16; lion 6a2c91 15 30 16
        ESLM v 9b1c31 ffffff; castle fcdd09 15 20 20
        ESLR h da121a ffffff 00843d fcdd09
        ESMA f c8102e; a ffffff 4 1 15 15 10 3.6; a ffffff 3 1 20 26 10 3.6
        ESME f 5fb3e6; shield ffffff 30 21 20; r 3a75c4 23 20 14 3; castle d21034 30 16 7; crown ffcd00 30 7 9
        ESMU f 9b1c31; castle ffcd00 9 8 9; castle ffcd00 21 8 9; castle ffcd00 9 19 9; castle ffcd00 21 19 9; crown ffcd00 48 18 5; crown ffcd00 41 25 5; crown ffcd00 48 25 5; crown ffcd00 55 25 5; crown ffcd00 41 32 5; crown ffcd00 48 32 5; crown ffcd00 55 32 5
        ESNV f d21034; w fcdd09 1.8 M20,11H40V29H20ZM20,20H40M30,11V29M20,11L40,29M40,11L20,29; o 00843d 30 20 2.2; crown fcdd09 30 6 8
        ITAB f 0072ce; shield ffffff 30 20 26; p 1c8a42 M20,17L40,10V19L21,26Z; p 0a4ea0 M21,26L40,19Q38,28,30,31Q24,30,21,26Z
        ITAO v 000000 d21034
        ITAP f ffffff; r 009246 0 0 4 40; r ce2b37 56 0 4 40; shield ffffff 30 21 27; q 3a75c4 30 20 11 1.4; tree 1c8a42 30 20 15; crown ffcd00 30 5 8
        ITBA f 0072ce; shield ffffff 30 20 28; w 0072ce 2 M20,13Q23,11,26,13T32,13T40,13M20,18Q23,16,26,18T32,18T40,18M21,23Q24,21,27,23T33,23T39,23M24,28Q27,26,30,28T36,28
        ITCA f 0057a8; o ffffff 30 20 14; p 1c8a42 M30,7L35,17H25Z; g 000000 22 21 8; g 000000 38 21 8; p 3a75c4 M20,27Q25,24,30,27T40,27Q36,34,30,34T20,27Z
        ITCP f ffffff; w d21034 9 M12,-2L48,42
        ITER f ffffff; p 009246 M18,10H42V30L18,25Z; p ffffff M22,14Q30,10,38,14V18Q30,15,22,18Z
        ITFV f 3a8fd0; eagle ffcd00 30 20 28; w ffffff 2 M19,33H41
        ITLA f 7fc4ec; shield ffffff 30 21 22; r 1c8a42 27 13 2 14; r ce2b37 31 13 2 14; crown ffcd00 30 6 10; w 1c8a42 1.6 M16,12Q13,24,22,32M44,12Q47,24,38,32
        ITLI v 009246 d21034 0072ce; ship ffffff 30 21 17; s ffffff 30 9 2.6
        ITLO f 009246; o ffffff 30 12 5.4; o ffffff 30 28 5.4; o ffffff 22 20 5.4; o ffffff 38 20 5.4; o ffffff 30 20 5; g 009246 30 20 7
        ITMA f ffffff; shield 009246 30 20 28; p ffffff M21,12H39V21Q37,27,30,30Q23,27,21,21Z; p 000000 M24,25V15L30,21L36,15V25H33V21L30,24L27,21V25Z
        ITMO f 3a6fc4; shield d21034 30 20 28; w ffffff 4 M22,11L38,29; s ffffff 35 14 3
        ITPI2 f d21034; + ffffff 8; r 0060a8 0 0 60 3; r 0060a8 0 37 60 3; r 0060a8 0 0 3 40; r 0060a8 57 0 3 40; r 0060a8 8 6 44 2.4; r 0060a8 12 6 2.4 7; r 0060a8 28.8 6 2.4 7; r 0060a8 45.6 6 2.4 7
        ITSA f ffffff; + ce1124 7; head 000000 13 9 13; head 000000 47 9 13; head 000000 13 31 13; head 000000 47 31 13
        ITSI f da121a; p fcdd09 M60,0V40H0Z; w e0a878 3 M30,20Q36,12,30,8L25,10M30,20Q34,29,41,27L41,21M30,20Q21,19,20,27L26,30; o f0c090 30 20 4.4
        ITTA h ffffff fcdd09; shield ffffff 30 20 22; eagle d21034 30 19 15
        ITTO h da121a ffffff:4 da121a; horse 8a9bb0 30 21 22; p 8a9bb0 M22,19L16,10L28,17Z
        ITUM f 00843d; shield ffffff 30 20 30; r d21034 22 12 4 15; r d21034 28 12 4 18; r d21034 34 12 4 15
        DEBB h da121a ffffff; shield ffffff 30 20 24; eagle da121a 30 19 19
        DEBE h da121a ffffff:3 da121a; bear 1a1a1a 28 20 26
        DEBW h 000000 ffcc00
        DEBY f ffffff; p 0098d4 M0,0L5,6.7L0,13.3ZM10,0L15,6.7L10,13.3L5,6.7ZM20,0L25,6.7L20,13.3L15,6.7ZM30,0L35,6.7L30,13.3L25,6.7ZM40,0L45,6.7L40,13.3L35,6.7ZM50,0L55,6.7L50,13.3L45,6.7ZM60,0V13.3L55,6.7ZM0,13.3L5,20L0,26.7ZM10,13.3L15,20L10,26.7L5,20ZM20,13.3L25,20L20,26.7L15,20ZM30,13.3L35,20L30,26.7L25,20ZM40,13.3L45,20L40,26.7L35,20ZM50,13.3L55,20L50,26.7L45,20ZM60,13.3V26.7L55,20ZM0,26.7L5,33.3L0,40ZM10,26.7L15,33.3L10,40L5,33.3ZM20,26.7L25,33.3L20,40L15,33.3ZM30,26.7L35,33.3L30,40L25,33.3ZM40,26.7L45,33.3L40,40L35,33.3ZM50,26.7L55,33.3L50,40L45,33.3ZM60,26.7V40L55,33.3Z
        DEHB h da121a ffffff da121a ffffff da121a ffffff da121a ffffff; r ffffff 0 0 10 40; r da121a 5 0 5 5; r da121a 0 5 5 5; r da121a 5 10 5 5; r da121a 0 15 5 5; r da121a 5 20 5 5; r da121a 0 25 5 5; r da121a 5 30 5 5; r da121a 0 35 5 5
        DEHE h ed1c24 ffffff; shield 0060a8 30 20 20; lion ffffff 30 19 15
        DEHH f da121a; castle ffffff 30 21 26
        DEMV h 0b4ea2:4 ffffff:3 ffd900 ffffff:3 da121a:4
        DENI h 000000 dd0000 ffce00; shield da121a 30 20 24; horse ffffff 30 19 17
        DENW h 009036 ffffff e30613; shield ffffff 30 20 18; horse e30613 34 18 8; w 009036 3 M24,26L31,14
        DERP h 000000 dd0000 ffce00; shield ffffff 11 12 18; g da121a 7.5 9 7; lion ffcc00 14 11 9
        DESH h 0b4ea2 ffffff da121a; shield ffcd00 30 20 18; p da121a M30,12H37V20Q36,26,30,28Z
        DESL h 000000 dd0000 ffce00; shield ffffff 30 20 24; p 0060a8 M21,11H30V20H21Z; p da121a M30,11H39V20H30Z; p ffcd00 M30,20H39Q38,28,30,31Z
        DESN h ffffff 008c3c; shield ffcd00 30 20 22; w 000000 2 M23,14H37M22.5,19H37.5M25,24H35; w 008c3c 2.4 M23,12L36,26
        DEST h ffcc00 000000; shield ffffff 30 20 20; bear da121a 30 23 11; w 000000 1.6 M24,13H36M24,16H36
        DETH h ffffff e30613; shield 0060a8 30 20 22; lion da121a 30 19 16; w ffffff 1 M26,16H34M26,22H34
        UN f 4b92db; q ffffff 30 19 8 1.2; w ffffff 1 M22,19H38M30,11V27M24.5,13.5L35.5,24.5M35.5,13.5L24.5,24.5; w ffffff 2 M19,13Q16,25,27,31M41,13Q44,25,33,31
        BERB h 0090da 8fd400 ffe600; w d21034 3 M30,6V34M21,9Q22,18,30,18Q38,18,39,9M21,31Q22,22,30,22Q38,22,39,31
        GOETR f 4aa5e0; m ffffff 26 20 11; s ffffff 37 20 5
        LGBT h e40303 ff8c00 ffed00 008026 004dff 750787
        FRNOR f d8151f; bear ffcd00 30 11 24; bear ffcd00 30 29 24
        YU h 003893 ffffff de0000; s ffcd00 30 20 15; s de0000 30 20 12.4
        BYEM f a5122a; eagle ffcd00 30 21 30; o ffcd00 26 7 2.4; o ffcd00 34 7 2.4; o a5122a 30 8 1.4
        GDR h 000000 dd0000 ffce00; q ffcd00 30 20 8.4 2.2; o dd0000 30 20 7; p ffcd00 M28,16H32V18H31V25H29V18H28Z; w ffcd00 1.2 M25,25L30,19L35,25
        ITNA v 009246 ffffff ce2b37; shield 8a9bb0 30 21 17; r d21034 25 14.6 5 5.6; r 0060a8 30 14.6 5 5.6; p ffffff M25,20.2H30V27L26,24ZM30,20.2H35L34,24L30,27Z; crown ffcd00 30 10 8
        KAQC f 003da5; + ffffff 7; lily ffffff 13 9 11; lily ffffff 47 9 11; lily ffffff 13 31 11; lily ffffff 47 31 11
        FIET h 078930 fcdd09 da121a; bear 8a5a1a 29 21 20; crown c9982d 37 12 6; w 5a3a1a 1.4 M24,9V30
        MIA f 101010; o ffffff 30 20 13; p 101010 M24,32Q23,26,27,25L26,21Q23,17,26,13Q31,9,35,14L37,19L35,20V23L32,24.5Q37,26,37,32Z; r ffffff 14 2 32 2; r ffffff 20 36 20 2
        OLYM f ffffff; w 5a8a3a 2.4 M29,32Q15,29,17,12M31,32Q45,29,43,12; p 5a8a3a M17,12Q12,9,13,5Q18,7,17,12ZM43,12Q48,9,47,5Q42,7,43,12ZM17,20Q10,19,10,14Q16,15,17,20ZM43,20Q50,19,50,14Q44,15,43,20ZM21,27Q14,28,12,23Q18,22,21,27ZM39,27Q46,28,48,23Q42,22,39,27ZM18,18Q24,17,24,11Q18,12,18,18ZM42,18Q36,17,36,11Q42,12,42,18Z
        RC f 008a45; g ffffff 30 20 26
        GADSDEN f ffd200; w 3a6a2a 3 M18,31H42M20,27Q30,32,40,27Q43,22,36,21Q26,22,24,18Q24,13,32,13L36,9; o 3a6a2a 37 8 2.4; r 1a1a1a 18 35 24 1.8
        YAZIDI h ffffff da121a; sun ffcd00 30 20 25; o ffcd00 30 20 8
        FRCO f ffffff; head 000000 30 20 27; w ffffff 2.6 M20,17L38,13L43,18
        FRPA v 002395 da121a
        AUABO h 000000 cc0000; o ffcc00 30 20 9
        RUIMP h 000000 ffc600 ffffff
        IR2 h 239f40 ffffff da0000; sun e0a010 32 18 12; bear d9a017 29 21 15; w 8a9bb0 1.2 M36,20L37,13
        CAAL f 0039a6; shield ffffff 30 20 24; r ce1124 28.8 11 2.4 6; r ce1124 21 13 18 2.4; p 6fa8dc M21,17H39V20L34,17.5L30,20L26,17L21,20Z; p 1c8a42 M21,21Q30,18,39,21V22Q37,27,30,31Q23,27,21,22Z; p ffcd00 M23,26Q30,22,37,26Q35,29,30,31Q25,29,23,26Z
        CABC f ffffff; w 0039a6 3 M0,22H60M0,28H60M0,34H60M0,40H60; sun ffcd00 30 37 32; o ffcd00 30 37 9; r 012169 0 0 60 18; w ffffff 4 M0,0L60,18M60,0L0,18; w c8102e 1.6 M0,0L60,18M60,0L0,18; r ffffff 26.5 0 7 18; r ffffff 0 6 60 6; r c8102e 28 0 4 18; r c8102e 0 7.2 60 3.6; crown ffcd00 30 9 8
        CAMT f ce1126; u; shield ffffff 45 20 21; p 00843d M37.5,17H52.5V21Q51,27,45,30Q39,27,37.5,21Z; bear 6b3f1f 45 22 10; r ce1124 44 11.6 2 5.4; r ce1124 37.5 13 15 2
        CANB f ffcd00; r d21034 0 0 60 13; bear ffcd00 30 7 18; ship 5a3a1a 30 22 16; w 0060a8 2.4 M0,32Q5,29,10,32T20,32T30,32T40,32T50,32T60,32M0,37Q5,34,10,37T20,37T30,37T40,37T50,37T60,37
        CANFL f ffffff; p 0039a6 M0,0H28V18ZM0,2V18H26ZM0,22H26L0,38ZM2,40H28V22Z; p ce1126 M32,2L58,18H32ZM32,22H58L32,38Z; p ffffff M35,7L52,16.5H35ZM35,23.5H52L35,33Z; p ffcd00 M30,18.5H46L50,20L46,21.5H30Z
        CANS f ffffff; X 003da5 8; shield ffcd00 30 20 20; lion da121a 30 19 14
        CANU v ffcd00 ffffff; p da121a M28,36V25H24V21H28V17H23V13H27V8H33V13H37V17H32V21H36V25H32V36Z; s 0039a6 50 8 4.6
        CANWT v 0060a8 ffffff:2 0060a8; shield ffffff 30 20 22; q 8a9bb0 30 20 11 0.8; p da121a M30,19H38Q36,26,30,30Z; p 1c8a42 M22,19H30V30Q24,26,22,19Z; r 0060a8 22 13 16 3
        CAON f ce1126; u; shield 00843d 45 20 21; r ffffff 37.5 11.6 15 6; r ce1124 44 11.6 2 6; r ce1124 37.5 13.6 15 2; p ffcd00 M45,19L47,22L50,21L48,25L45,27L42,25L40,21L43,22Z
        CAPE f ffffff; r ce1126 0 0 60 15; bear ffcd00 30 8 20; tree 1c8a42 42 23 13; tree 1c8a42 19 25 7; tree 1c8a42 25 25 7; p 1c8a42 M10,30H50V32H10Z; r ce1126 0 37 60 3; r ce1126 57 15 3 5; r ce1126 57 28 3 5
        CASAS h 00703c ffcd00; lily da5a1a 45 20 20; shield ffcd00 10 10 13; lion da121a 10 9 8
        CAVC f ffffff; p 0060a8 M0,3Q8,0,16,3T32,3T48,3T64,3V9Q56,6,48,9T32,9T16,9T0,9ZM0,17Q8,14,16,17T32,17T48,17T64,17V23Q56,20,48,23T32,23T16,23T0,23ZM0,31Q8,28,16,31T32,31T48,31T64,31V37Q56,34,48,37T32,37T16,37T0,37Z; p 00843d M0,0H16L27,20L16,40H0Z; shield ffcd00 10 20 12
        CAY v 00843d ffffff 0060a8; shield da121a 30 18 12; p ffffff M28.5,12H31.5V25H28.5Z; w d21034 2 M24,32H36; p 1c8a42 M22,30Q30,26,38,30Q30,34,22,30Z
        COM f 0039a6; o ffcd00 30 20 8; w 0039a6 1 M22,20H38M30,12V28M24,15Q30,18,36,15M24,25Q30,22,36,25; w ffcd00 1.6 M30,5V9M30,31V35M15,20H19M41,20H45M19,9L22,12M41,9L38,12M19,31L22,28M41,31L38,28
        GBCO f 000000; + ffffff 7
        ATK f e30a17; m ffffff 33 22 9; s ffffff 44 22 4.4; sun ffcd00 10 9 13
        NAVAJO f d9b98a; p b5651d M17,9H43V31H17Z; p f4e4c4 M19,11H41V29H19Z; w 0060a8 2 M20,17Q30,1,40,17; w ffcd00 2 M22,18Q30,5,38,18; w da121a 2 M24,19Q30,9,36,19; p 000000 M10,18L13,22H7ZM50,18L53,22H47Z; p 1c8a42 M24,24H36V27H24Z
        ROTS f 0b3d6a; w ffcd00 2.6 M30,10V36M22,9V16Q23,21,30,21Q37,21,38,16V9; p ffcd00 M30,3L33,10H27ZM22,4L24.5,10H19.5ZM38,4L40.5,10H35.5Z; w 7fd4e8 2 M0,32Q5,29,10,32T20,32M40,32Q45,29,50,32T60,32
        CHRIST f ffffff; r 0039a6 0 0 25 20; p da121a M11,4H14V8H18V11H14V17H11V11H7V8H11Z
        ORKNEY f d21034; n ffcd00 11; n 003da5 6
        WASHINGTON f 008457; o ffcd00 30 20 13; o ffffff 30 20 10; p 6a4a3a M25,27Q25,22,28,22Q25,15,30,13Q35,15,32,22Q35,22,35,27Z
        WYOMING f d21034; r ffffff 4 4 52 32; r 00267f 7 7 46 26; bear ffffff 30 20 32; o 00267f 29 19 2.6
        SOVJET f ffffff; r 0072ce 0 34 60 6; s da121a 16 17 11; w da121a 2.2 M40,10Q49,10,48,17Q46,24,39,21M41,14L50,23
        FLORIDA f ffffff; X b5121b 7; o ffcd00 30 20 11; o 8fc8e8 30 20 9; p 1c8a42 M22,23Q30,19,38,23Q36,29,30,29Q24,29,22,23Z; r 7a5a32 33 14 1.4 9; o 1c8a42 33.7 13 3
        LAREUNION f 0057b8; p d21034 M0,40L30,16L60,40Z; w ffcd00 2.4 M30,16L0,0M30,16L12,-6M30,16V-4M30,16L48,-6M30,16L60,0
        PTAZ f ffffff; r 003da5 0 0 24 40; eagle ffcd00 24 22 17; c ffcd00 9 24 22 13 1.6; shield ffffff 7 8 9; r d21034 5.6 6 3 3.4
        UKESCC f d21034; w ffffff 2.6 M14,12Q30,15,44,9M14,22Q30,25,44,19M14,32Q30,35,44,29; w ffcd00 3 M44,9L49,7M44,19L49,17M44,29L49,27
        UKNE f ffcd00; p da121a M0,0H7.5V20H0ZM15,0H22.5V20H15ZM30,0H37.5V20H30ZM45,0H52.5V20H45ZM7.5,20H15V40H7.5ZM22.5,20H30V40H22.5ZM37.5,20H45V40H37.5ZM52.5,20H60V40H52.5Z
        UNESCO f 0072bc; p ffffff M30,8L44,15H16ZM17,27H43V29.5H17ZM15,31H45V34H15Z; w ffffff 2.4 M19,16V26M24.5,16V26M30,16V26M35.5,16V26M41,16V26
        USAF f 0a2a6a; eagle ffffff 30 21 24; s ffffff 30 6 3
        USARMY f ffffff; r 0a2a6a 13 6 34 21; s ffcd00 30 16.5 8; r d21034 10 30 40 5
        USCG f ffffff; w da121a 9 M14,44L31,-4; w 0039a6 3 M24,44L41,-4; anchor 0a2a6a 43 22 19
        USMC f c8102e; anchor ffcd00 30 21 27; o 8a9bb0 30 20 6.4; w c8102e 0.8 M24,20H36M30,14V26
        USNAVY f 0a1f4a; o ffffff 30 18 12; o 5a9ad0 30 18 10.6; ship ffffff 30 18 14; r ffcd00 16 33 28 4
        USSF f 0a0f1e; p d0d8e0 M30,6L40,31L30,25L20,31Z; p 0a0f1e M30,13L34,24L30,21.5L26,24Z; q 8a9bb0 30 20 14 0.8; s ffffff 46 9 2
        WHO f 4b92db; q ffffff 30 20 9 1.2; w ffcd00 2 M30,7V33; w ffcd00 1.8 M27,29Q35,27,30,23Q24,20,30,16Q36,13,30,10
        CALI f ffffff; r b71234 0 34 60 6; s b71234 9 8 4.6; bear 7a4a22 31 19 32; p 4a8a3a M16,28H46V31H16Z
        MICH f 0039a6; shield 8fc8e8 30 21 18; p ffcd00 M23,22H37Q36,27,30,29Q24,27,23,22Z; eagle ffffff 30 8 11; bear b5651d 17 21 11; bear b5651d 43 21 11
        USUD f ffffff; r 003da5 0 0 7.5 10; r 003da5 15 0 7.5 10; r 003da5 7.5 10 7.5 10; r 003da5 22.5 10 7.5 10; r 003da5 0 20 7.5 10; r 003da5 15 20 7.5 10; r 003da5 7.5 30 7.5 10; r 003da5 22.5 30 7.5 10; r 003da5 30 0 30 8; r d21034 30 16 30 8; r 003da5 30 32 30 8
        SSR h cc0000:2 3a9ad8; s ffd700 9 8 4
        USTX h ffffff bf0a30; r 00247d 0 0 20 40; s ffffff 10 20 7.4
        BEVLG f ffe000; lion 101010 30 20 34
        BEWAL f ffe000; p d21034 M18,30L22,26L17,21L14,13L20,16L25,22L30,17L31,10L29,7L33,8L34,5L36,8L39,10L37,12L40,20L36,26L32,28V31L36,34H28L30,31L28,28L24,27Z
        MAORI h 000000 d21034; w ffffff 4 M0,20H32Q42,20,42,14Q41,9,36,10Q33,12,36,14; r ffffff 40 18 20 4
        USOK f 0077c0; o d9b98a 30 19 11; w 7a5a32 1.2 M22,12L38,26M38,12L22,26; w ffffff 2 M22,28V35M30,30V37M38,28V35
        NLDR h ffffff:3 da121a ffffff:3 da121a ffffff:3; castle 1a1a1a 30 20 9; a da121a 3 1 9 20 6 2.2; a da121a 3 1 39 20 6 2.2
        NLFL f 0072ce; r 00843d 0 24 60 16; p ffcd00 M0,18H30Q35,15,40,18T50,18T60,18V24Q55,21,50,24T40,24T30,24H0Z; lily ffffff 9 8 11
        NLFR f ffffff; w 0039a6 5.5 M-4,14L16,-4M-4,32L36,-4M4,44L56,-4M24,44L64,6M44,44L64,25; o d21034 30 20 2.2; o d21034 16 15 2.2; o d21034 44 25 2.2; o d21034 22 29 2.2; o d21034 38 11 2.2; o d21034 10 27 2.2; o d21034 50 13 2.2
        NLGE h 0039a6 ffcd00 000000
        NLGR f da121a; r 0039a6 30 0 30 20; r 0039a6 0 20 30 20; + ffffff 10; + 00843d 5
        NLLI h ffffff:2 0039a6 ffcd00:2; lion da121a 16 20 29
        NLNB f ffffff; p da121a M0,0H10V10H0ZM20,0H30V10H20ZM40,0H50V10H40ZM10,10H20V20H10ZM30,10H40V20H30ZM50,10H60V20H50ZM0,20H10V30H0ZM20,20H30V30H20ZM40,20H50V30H40ZM10,30H20V40H10ZM30,30H40V40H30ZM50,30H60V40H50Z
        NLNH h ffcd00 da121a 0039a6
        NLOV h ffcd00:2 da121a ffcd00 da121a ffcd00:2; w 0072ce 6 M0,20Q8,16,15,20T30,20T45,20T60,20
        NLUT h ffcd00 ffffff; r da121a 0 0 30 20; r ffffff 12.5 0 5 20; r ffffff 0 7.5 30 5
        NLZE h 0060a8 ffffff 0060a8 ffffff 0060a8 ffffff; shield ffcd00 30 20 26; lion da121a 30 16 13; w 0060a8 2 M22,24H38M25,28H35
        NLZH f ffcd00; lion da121a 30 20 34
        """;
}
