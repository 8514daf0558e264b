/*
 * Holds the look of the medals as plain text: a table with a line for each medal, and the line
 * drawings that go on them. MedalContent splits the table and registers a picture for each line.
 * Its last column names either a case of Sign or a country whose flag is looked up in
 * CountryFlags. Sign answers with SVG path data, and with an empty string for names it does not
 * have, country codes among them, so a misspelt sign raises no error here. The figures 1 to 9
 * among its cases match the tiers of championship medals and the places on division medals.
 */
namespace Quarvel.Corvane;

/// <summary>
/// How the medals look, a line each: the form, the metal, the colours of the ribbon and of its stripe, and what the enamel shows, which is a
/// sign of <see cref="Sign"/> or the flag of a country. Those for the same kind of deed share form and ribbon.
/// </summary>
static class MedalDesigns
{
    /// <summary>
    /// Order and number of the six words matter, the spaces between them do not. "FleetCollectorUSA
    /// rose gold 0a3161 b31942 US" becomes the key "Textures/Medals/FleetCollectorUSA", a rose of
    /// gold, a ribbon 0a3161 with the stripe b31942, and a search for the flag "US". Colours stand
    /// without "#". The first word must be a MedalType, or registration throws; a missing later
    /// word shows only when that medal is drawn. No blank lines may stand in between, as
    /// MedalContent reads the first word of each line. The raw string adds no line break after the
    /// last medal.
    /// </summary>
    public const string Lines = """
        BattleshipSurvivor     round silver 1f5fa8 e9eef4 battleship
        CarrierSurvivor        round silver 1f5fa8 e9eef4 carrier
        CruiserSurvivor        round silver 1f5fa8 e9eef4 cruiser
        DestroyerSurvivor      round silver 1f5fa8 e9eef4 destroyer
        SubmarineSurvivor      round silver 1f5fa8 e9eef4 submarine
        PatrolboatSurvivor     round silver 1f5fa8 e9eef4 boat
        SeaFortressSurvivor    round silver 1f5fa8 e9eef4 fortress
        BattleshipExpert       star  gold   a62a2a e6c75a battleship
        CarrierExpert          star  gold   a62a2a e6c75a carrier
        CruiserExpert          star  gold   a62a2a e6c75a cruiser
        DestroyerExpert        star  gold   a62a2a e6c75a destroyer
        SubmarineExpert        star  gold   a62a2a e6c75a submarine
        PatrolboatExpert       star  gold   a62a2a e6c75a boat
        SeaFortressExpert      star  gold   a62a2a e6c75a fortress
        FleetCollectorUSA      rose  gold   0a3161 b31942 US
        FleetCollectorUK       rose  gold   012169 c8102e GB
        FleetCollectorGERMAN   rose  gold   1a1a1a ffcc00 DE
        FleetCollectorFRENCH   rose  gold   0055a4 ef4135 FR
        FleetCollectorMEXICAN  rose  gold   006341 c8102e MX
        FleetCollectorSPANISH  rose  gold   aa151b f1bf00 ES
        FleetCollectorTURKISH  rose  gold   c8102e ffffff TR
        FleetCollectorITALIAN  rose  gold   008c45 cd212a IT
        FleetCollectorPOLISH   rose  gold   c8102e f4f4f4 PL
        FleetCollectorRUSSIAN  rose  gold   0039a6 d52b1e RU
        FleetCollectorJAPANESE rose  gold   e9e9ec bc002d JP
        FleetCollectorBRAZIL   rose  gold   009c3b ffdf00 BR
        FleetCollectorINDIA    rose  gold   ff9933 138808 IN
        Domination             cross gold   1e6b45 e6c75a ship
        GreaterDomination      cross gold   1e6b45 e9eef4 crown
        PhyrrusAward           cross bronze 5a4632 c8ccd2 wreck
        NobleDefeat            round bronze 3a3f4a c8ccd2 halfmast
        TurnedAround           star  silver 0f7a86 e9eef4 turn
        MutualDestruction      star  bronze 23262e d8641e burst
        NeedleInAHaystack      round gold   b98a1a f6e7b0 needle
        Sharpshooter           star  gold   1f5fa8 e9eef4 crosshair
        GoodShooting           round silver 1e6b45 e9eef4 target
        SixthSense             round silver a62a2a 1a2c48 eye
        VictoryMedal           round gold   1f5fa8 e6c75a victory
        MedalOfHonor           cross silver 4f7fc0 e9eef4 star
        GreaterMedalOfHonor    cross gold   4f7fc0 e6c75a laurel
        MedalOfBravery         cross bronze a62a2a e9eef4 sword
        OfficerMedal           rose  bronze 12284a e6c75a chevrons
        CaptainsCross          cross silver 12284a e6c75a anchor
        AdmiralBaton           rose  gold   12284a e6c75a baton
        DiamondStar            star  silver 6fb8d6 ffffff gem
        FirstFightSingleplayer round bronze 0f7a86 e6c75a 1
        FirstFightMultiplayer  round bronze 7a3fa0 e6c75a sabres
        FirstBlood             round silver 7d1220 e9eef4 drop
        PlundererMedal         rose  silver 6b4a1e e6c75a chest
        BronzeMultiplayerMedal star  bronze 7a3fa0 e9eef4 people
        SilverMultiplayerMedal star  silver 7a3fa0 e9eef4 people
        GoldMultiplayerMedal   star  gold   7a3fa0 e9eef4 people
        FriendsInWar           round silver 1e6b45 e6c75a people
        MedalOfExcellence      star  gold   12284a e9eef4 star
        Streakbreaker          round silver d8641e 1a2c48 chain
        """;

