using static Quarvel.Corvane.Interface.InstructionsPageType;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// What stands in the help book. A page has its title and its words in the table "Help", and its picture in <see cref="HelpPictures"/>. What
/// the game cannot do now has no page.
/// </summary>
static class InstructionsBook
{
    /// <summary>The anchor of the page about cheats.</summary>
    public const string Cheating = "Hacker";

    /// <summary>The anchor of the page about friends.</summary>
    public const string Friends = "PwF";

    /// <summary>The anchor of the page about tournaments.</summary>
    public const string Tournaments = "Elimination Match";

    static readonly Chapter[] all =
    [
        new(TutorialIndex, Icon.Anchor, null, TutorialTutorial, YourFleetFleetSetup, TutorialHomeScreen),
        new(RulesIndex, Icon.Target, "CustomRules", RulesStreak, RulesCounted, RulesSalvo, RulesFleets, RulesDistance),
        new(
            TutorialLocalMultiplayerIndexPage, Icon.Friends, null, TutorialSingleplayer, TutorialLocalMultiplayerHotSeat,
            TutorialLocalMultiplayerWiFi, TutorialLocalMultiplayerBluetooth, TutorialOnlineMultiplayerQuickMatch, RatedEvent,
            PlayWithFriends, EliminationMatch, TutorialOnlineMultiplayerChat),
        new(BlueprintsIndex, Icon.Blueprint, "Blueprints", BlueprintsGeneralConcept, BlueprintsPage, BlueprintsHints),
        new(
            ProfileIndex, Icon.Person, "Honor", InstructionsPageType.Profile, AccountSettings, ExperienceAndRanks, StatisticsStatistics, HonorSystem,
            LeaderboardRewardWeekly, LeaderboardRewardMonthly, LeaderboardRewardAlltime),
        new(FAQIndex, Icon.Help, null, FAQGame, FAQTechnical, FAQProfile, HackersAndCheating, TutorialOptions),
    ];

    /// <summary>Some pages that belong together, behind one of their own. Links may name the chapter by its anchor.</summary>
    public sealed record Chapter(InstructionsPageType Index, Icon Icon, string? Anchor, params InstructionsPageType[] Pages);

    public static IReadOnlyList<Chapter> Chapters => all;

    public static Chapter? ChapterOf(InstructionsPageType index) => Array.Find(all, chapter => chapter.Index == index);

    /// <summary>The page to which an anchor leads; the first one for any other word.</summary>
    public static InstructionsPageType PageNamed(string? anchor) => anchor switch
    {
        null => Start,
        Cheating => HackersAndCheating,
        Friends => PlayWithFriends,
        Tournaments => EliminationMatch,
        _ => Array.Find(all, chapter => chapter.Anchor == anchor)?.Index ?? Start,
    };
    public static IEnumerable<InstructionsPageType> PagesOf(InstructionsPageType index) => ChapterOf(index)!.Pages.Where(IsThere);

    /// <summary>The page behind this one; none behind the last one, and behind the lists of pages. The book can be read from end to end.</summary>
    public static InstructionsPageType? After(InstructionsPageType page)
    {
        InstructionsPageType[] read = [Start, .. all.SelectMany(static chapter => chapter.Pages).Where(IsThere)];
        var next = Array.IndexOf(read, page) + 1;
        return next > 0 && next < read.Length ? read[next] : null;
    }

    public static string TitleOf(InstructionsPageType page) => "Help/" + page;

    /// <summary>None when nothing is written about it.</summary>
    public static InstructionsPage? Make(InstructionsPageType page)
    {
        if (page == Start || ChapterOf(page) is not null)
            return new InstructionsIndexPage { PageType = page };
        if (!Array.Exists(all, chapter => chapter.Pages.Contains(page)))
            return null;
        return page switch
        {
            FAQGame or FAQTechnical or FAQProfile or ExperienceAndRanks or BlueprintsHints
                or LeaderboardRewardWeekly or LeaderboardRewardMonthly or LeaderboardRewardAlltime => new FAQContentPage { PageType = page },
            HonorSystem => new HonorSystemPage { PageType = page },
            _ => new InstructionsPage { PageType = page },
        };
    }

    static bool IsThere(InstructionsPageType page) => page switch
    {
        TutorialLocalMultiplayerBluetooth => NetworkerTypes.IsThere(NetworkerType.Bluetooth),
        EliminationMatch => NetworkerTypes.IsThere(NetworkerType.Online) && EliminationMatchSettings.IsEnabled,
        RatedEvent => NetworkerTypes.IsThere(NetworkerType.Online) && BattleRatingMatchSettings.IsEnabled,
        TutorialOnlineMultiplayerQuickMatch or PlayWithFriends or HonorSystem or HackersAndCheating
            or LeaderboardRewardWeekly or LeaderboardRewardMonthly or LeaderboardRewardAlltime =>
            NetworkerTypes.IsThere(NetworkerType.Online),
        _ => true,
    };
}
