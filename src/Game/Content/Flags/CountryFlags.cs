/*
 * Holds the flag drawings as plain text, so a flag is changed by editing its line and no drawing
 * code. FlagContent cuts each line at its first space into a key and a list of steps, and
 * FlagPainter.Paint runs those steps from left to right on a field 60 wide and 40 high. Later
 * steps cover earlier ones, so a line starts with what fills the field, such as "f", "h" or "v",
 * and ends with the small signs on top. Nothing checks the text beforehand: a mistake in a step
 * shows up only when that flag is painted.
 */
namespace Quarvel.Corvane;

/// <summary>How the flags look, a line each; <see cref="FlagPainter"/> reads them. Coats of arms are reduced to what a small picture can show.</summary>
static class CountryFlags
{
    /// <summary>
    /// Words need exactly one space between them and a path none inside it, since the painter takes
    /// words by position; an empty line or a closing ";" would throw. Band shares are relative: in
    /// LV, 2+1+2 makes 5, so a unit is 40/5 = 8 and the bands are 16, 8 and 16 high. Signs laid
    /// over bands use the same sums: seven of thirteen stripes in US end at 7 × 40/13 ≈ 21.5, the
    /// height of its corner. GY paints its triangles from 60 down to 27, so the wider ones remain
    /// as borders. Slanting lines start outside the field, as at -6,44, so that clipping hides
    /// their ends.
    /// </summary>
    public const string Designs = """
        BLANK f 5d7186; q 9db4c8 30 20 9 2; w 9db4c8 2 M30,11V29M21,20H39
        AD v 10069f fedf00 d50032; p c7b37f M25,14H35V22Q30,30,25,22Z
        AE h 00732f ffffff 000000; r ff0000 0 0 15 40
        AF v 000000 d32011 007a36; q ffffff 30 20 5 1.5
        AG f ce1126; p 000000 M0,0H60L30,40Z; o fcd116 30 16 7; p 0072c6 M12,16H48L42,24H18Z; p ffffff M18,24H42L30,40Z
        AI f 012169; u; o ffffff 45 20 7; q f68f1e 45 18 2.5 1.5; r 36a2d9 40 23 10 3
        AL f e41e20; p 000000 M30,10L33,13L36,8L38,13L44,12L42,19L46,22L40,25L34,32H26L20,25L14,22L18,19L16,12L22,13L24,8L27,13Z
        AM h d90012 0033a0 f2a800
        AO h cc092f 000000; m ffcb00 29 20 8; s ffcb00 33 18 4
        AQ f 3a7dce; p ffffff M20,14Q30,8,40,15L43,22Q36,31,28,29L20,25Z
        AR h 74acdf ffffff 74acdf; o f6b40e 30 20 4.5
        AS f 002b7f; p bd1021 M60,0V40L0,20Z; p ffffff M60,4V36L9,20Z; p 8a5a2b M38,17L54,13L50,20L54,24L44,22Z
        AT h ed2939 ffffff ed2939
        AU f 012169; u; s ffffff 15 31 5.5; s ffffff 45 8 3; s ffffff 45 34 3; s ffffff 37 19 3; s ffffff 53 16 3
        AW f 418fde; r ffd100 0 26 60 3; r ffd100 0 32 60 3; s ffffff 11 11 7; s ef3340 11 11 5
        AX f 0053a5; n ffce00 12; n d21034 6
        AZ h 0092bc e4002b 00af66; m ffffff 28 20 5; s ffffff 33 20 3
        BA f 002395; p fecb00 M16,0H52V40Z; s ffffff 13 3 3; s ffffff 21 12 3; s ffffff 29 21 3; s ffffff 37 30 3; s ffffff 45 38 3
        BB v 00267f ffc726 00267f; p 000000 M29,11H31V30H29ZM24,12L27,14V21H33V14L36,12V24H24Z
        BD f 006a4e; o f42a41 27 20 11
        BE v 000000 fdda24 ef3340
        BF h ef2b2d 009e49; s fcd116 30 20 6
        BG h ffffff 00966e d62612
        BH f ce1126; p ffffff M0,0H15L23,4L15,8L23,12L15,16L23,20L15,24L23,28L15,32L23,36L15,40H0Z
        BI f ce1126; p 1eb53a M0,0L30,20L0,40ZM60,0L30,20L60,40Z; X ffffff 7; o ffffff 30 20 10; s ce1126 30 15 2.8; s ce1126 26 23 2.8; s ce1126 34 23 2.8
        BJ h fcd116 e8112d; r 008751 0 0 24 40
        BL v 0055a4 ffffff ef4135
        BM f cf142b; u; p ffffff M39,12H51V24Q45,32,39,24Z; r 3a75c4 41 14 8 5
        BN f f7e017; p ffffff M0,3L60,27V34L0,10Z; p 000000 M0,10L60,34V39L0,15Z; q cf1126 30 20 5 2
        BO h d52b1e f9e300 007934
        BQ f ffffff; p 012a87 M60,4V40H6Z; p f9d90f M0,0H22L0,15Z; s dc171d 19 18 4
        BR f 009c3b; p ffdf00 M30,4L56,20L30,36L4,20Z; o 002776 30 20 8; w ffffff 1.6 M22.5,18Q31,16,37.5,23
        BS h 00778b ffc72c 00778b; t 000000 26
        BT f ff4e12; p ffd520 M0,0H60L0,40Z; w ffffff 5 M14,31Q22,20,30,21T47,9
        BV f ba0c2f; n ffffff 10; n 00205b 5
        BW f 75aadb; r ffffff 0 14 60 12; r 000000 0 16 60 8
        BY h ce1720:2 007c30; r ffffff 0 0 7 40; w ce1720 2 M3.5,0V40
        BZ f 171696; r d90f19 0 0 60 4; r d90f19 0 36 60 4; o ffffff 30 20 11; q 289400 30 20 9 1.5; p 9b6b3f M26,15H34V22Q30,27,26,22Z
        CA v d80621 ffffff:2 d80621; p d80621 M30,8L33,13L36,11.5L35,19L39,16L40,18.5L44,18L42,22.5L44,23.5L36,29L37,32L30.8,31V36H29.2V31L23,32L24,29L16,23.5L18,22.5L16,18L20,18.5L21,16L25,19L24,11.5L27,13Z
        CC f 00893d; o ffe000 12 10 5; m ffe000 30 20 7; s ffe000 46 8 2.5; s ffe000 46 33 2.5; s ffe000 39 18 2.5; s ffe000 53 16 2.5
        CD f 007fff; w f7d618 12 M0,40L60,0; w ce1021 8 M0,40L60,0; s f7d618 10 9 7
        CF h 003082 ffffff 289728 ffce00; r d21034 26 0 8 40; s ffce00 8 5 4.5
        CG f 009543; p fbde4a M0,40L40,0H60L20,40Z; p dc241f M60,0V40H20Z
        CH f da291c; g ffffff 30 20 24
        CI v ff8200 ffffff 009a44
        CK f 012169; u; c ffffff 12 45 20 9 2
        CL h ffffff d52b1e; r 0039a6 0 0 20 20; s ffffff 10 10 6
        CM v 007a5e ce1126 fcd116; s fcd116 30 20 6
        CN f ee1c25; s ffff00 10 10 6; s ffff00 20 4 2; s ffff00 24 8 2; s ffff00 24 14 2; s ffff00 20 18 2
        CO h fcd116:2 003893 ce1126
        CR h 002b7f ffffff ce1126:2 ffffff 002b7f
        CU h 002a8f ffffff 002a8f ffffff 002a8f; t cb1515 27; s ffffff 9 20 6
        CV f 003893; r ffffff 0 20 60 10; r cf2027 0 23.3 60 3.4; c f7d116 10 22 25 9 2
        CW f 002b7f; r f9e814 0 26 60 5; s ffffff 9 8 3.5; s ffffff 17 14 5
        CX f 0021ad; p 1c8a42 M0,0H60V40Z; o ffc639 30 20 6; o 1c8a42 30 20 4
        CY f ffffff; p d57800 M17,19Q27,16,43,8Q36,17,39,20Q30,26,24,24Q18,23,17,19Z; w 4e5b31 1.8 M20,29Q30,37,40,29
        CZ h ffffff d7141a; t 11457e 30
        DE h 000000 dd0000 ffce00
        DJ h 6ab2e7 12ad2b; t ffffff 34; s d7141a 11 20 6
        DK f c8102e; n ffffff 6
        DM f 006b3f; r fcd116 25 0 10 40; r fcd116 0 15 60 10; r 000000 28 0 7 40; r 000000 0 18 60 7; r ffffff 32 0 3 40; r ffffff 0 22 60 3; o d41c30 30 20 9; q 009e49 30 20 6 1.5; o 5b3d8f 30 20 3
        DO f ce1126; r 002d62 0 0 30 20; r 002d62 30 20 30 20; + ffffff 7; o 006b3f 30 20 2.5
        DZ v 006233 ffffff; m d21034 29 20 9; s d21034 34 20 5
        EC h ffdd00:2 034ea2 ed1c24; o 7fb2e5 30 18 6; w 452c25 2 M24,9L30,12L36,9
        EE h 0072ce 000000 ffffff
        EG h ce1126 ffffff 000000; p c09300 M30,14L32,16L35,15V24L32,26H28L25,24V15L28,16Z
        EH h 000000 ffffff 007a3d; t c4111b 22; m c4111b 33 20 5.5; s c4111b 37 20 3
        ER h 43b02a 418fde; t ea0437 60; q ffc72c 18 20 7 1.8; w ffc72c 1.8 M18,14V27
        ES h aa151b f1bf00:2 aa151b; p aa151b M15,14H25V22Q20,28,15,22Z; r f1bf00 17 16 6 3
        ET h 078930 fcdd09 da121a; o 0f47af 30 20 10; w fcdd09 1.4 M30,12L34.7,26.5L22.4,17.5H37.6L25.3,26.5Z
        FI f ffffff; n 002f6c 11
        FJ f 68bfe5; u; p ffffff M38,13H52V25Q45,33,38,25Z; r d21034 38 13 14 4; + 68bfe5 0; w d21034 1.4 M45,17V30M38,22H52
        FK f 012169; u; o ffffff 45 20 8; p 5aa02c M39,17H51V21H39Z; r 3a75c4 39 22 12 3
        FM f 75b2dd; s ffffff 30 8 4; s ffffff 30 32 4; s ffffff 15 20 4; s ffffff 45 20 4
        FO f ffffff; n 003897 10; n d72828 5
        FR v 0055a4 ffffff ef4135
        GA h 009e60 fcd116 3a75c4
        GB U
        GD f ce1126; r fcd116 6 6 48 28; p 007a5e M6,6L30,20L6,34ZM54,6L30,20L54,34Z; o ce1126 30 20 7; s fcd116 30 20 6; a fcd116 3 1 15 3 15 2.4; a fcd116 3 1 15 37 15 2.4
        GE f ffffff; + ff0000 8; g ff0000 13 8 8; g ff0000 47 8 8; g ff0000 13 32 8; g ff0000 47 32 8
        GF v 0055a4 ffffff ef4135
        GG f ffffff; + e8112d 10; w f9dd16 4 M30,6V34M12,20H48
        GH h ce1126 fcd116 006b3f; s 000000 30 20 6.5
        GI h ffffff:2 da000c; p da000c M18,22V13H21V10H24V13H28V8H32V13H36V10H39V13H42V22Z; w f8d80e 2 M30,22V33
        GL h ffffff d00c33; o d00c33 24 20 12; p ffffff M12,20A12,12,0,0,0,36,20Z
        GM h ce1126:6 ffffff 0c1c8c:4 ffffff 3a7728:6
        GN v ce1126 fcd116 009460
        GP v 0055a4 ffffff ef4135
        GQ h 3e9a00 ffffff e32118; t 0073ce 14; p 3e9a00 M26,18Q30,13,34,18Z; r 7a5a32 29 18 2 6
        GR h 0d5eaf ffffff 0d5eaf ffffff 0d5eaf ffffff 0d5eaf ffffff 0d5eaf; r 0d5eaf 0 0 22.2 22.2; r ffffff 8.9 0 4.4 22.2; r ffffff 0 8.9 22.2 4.4
        GS f 012169; u; o ffffff 45 20 8; p 3a9a4a M40,15H50V22Q45,28,40,22Z
        GT v 4997d0 ffffff 4997d0; q 448127 30 20 4.5 1.6
        GU f c62139; r 00297b 2 2 56 36; p 5fc3e8 M30,9Q38,20,30,31Q22,20,30,9Z; r f0e6b4 25.5 21 9 5
        GW h fcd116 009e49; r ce1126 0 0 20 40; s 000000 10 20 7
        GY f 009e49; t ffffff 60; t fcd116 56; t 000000 31; t ce1126 27
        HK f de2910; p ffffff M30,19Q24,13,30,8Q35,13,30,19ZM31,20Q32,11,39,14Q39,21,31,20ZM30.5,21Q39,23,36,30Q29,28,30.5,21ZM29.5,21Q31,28,24,30Q21,23,29.5,21ZM29,20Q21,21,21,14Q28,11,29,20Z
        HM f 012169; u; s ffffff 15 31 5.5; s ffffff 45 8 3; s ffffff 45 34 3; s ffffff 37 19 3; s ffffff 53 16 3
        HN h 00bce4 ffffff 00bce4; s 00bce4 30 20 2.2; s 00bce4 24 17 2.2; s 00bce4 36 17 2.2; s 00bce4 24 23 2.2; s 00bce4 36 23 2.2
        HR h ff0000 ffffff 171796; r ff0000 24 11 12 15; p ffffff M27,11H30V14H27ZM33,11H36V14H33ZM24,14H27V17H24ZM30,14H33V17H30ZM27,17H30V20H27ZM33,17H36V20H33ZM24,20H27V23H24ZM30,20H33V23H30ZM27,23H30V26H27ZM33,23H36V26H33Z
        HT h 00209f d21034; r ffffff 22 13 16 14; w 016a16 1.8 M30,15V25M26,17L30,20L34,17; r f1b517 26 23 8 2
        HU h ce2939 ffffff 477050
        ID h ce1126 ffffff
        IE v 169b62 ffffff ff883e
        IL f ffffff; r 0038b8 0 5 60 6; r 0038b8 0 29 60 6; w 0038b8 1.4 M30,12.5L36.5,23.7H23.5ZM30,27.5L23.5,16.3H36.5Z
        IM f cf142b; w ffffff 3 M30,20V10L38,12M30,20L38.7,25L33,31M30,20L21.3,25L19,17
        IN h ff9933 ffffff 138808; q 000080 30 20 5.4 1; w 000080 0.7 M30,15V25M25,20H35M26.5,16.5L33.5,23.5M33.5,16.5L26.5,23.5
        IO f ffffff; w 0000cd 2.5 M0,5Q5,2,10,5T20,5T30,5T40,5T50,5T60,5M0,13Q5,10,10,13T20,13T30,13T40,13T50,13T60,13M0,21Q5,18,10,21T20,21T30,21T40,21T50,21T60,21M0,29Q5,26,10,29T20,29T30,29T40,29T50,29T60,29M0,37Q5,34,10,37T20,37T30,37T40,37T50,37T60,37; u
        IQ h ce1126 ffffff 000000; w 007a3d 2.4 M18,22H24V17M27,22H33V17M36,22H42V17
        IR h 239f40 ffffff da0000; w da0000 1.6 M30,15V25M27,17Q24,22,29,24M33,17Q36,22,31,24
        IS f 02529c; n ffffff 10; n dc1e35 5
        IT v 009246 ffffff ce2b37
        JE f ffffff; X df112d 5; p df112d M26,3H34V10Q30,14,26,10Z
        JM f 009b3a; p 000000 M0,0L30,20L0,40ZM60,0L30,20L60,40Z; X fed100 8
        JO h 000000 ffffff 007a3d; t ce1126 30; s ffffff 10 20 4
        JP f ffffff; o bc002d 30 20 12
        KE h 000000:6 ffffff bb0000:6 ffffff 006600:6; p ffffff M30,5Q40,20,30,35Q20,20,30,5Z; p bb0000 M30,7Q37,20,30,33Q23,20,30,7Z; o ffffff 30 20 2.2
        KG f e8112d; o ffef00 30 20 9; q e8112d 30 20 5 1.2; w e8112d 1 M25.5,18Q30,21,34.5,18M25.5,22Q30,19,34.5,22
        KH h 032ea1 e00025:2 032ea1; p ffffff M19,28V23H22V17L24,14L26,17V15L30,10L34,15V17L36,14L38,17V23H41V28Z
        KI f ce1126; o fcd116 30 20 8; r 003f87 0 21 60 19; w ffffff 2.4 M0,25Q5,22,10,25T20,25T30,25T40,25T50,25T60,25M0,31Q5,28,10,31T20,31T30,31T40,31T50,31T60,31M0,37Q5,34,10,37T20,37T30,37T40,37T50,37T60,37
        KM h ffc61e ffffff ce1126 3a75c4; t 3d8e33 30; m ffffff 9 20 7; s ffffff 14 15 1.6; s ffffff 14 20 1.6; s ffffff 14 25 1.6
        KN f ce1126; p 009e49 M0,0H60L0,40Z; w fcd116 16 M-6,44L66,-4; w 000000 11 M-6,44L66,-4; s ffffff 21 26 4.5; s ffffff 39 14 4.5
        KP h 024fa2:6 ffffff ed1c27:15 ffffff 024fa2:6; o ffffff 22 20 8.5; s ed1c27 22 20 8
        KR f ffffff; o cd2e3a 30 20 9; p 0047a0 M21,20A4.5,4.5,0,0,0,30,20A4.5,4.5,0,0,1,39,20A9,9,0,0,1,21,20Z; w 000000 1.5 M9,12L14,5M11,13.5L16,6.5M13,15L18,8M42,32L47,25M44,33.5L49,26.5M46,35L51,28M42,8L47,15M44,6.5L49,13.5M46,5L51,12M9,28L14,35M11,26.5L16,33.5M13,25L18,32
        KW h 007a3d ffffff ce1126; p 000000 M0,0L15,13.3V26.7L0,40Z
        KY f 012169; u; o ffffff 45 20 8; p 3a75c4 M40,15H50V22Q45,28,40,22Z; r cf142b 40 15 10 3
        KZ f 00afca; o fec50c 31 16 6; w fec50c 2.6 M19,22Q31,34,43,22; r fec50c 3 2 2.5 36
        LA h ce1126 002868:2 ce1126; o ffffff 30 20 8
        LB h ed1c24 ffffff:2 ed1c24; p 00a651 M30,11L36,18H33L39,24H35L41,29H31V31H29V29H19L25,24H21L27,18H24Z
        LC f 66ccff; p ffffff M30,4L43,35H17Z; p 000000 M30,9L41,35H19Z; p fcd116 M30,22L43,35H17Z
        LI h 002b7f ce1126; p ffd83d M9,15V8L12,11L15,6L18,11L21,8V15Z
        LK f ffb700; r 005641 3 3 8 34; r df7500 11 3 8 34; r 8d2029 23 3 34 34; p ffb700 M32,30V24L30,17L36,12L40,16L47,15L50,19L47,21L49,30H46L44,24H38L36,30Z
        LR h bf0a30 ffffff bf0a30 ffffff bf0a30 ffffff bf0a30 ffffff bf0a30 ffffff bf0a30; r 002868 0 0 18.2 18.2; s ffffff 9 9.5 7
        LS h 00209f:3 ffffff:4 009543:3; p 000000 M30,13L32,18L37,26H23L28,18Z
        LT h fdb913 006a44 c1272d
        LU h ed2939 ffffff 00a1de
        LV h 9e3039:2 ffffff 9e3039:2
        LY h e70013 000000:2 239e46; m ffffff 28 20 6; s ffffff 34 20 3.5
        MA f c1272d; w 006233 1.8 M30,11L35.3,27.3L21.4,17.2H38.6L24.7,27.3Z
        MC h ce1126 ffffff
        MD v 0046ae ffd200 cc092f; p 8a4b20 M30,12L33,15L36,14V22L30,28L24,22V14L27,15Z
        ME f d3ae3b; r c40308 2.5 2.5 55 35; p d3ae3b M30,11L33,14L35,10L37,14L43,12V19L46,22L39,24L34,31H26L21,24L14,22L17,19V12L23,14L25,10L27,14Z
        MF v 0055a4 ffffff ef4135
        MG h fc3d32 007e3a; r ffffff 0 0 20 40
        MH f 003893; p dd7500 M0,39L60,4V13Z; p ffffff M0,39L60,13V22Z; s ffffff 13 12 9
        MK f d20000; p ffe600 M26,0H34L30,20ZM26,40H34L30,20ZM0,14V26L30,20ZM60,14V26L30,20ZM0,0H9L30,20L0,6ZM60,0H51L30,20L60,6ZM0,40H9L30,20L0,34ZM60,40H51L30,20L60,34Z; o d20000 30 20 8; o ffe600 30 20 6.5
        ML v 14b53a fcd116 ce1126
        MM h fecb00 34b233 ea2839; s ffffff 30 21 14
        MN v c4272f 015197 c4272f; p f9cf02 M5,19H8V33H5ZM12,19H15V33H12ZM8,20H12L10,23ZM8,29H12L10,32Z; o f9cf02 10 13 3; p f9cf02 M10,5L12,9H8Z
        MO f 00785e; s fbd116 30 8 3; p ffffff M30,14Q35,20,30,27Q25,20,30,14ZM20,18Q28,18,29,27Q21,27,20,18ZM40,18Q32,18,31,27Q39,27,40,18Z; w ffffff 1.4 M21,30H39M23,33H37
        MP f 0071bc; q b5b5b5 30 20 11 3; s ffffff 30 20 9
        MQ v 0055a4 ffffff ef4135
        MR h cd2a3e 00a95c:4 cd2a3e; w ffd700 3 M18,16Q30,34,42,16; s ffd700 30 14 4.5
        MS f 012169; u; p 9ec7e8 M39,12H51V24Q45,32,39,24Z; r 65a341 39 22 12 3
        MT v ffffff cf142b; g 96979f 8 8 8
        MU h ea2839 1a206d ffd500 00a551
        MV f d21034; r 007e3a 10 9 40 22; m ffffff 31 20 8
        MW h 000000 ce1126 339e35; o ce1126 30 13.3 7; r ce1126 0 13.3 60 8
        MX v 006847 ffffff ce1126; p 8a5a2b M26,15L32,14L35,19L32,24H27L25,20Z; w 3f8f4f 1.5 M24,23Q30,30,36,23
        MY h cc0001 ffffff cc0001 ffffff cc0001 ffffff cc0001 ffffff cc0001 ffffff cc0001 ffffff cc0001 ffffff; r 010066 0 0 30 22.8; m ffcc00 12 11.4 8; s ffcc00 20 11.4 5.5
        MZ h 009639:6 ffffff 000000:6 ffffff ffd100:6; t d21034 27; s ffd100 9 20 7; w 000000 1.5 M6,24L13,16
        NA f 009543; p 003580 M0,0H60L0,40Z; w ffffff 16 M-6,44L66,-4; w d21034 11 M-6,44L66,-4; o ffce00 13 10 5
        NC v 0055a4 ffffff ef4135
        NE h e05206 ffffff 0db02b; o e05206 30 20 5.5
        NF v 198200:7 ffffff:9 198200:7; p 198200 M30,5L37,30H31V35H29V30H23Z
        NG v 008751 ffffff 008751
        NI h 0067c6 ffffff 0067c6; w c8a400 1.2 M30,15L35.5,24.5H24.5Z; r 5fb5d9 27 21 6 2.5
        NL h ae1c28 ffffff 21468b
        NO f ba0c2f; n ffffff 10; n 00205b 5
        NP f ffffff; p 003893 M11,0L46,21H26L46,40H11Z; p dc143c M13,4L39,19H21L41,38H13Z; m ffffff 19 12 3.5; s ffffff 20 29 5
        NR f 002b7f; r ffc61e 0 18.5 60 3; s ffffff 15 29 6
        NU f fedd00; u; o 012169 15 10 4.5; s fedd00 15 10 4
        NZ f 012169; u; s ffffff 45 8 4; s cc142b 45 8 2.8; s ffffff 45 33 4.4; s cc142b 45 33 3.2; s ffffff 38 18 4; s cc142b 38 18 2.8; s ffffff 52 17 3.6; s cc142b 52 17 2.4
        OM h ffffff db161b 008000; r db161b 0 0 17 40; w ffffff 1.5 M5,4L12,11M12,4L5,11
        PA f ffffff; r d21034 30 0 30 20; r 005293 0 20 30 20; s 005293 15 10 6; s d21034 45 30 6
        PE v d91023 ffffff d91023
        PF h ce1126 ffffff:2 ce1126; o f9a61c 30 18 6; r 083d9c 24 21 12 4
        PG f 000000; p ce1126 M0,0H60V40Z; p fcd116 M34,12Q40,6,48,8L43,12L50,17L41,15L38,20Z; s ffffff 15 18 2.4; s ffffff 9 25 2.4; s ffffff 21 25 2.4; s ffffff 15 34 2.8
        PH h 0038a8 ce1126; t ffffff 34; o fcd116 12 20 5; s fcd116 4 6 2.4; s fcd116 4 34 2.4; s fcd116 28 20 2.4
        PK f 01411c; r ffffff 0 0 15 40; m ffffff 37 20 10; s ffffff 43 15 4.5
        PL h ffffff dc143c
        PM v 0055a4 ffffff ef4135
        PN f 012169; u; p 3a75c4 M39,14H51V25Q45,33,39,25Z; p 3a9a4a M39,25L45,16L51,25Q45,33,39,25Z
        PR h ed0000 ffffff ed0000 ffffff ed0000; t 0050f0 30; s ffffff 10 20 6.5
        PS h 000000 ffffff 007a3d; t ce1126 21
        PT f ff0000; r 006600 0 0 24 40; o ffff00 24 20 8; p ff0000 M19,14H29V22Q24,29,19,22Z; p ffffff M21,16H27V21Q24,26,21,21Z
        PW f 0099ff; o ffff00 27 20 10
        PY h d52b1e ffffff 0038a8; q 009b3a 30 20 4.6 1.2; s fedf00 30 20 2.6
        QA f 8a1538; p ffffff M0,0H17L24,2.2L17,4.4L24,6.7L17,8.9L24,11.1L17,13.3L24,15.6L17,17.8L24,20L17,22.2L24,24.4L17,26.7L24,28.9L17,31.1L24,33.3L17,35.6L24,37.8L17,40H0Z
        RE v 0055a4 ffffff ef4135
        RO v 002b7f fcd116 ce1126
        RS h c6363c 0c4076 ffffff; p ffffff M22,9L25,12L28,10V20L22,28L16,20V10L19,12Z; p c6363c M19,15H25V20Q22,24,19,20Z
        RU h ffffff 0039a6 d52b1e
        RW h 00a1de:2 fad201 20603d; o e5be01 50 9 5
        SA f 165d31; w ffffff 2 M14,11V17H20V11M24,11V17H30M34,11V17H40V12M44,11V17; w ffffff 1.6 M15,26H45M41,23V29
        SB f 215b33; p 0051ba M0,0H60L0,40Z; w fcd116 3.5 M0,40L60,0; s ffffff 6 5 2.5; s ffffff 18 5 2.5; s ffffff 12 10 2.5; s ffffff 6 15 2.5; s ffffff 18 15 2.5
        SC f 003f87; p fcd856 M0,40L20,0H40Z; p d62828 M0,40L40,0H60V13.3Z; p ffffff M0,40L60,13.3V26.7Z; p 007a3d M0,40L60,26.7V40Z
        SD h d21034 ffffff 000000; t 007229 20
        SE f 006aa7; n fecc00 8
        SG h ed2939 ffffff; m ffffff 12 10 7.5; c ffffff 5 18 10 4 1.6
        SH f 012169; u; p 3a75c4 M39,12H51V24Q45,32,39,24Z; r ffdd00 39 12 12 4
        SI h ffffff 005ce5 ed1c24; p 005ce5 M10,6H22V17Q16,25,10,17Z; p ffffff M11,18L14,13L16,10L18,13L21,18Q16,24,11,18Z
        SJ f ba0c2f; n ffffff 10; n 00205b 5
        SK h ffffff 0b4ea2 ee1c25; p ffffff M8,9H28V23Q18,36,8,23Z; p ee1c25 M9.5,10.5H26.5V23Q18,33.5,9.5,23Z; w ffffff 2 M18,13V26M14.5,16H21.5M13,20H23; p 0b4ea2 M11,26Q14,22,18,26Q22,22,25,26Q18,34,11,26Z
        SL h 1eb53a ffffff 0072c6
        SM h ffffff 5eb6e4; p 65c7ff M25,14H35V21Q30,28,25,21Z; w c09a2b 1.4 M24,11L27,13L30,10L33,13L36,11
        SN v 00853f fdef42 e31b23; s 00853f 30 20 6
        SO f 4189dd; s ffffff 30 20 9
        SR h 377e3f:2 ffffff b40a2d:4 ffffff 377e3f:2; s ecc81d 30 20 7.5
        SS h 000000:6 ffffff da121a:6 ffffff 078930:6; t 0f47af 30; s fcdd09 10 20 6
        ST h 12ad2b:2 ffce00:3 12ad2b:2; t d21034 16; s 000000 29 20 5.5; s 000000 46 20 5.5
        SV h 0f47af ffffff 0f47af; q 2a8a3a 30 20 4.6 1.4; p ffd83d M30,17L33,22H27Z
        SX h dc171d 012a87; t ffffff 30; p 81c5e6 M6,15H14V22Q10,28,6,22Z
        SY h 007a3d ffffff 000000; s ce1126 17 20 5; s ce1126 30 20 5; s ce1126 43 20 5
        SZ h 3e5eb9:3 ffd900 b10c0c:8 ffd900 3e5eb9:3; w ffd900 1.2 M9,16H51M9,24H51; p 000000 M12,20Q21,11,30,11V29Q21,29,12,20Z; p ffffff M48,20Q39,11,30,11V29Q39,29,48,20Z
        TC f 012169; u; p ffce00 M39,12H51V24Q45,32,39,24Z; o c4549b 42 17 2; o d2812f 48 17 2; r 3a9a4a 44 21 2 6
        TD v 002664 fecb00 c60c30
        TF f 002395; r 0055a4 0 0 10 20; r ffffff 10 0 10 20; r ef4135 20 0 10 20; w ffffff 2 M42,18H52M47,18V30M42,30H52
        TG h 006a4e ffce00 006a4e ffce00 006a4e; r d21034 0 0 24 24; s ffffff 12 12.5 8
        TH h a51931 f4f5f8 2d2a4a:2 f4f5f8 a51931
        TJ h cc0000:2 ffffff:3 006600:2; p f8c300 M25,23V18L28,20L30,16L32,20L35,18V23Z; s f8c300 30 13 1.6; s f8c300 24 15 1.4; s f8c300 36 15 1.4
        TK f 00247d; p fed100 M20,27Q36,22,44,7Q48,18,52,26Z; w fed100 1.6 M17,30H53; s ffffff 10 6 2.2; s ffffff 5 12 2.2; s ffffff 15 12 2.2; s ffffff 10 20 2.6
        TL f dc241f; t ffc726 32; t 000000 21; s ffffff 7 20 5.5
        TM f 00843d; r d22630 6 0 10 40; w ffffff 1.4 M11,5L14,9L11,13L8,9ZM11,16L14,20L11,24L8,20ZM11,27L14,31L11,35L8,31Z; m ffffff 27 10 6; s ffffff 32 6 1.5; s ffffff 35 10 1.5; s ffffff 32 14 1.5
        TN f e70013; o ffffff 30 20 10.5; m e70013 30 20 7; s e70013 33 20 4.5
        TO f c10000; r ffffff 0 0 26 20; g c10000 13 10 14
        TR f e30a17; m ffffff 22 20 10.5; s ffffff 35 20 5.5
        TT f da1a35; w ffffff 17 M-6,-8L66,48; w 000000 12 M-6,-8L66,48
        TV f 5b97b1; u; s ffce00 36 34 2.4; s ffce00 42 30 2.4; s ffce00 42 36 2.4; s ffce00 46 25 2.4; s ffce00 50 20 2.4; s ffce00 50 27 2.4; s ffce00 54 14 2.4; s ffce00 54 8 2.4; s ffce00 47 15 2.4
        TW f fe0000; r 000095 0 0 30 20; c ffffff 12 15 10 5 2.2; o 000095 15 10 5; o ffffff 15 10 4.2
        TZ f 00a3dd; p 1eb53a M0,0H60L0,40Z; w fcd116 17 M-6,44L66,-4; w 000000 11 M-6,44L66,-4
        UA h 0057b7 ffd700
        UG h 000000 fcdc04 d90000 000000 fcdc04 d90000; o ffffff 30 20 6.5; p 5c5c5c M28,16L32,15L31,19L33,23H28L29,19Z
        UM h b22234 ffffff b22234 ffffff b22234 ffffff b22234 ffffff b22234 ffffff b22234 ffffff b22234; r 3c3b6e 0 0 24 21.5; a ffffff 6 5 2.6 2.6 3.9 1.5
        US h b22234 ffffff b22234 ffffff b22234 ffffff b22234 ffffff b22234 ffffff b22234 ffffff b22234; r 3c3b6e 0 0 24 21.5; a ffffff 6 5 2.6 2.6 3.9 1.5
        UY h ffffff 0038a8 ffffff 0038a8 ffffff 0038a8 ffffff 0038a8 ffffff; r ffffff 0 0 22 22.2; o fcd116 11 11 6; q a8780a 11 11 4 0.8
        UZ h 0099b5:6 ce1126:0.5 ffffff:6 ce1126:0.5 1eb53a:6; m ffffff 9 6.5 4.5; a ffffff 4 3 15 3 3.4 1.2
        VA v ffe000 ffffff; w c0a030 2 M40,12L50,27M50,12L40,27; q c0a030 45 11 2.5 1.4
        VC v 0072c6 fcd116:2 009e60; p 009e60 M24,9L28,16L24,23L20,16ZM36,9L40,16L36,23L32,16ZM30,20L34,27L30,34L26,27Z
        VE h ffcc00 00247d cf142b; s ffffff 18 24 2; s ffffff 21 20 2; s ffffff 25 17.5 2; s ffffff 29 16.3 2; s ffffff 33 16.3 2; s ffffff 37 17.5 2; s ffffff 41 20 2; s ffffff 44 24 2
        VG f 012169; u; p 006129 M39,12H51V24Q45,32,39,24Z; r ffffff 44 15 2 11
        VI f ffffff; p f4c53d M30,9L33,13L45,9L41,18L46,22L36,24L34,32H26L24,24L14,22L19,18L15,9L27,13Z; p 0045a6 M26,16H34V22Q30,28,26,22Z
        VN f da251d; s ffff00 30 20 11
        VU h d21034 009543; w 000000 11 M-3,-3L26,20H64M-3,43L26,20; w fdce12 3.4 M-3,-3L26,20H64M-3,43L26,20; t 000000 21; q fdce12 8 20 4.5 1.6
        WF v 0055a4 ffffff ef4135
        WS f ce1126; r 002b7f 0 0 30 20; s ffffff 15 4 2.4; s ffffff 9 9 2.4; s ffffff 21 8 2.4; s ffffff 15 16 3; s ffffff 18 11 1.6
        XK f 244aa5; p d0a650 M30,14L37,19L39,25L32,28L28,34L24,27L21,21L26,19Z; s ffffff 17 12 2; s ffffff 22 9.5 2; s ffffff 27 8.3 2; s ffffff 33 8.3 2; s ffffff 38 9.5 2; s ffffff 43 12 2
        YE h ce1126 ffffff 000000
        YT v 0055a4 ffffff ef4135
        ZA h e03c31 001489; w ffffff 13.3 M-6,-4L28,20H64M-6,44L28,20; w 007749 8 M-6,-4L28,20H64M-6,44L28,20; t ffb81c 21; p 000000 M0,4L16,20L0,36Z
        ZM f 198a00; r de2010 42 16 6 24; r 000000 48 16 6 24; r ef7d00 54 16 6 24; p ef7d00 M43,7L49,9L51,7L53,9L59,7L54,12H48Z
        ZW h 006400 ffd200 d40000 000000 d40000 ffd200 006400; t 000000 27; t ffffff 25; s d40000 8 20 7; p ffd200 M6,24V18L8,15L11,18L9,24Z
        """;
}