    /// <summary>Lines on a field of 24 × 24.</summary>
    public static string Sign(string name) => name switch
    {
        "battleship" => "M1.5 15H22.5L19.5 19H5ZM5 15V12H9V15M15.5 15V12H19.5V15M5 13H2M19.5 13H22.5M10.5 15V8H14V15M12.2 8V4.5",
        "carrier" => "M1.5 12.5H22.5L19 18.5H5ZM14.5 12.5V8H18V12.5M16.2 8V5.5M3.5 9.7H10M7.5 6.8L10 9.7",
        "cruiser" => "M2 15H22L18.5 19H5.5ZM6.5 15L8 8.5H11.5L10.5 15M13.5 15L14.5 10.5H17.5L17 15M9 5.8Q11 3.5 13.5 4.8",
        "submarine" => "M2 15.5Q2 12.5 6.5 12.5H17.5Q22 12.5 22 15.5Q22 18.5 17.5 18.5H6.5Q2 18.5 2 15.5ZM9.5 12.5V8.5H14V12.5M12 8.5V5H15",
        "destroyer" => "M2 14H22L17.5 18.5H6ZM7.5 14V11H12.5V14M10 11V4.5L15.5 6.7L10 9",
        "boat" => "M4 12.5H20.5L17 16.5H7ZM8.5 12.5V8.5H13L15 12.5M2.5 20.5Q5 18.5 7.5 20.5T12.5 20.5T17.5 20.5T22 20.5",
        "fortress" => "M7 18.5V10.5H5V5H8V7H10.5V5H13.5V7H16V5H19V10.5H17V18.5ZM10.5 18.5V15.5Q12 13 13.5 15.5V18.5M3 21.5H21",
        "ship" => "M3 10H21L18.4 14H5.6ZM9 10V5H13V10M4.5 18.5Q7 16.5 9.5 18.5T14.5 18.5T19.5 18.5",
        "crown" => "M4 8L8.5 12L12 5L15.5 12L20 8L18 16.5H6ZM6 20H18",
        "wreck" => "M4 8L19 14.5L15 18L4 13.5ZM10 10.5L13 4.5M3 21Q5.5 19 8 21T13 21T18 21T22 20.5",
        "halfmast" => "M7 3V21M7 9Q11 7.5 14 9.5T20 9V16Q16.5 17.5 13.5 15.7T7 16",
        "turn" => "M19.5 12A7.5 7.5 0 1 1 16.5 6M16.8 2V6.4H12.4",
        "burst" => "M12 2.5L13.8 8.2L19.5 4.5L16.2 10.2L21.5 12L16.2 13.8L19.5 19.5L13.8 15.8L12 21.5L10.2 15.8L4.5 19.5L7.8 13.8L2.5 12L7.8 10.2L4.5 4.5L10.2 8.2Z",
        "needle" => "M4 20L16 8M20.5 3.5Q22 7 18.5 10Q15 12 14 10Q13.5 8 16 5.5Q19 3 20.5 3.5M3.5 8H9M14 19H20.5M3.5 13H7M17.5 15H21",
        "crosshair" => "M12 5A7 7 0 1 1 12 19A7 7 0 1 1 12 5M12 2V8M12 16V22M2 12H8M16 12H22",
        "target" => "M12 3A9 9 0 1 1 12 21A9 9 0 1 1 12 3M12 7.5A4.5 4.5 0 1 1 12 16.5A4.5 4.5 0 1 1 12 7.5M12 11.5V12.5",
        "eye" => "M2.5 12Q12 3 21.5 12Q12 21 2.5 12ZM12 9A3 3 0 1 1 12 15A3 3 0 1 1 12 9",
        "victory" => "M7.5 4L12 16L16.5 4M4 9Q3 17 9 20M20 9Q21 17 15 20",
        "star" => "M12 3L14.7 9.2L21.4 9.8L16.3 14.2L17.8 20.8L12 17.3L6.2 20.8L7.7 14.2L2.6 9.8L9.3 9.2Z",
        "laurel" => "M12 3L13.9 7.4L18.6 7.8L15 10.9L16.1 15.5L12 13L7.9 15.5L9 10.9L5.4 7.8L10.1 7.4ZM3.5 12Q4 19 11 21M20.5 12Q20 19 13 21",
        "sword" => "M12 3L19 5.5V12Q19 18 12 21Q5 18 5 12V5.5ZM12 7V17M9 9.8H15",
        "chevrons" => "M4.5 6L12 11L19.5 6M4.5 11L12 16L19.5 11M4.5 16L12 21L19.5 16",
        "anchor" => "M12 8V21M8 11.5H16M4 14Q5 20.5 12 21Q19 20.5 20 14M12 3A2.5 2.5 0 1 1 12 8A2.5 2.5 0 1 1 12 3",
        "baton" => "M6 18L18 6M3.5 15.5L8.5 20.5M15.5 3.5L20.5 8.5M8.5 12L12 15.5M12 8.5L15.5 12",
        "gem" => "M7 5H17L21 10L12 20L3 10ZM3 10H21M8.5 10L12 20L15.5 10L12 5Z",
        "sabres" => "M4 4L18 18M20 4L6 18M4 15L9 20M20 15L15 20",
        "drop" => "M12 3Q18.5 11 18.5 15A6.5 6.5 0 0 1 5.5 15Q5.5 11 12 3ZM9 15.5Q9.3 18 12 18.3",
        "chest" => "M3.5 11Q3.5 5.5 8 5.5H16Q20.5 5.5 20.5 11V19H3.5ZM3.5 11.5H10M14 11.5H20.5M10 9.5H14V14.5H10Z",
        "people" => "M9 5A3.2 3.2 0 1 1 9 11.4A3.2 3.2 0 1 1 9 5M3 19Q3.5 14 9 14T15 19M15.5 5.2A3 3 0 0 1 15.5 11M18 14.3Q20.7 15.5 21 19",
        "chain" => "M9.5 14.5L6.5 17.5A3 3 0 0 1 2.8 13.7L6.8 9.7A3 3 0 0 1 10.5 9.5M14.5 9.5L17.5 6.5A3 3 0 0 1 21.2 10.3L17.2 14.3A3 3 0 0 1 13.5 14.5M8.5 3.5L9.8 6.5M15.5 20.5L14.2 17.5",
        "1" => "M8 8L12.5 4V20M8 20H17",
        "2" => "M7 8.5Q7.5 4 12 4T17 8.5Q17 12 7 20H17.5",
        "3" => "M7 4.5H16.5L11 10.5Q17.5 10.5 17 15.3Q16.5 20 11.5 20Q8 20 6.8 17.3",
        "4" => "M15 20V4L6 15.5H18.5",
        "5" => "M16.5 4.5H8.5L8 11Q17 9 17 14.8Q16.5 20 11.5 20Q8.3 20 6.8 17.6",
        "6" => "M15.5 4Q7.5 7.5 7.3 15A4.7 4.7 0 1 0 12 10.3Q9 10.3 7.6 13",
        "7" => "M7 4.5H17.5L10.5 20",
        "8" => "M12 4A3.5 3.5 0 1 1 12 11A3.5 3.5 0 1 1 12 4M12 11A4.5 4.5 0 1 1 12 20A4.5 4.5 0 1 1 12 11",
        "9" => "M8.5 20Q16.5 16.5 16.7 9A4.7 4.7 0 1 0 12 13.7Q15 13.7 16.4 11",
        _ => "",
    };
}
