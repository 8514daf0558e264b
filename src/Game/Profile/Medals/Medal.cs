using System.Globalization;
using static Quarvel.Corvane.MedalType;

namespace Quarvel.Corvane;

/// <summary>A decoration and how often the player has earned it.</summary>
public sealed class Medal
{
    int? overrideScore;

    /// <summary>In which order lists show them. Those that nothing earns yet are left out.</summary>
    public static IReadOnlyList<MedalType> SortedMedals { get; } =
    [
        FirstFightMultiplayer, FirstFightSingleplayer, FirstBlood, Sharpshooter, Streakbreaker, GoodShooting, TurnedAround,
        VictoryMedal, MedalOfHonor, GreaterMedalOfHonor, SixthSense, NeedleInAHaystack, PlundererMedal, PhyrrusAward, NobleDefeat,
        MutualDestruction, DiamondStar, PatrolboatExpert, DestroyerExpert, SubmarineExpert, CruiserExpert, BattleshipExpert,
        CarrierExpert, SeaFortressExpert, PatrolboatSurvivor, DestroyerSurvivor, SubmarineSurvivor, CruiserSurvivor,
        BattleshipSurvivor, CarrierSurvivor, SeaFortressSurvivor, FleetCollectorUSA, FleetCollectorUK, FleetCollectorGERMAN,
        FleetCollectorFRENCH, FleetCollectorMEXICAN, FleetCollectorSPANISH, FleetCollectorTURKISH, FleetCollectorITALIAN,
        FleetCollectorPOLISH, FleetCollectorRUSSIAN, FleetCollectorJAPANESE, FleetCollectorBRAZIL, FleetCollectorINDIA,
        Domination, GreaterDomination, OfficerMedal, CaptainsCross, AdmiralBaton, BronzeMultiplayerMedal, SilverMultiplayerMedal,
        GoldMultiplayerMedal, MedalOfBravery,
    ];

    public Medal(MedalType type, int amount = 1) => (MedalType, Count) = (type, amount);

    public Medal(Record dict)
    {
        if (dict.TryGetValue("t", out var type))
            MedalType = (MedalType)QVHelper.SafeIntCast(type);
        else
            Host.Current.Log.Error("No Medal Type found!");
        dict.Read("c", value => Count = IsUnique ? 1 : QVHelper.SafeIntCast(value)); // two devices may each have earned it
    }

    public MedalType MedalType { get; }
    public int Count { get; set; }

    /// <summary>What the medal adds to a match; a single one may be worth more than its kind.</summary>
    public int Score { get => overrideScore ?? ScoreSettings.GetMedalScore(MedalType); set => overrideScore = value < 0 ? null : value; }

    public bool IsUnique => MedalType is >= MedalType.FleetCollectorUSA and <= MedalType.FleetCollectorFRENCH
        or >= MedalType.OfficerMedal and <= MedalType.AdmiralBaton or MedalType.FirstFightSingleplayer or MedalType.FirstFightMultiplayer
        or >= MedalType.FirstBlood and <= MedalType.FleetCollectorPOLISH or MedalType.FleetCollectorRUSSIAN or MedalType.FleetCollectorJAPANESE
        or MedalType.FleetCollectorBRAZIL or MedalType.FleetCollectorINDIA;

    public string Title => Texts.Of($"Medals/medalTitle_{MedalType}");

    /// <summary>What earns it.</summary>
    public string Description => GetDescription(MedalType);

    /// <summary>In which matches it can be earned; none where it can in all.</summary>
    public string? Requirement => RequirementOf(MedalType) is { } key ? Texts.Of($"Medals/{key}") : null;

    public Image? Sprite => GetSprite(MedalType);

    public static string GetDescription(MedalType type) => Texts.Of($"Medals/medalDesc_{type}");
    public static Image? GetSprite(MedalType type) => Host.Current.Assets.Load<Image>(MedalContent.PicturePath + type);

    /// <summary>For who has every ship of a nation.</summary>
    public static MedalType OfFleet(FleetType nation) => nation switch
    {
        FleetType.German => MedalType.FleetCollectorGERMAN,
        FleetType.US => MedalType.FleetCollectorUSA,
        FleetType.UK => MedalType.FleetCollectorUK,
        FleetType.French => MedalType.FleetCollectorFRENCH,
        FleetType.Mexican => MedalType.FleetCollectorMEXICAN,
        FleetType.Spanish => MedalType.FleetCollectorSPANISH,
        FleetType.Turkish => MedalType.FleetCollectorTURKISH,
        FleetType.Italian => MedalType.FleetCollectorITALIAN,
        FleetType.Polish => MedalType.FleetCollectorPOLISH,
        FleetType.Russian => MedalType.FleetCollectorRUSSIAN,
        FleetType.Japanese => MedalType.FleetCollectorJAPANESE,
        FleetType.Brazil => MedalType.FleetCollectorBRAZIL,
        FleetType.Indian => MedalType.FleetCollectorINDIA,
        _ => MedalType.Undefined,
    };

    static string? RequirementOf(MedalType type) => type switch
    {
        MedalType.Domination or MedalType.GreaterDomination or MedalType.VictoryMedal or MedalType.MedalOfHonor or MedalType.GreaterMedalOfHonor =>
            "medalReq_SinglePlayerDifficultyMedium_atLeast",
        MedalType.Sharpshooter => "medalReq_RuleTypeStreak_only",
        MedalType.FriendsInWar or MedalType.FirstBlood => "medalReq_Quickmatch_only",
        MedalType.FirstFightSingleplayer => "medalReq_singleplayergame",
        MedalType.FirstFightMultiplayer or MedalType.BronzeMultiplayerMedal or MedalType.SilverMultiplayerMedal or MedalType.GoldMultiplayerMedal
            or MedalType.Streakbreaker => "medalReq_mulitplayergame_except_hotseated",
        MedalType.MutualDestruction => "medalReq_RuleTypeSalvo_only",
        MedalType.NeedleInAHaystack => "medalReq_FleetSetupTypeStandardOrClassic_only",
        _ => null,
    };

    public Record ToDictionary() => new() { ["t"] = (long)MedalType, ["c"] = Count.ToString(CultureInfo.InvariantCulture) };
}
