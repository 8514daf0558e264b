using PortraitFrame = Quarvel.Corvane.Frame;

namespace Quarvel.Corvane.Interface;

/// <summary>Questions with their answers, or the table of ranks.</summary>
public sealed class FAQListController : Component
{
    const float RankHeight = 56;
    const float AdornmentHeight = 76;
    const float AdornmentSize = 64;
    const float BetweenQuestions = 14;
    static readonly Question installation = new("faq issue installation hl", "faq issue installation t1");
    static readonly Question otherComputer = new("faq issue cross platform hl", "faq issue cross platform t1");
    static readonly Question findFriend = new("faq issue find friend hl", "faq_issue_find_friend_t1", "faq_issue_find_friend_t2")
    {
        IsAsked = static () => NetworkerTypes.IsThere(NetworkerType.Online),
    };
    static readonly Question interrupted = new(
        "faq issue multiplayer interrupted hl", "faq issue multiplayer interrupted t1", "faq issue multiplayer interrupted t2", "faq issue multiplayer interrupted t3");
    static readonly Question network = new("faq issue wifi hl", "faq issue wifi t1");
    static readonly Question parents = new("faq issue parental control h1", "faq issue parental control t1");
    static readonly Question roughWords = new("faq issue wordfilter hl", "faq issue wordfilter t1");
    static readonly Question voices = new("faq issue soundpack hl", "faq issue soundpack t1");
    static readonly Question advertising = new("faq issue advertising hl", "faq issue advertising t1");
    static readonly Question bluetooth = new("faq issue bluetooth hl", [.. Enumerable.Range(1, 7).Select(static i => FormattableString.Invariant($"faq issue bluetooth t{i}"))])
    {
        IsAsked = static () => NetworkerTypes.IsThere(NetworkerType.Bluetooth),
    };
    RowList list = null!;

    /// <summary>Shows what belongs to a category, from its beginning.</summary>
    public void Init(FAQCategory category)
    {
        list.Clear();
        list.View.JumpToStart();
        if (category == FAQCategory.Ranks)
        {
            list.Add(Enumerable.Range(1, RuleSetSettings.MaxTotalRank), BuildRank, RankHeight);
            return;
        }
        if (category is FAQCategory.LeaderboardRewardWeekly or FAQCategory.LeaderboardRewardMonthly or FAQCategory.LeaderboardRewardAlltime)
        {
            ListRewards(category);
            return;
        }
        foreach (var question in QuestionsOf(category).Where(static question => question.IsAsked()))
            list.Add(row => Build(row, question));
    }

    protected override void Created()
    {
        Owner.Add(new Column());
        list = Kit.Rows(Owner);
    }

    static Question[] QuestionsOf(FAQCategory category) => category switch
    {
        FAQCategory.Blueprints =>
        [
            new(null, "faq issue blueprints t1", "faq issue blueprints t2", "faq issue blueprints t3", "faq issue blueprints t4"),
            .. Enumerable.Range(5, 6).Select(static i => new Question(FormattableString.Invariant($"faq issue blueprints t{i}"))),
        ],
        FAQCategory.Technical => [installation, otherComputer, bluetooth, network, interrupted],
        FAQCategory.Game => [findFriend, parents, voices, roughWords, advertising],
        FAQCategory.Profile =>
        [
            new("faq issue register account hl", [.. Enumerable.Range(2, 5).Select(static i => FormattableString.Invariant($"registrationInterstitial t{i}"))]) { Table = "Windows" },
            new("faq issue profile pic hl", "faq issue profile pic t1", "faq issue profile pic t2"),
            new("faq issue why emblem hl", "faq issue why emblem t1"),
        ],
        _ => [installation, otherComputer, findFriend, parents, interrupted, network, bluetooth, advertising],
    };

    static void Build(SceneObject row, Question question)
    {
        row.Add(new Column { Spacing = 4, Padding = new(4, 0, 12, BetweenQuestions) });
        if (question.Title is { } title)
            Kit.Subtitle(row, "FAQ/" + title, name: "Question");
        foreach (var answer in question.Answers)
            Kit.Text(row, $"{question.Table}/{answer}", name: "Answer");
    }

    /// <summary>What the places of a board bring, and what the points add up to. The board without an end pays nothing.</summary>
    void ListRewards(FAQCategory category)
    {
        const int honored = 4;
        var tiers = Enumerable.Range(1, ChampionshipMedalContent.TournamentTiers);
        if (category == FAQCategory.LeaderboardRewardAlltime)
        {
            list.Add(static row => Build(row, new Question(null, "leadeboard_reward_description_alltime")));
            AddCaption("Ranking/Place");
            list.Add(tiers.Take(honored), static (row, tier) => BuildPlace(row, tier, null), RankHeight);
            return;
        }
        var isMonthly = category == FAQCategory.LeaderboardRewardMonthly;
        var text = $"leadeboard_permanent_reward_description_{(isMonthly ? "monthly" : "weekly")}";
        list.Add(row => Build(row, new Question(null, text)));
        AddCaption("Ranking/Place");
        list.Add(tiers, (row, tier) =>
        {
            BuildPlace(row, tier, isMonthly ? Leaderboard.GetMonthlyLeaderboardMedal(tier) : Leaderboard.GetWeeklyLeaderboardMedal(tier));
            TellPoints(row, "+", tier);
        }, RankHeight);
        AddCaption(isMonthly ? "FAQ/Wings for points" : "FAQ/Frames for points");
        list.Add(tiers.Reverse(), BuildAdornment, AdornmentHeight);

        void BuildAdornment(SceneObject row, int tier) =>
            FAQListController.BuildAdornment(row, tier, isMonthly ? new OuterFrame(tier) : new PortraitFrame(tier));

        void AddCaption(string term) => list.Add(row => Kit.Caption(row, term).Owner.Element!.Fill(bottom: 4, top: 8), 34);
    }

    static void BuildPlace(SceneObject row, int tier, Image? medal)
    {
        Kit.DressEntry(row);
        if (medal is null)
            Kit.Sign(row, Icon.Trophy, Look.Gold, 30);
        else
            Kit.Picture(row, medal, 40, 44, "Medal");
        Kit.Entry(row, text: Tournament.NameTier(tier), name: "Places").Sized(0, share: 1).Wraps = false;
    }

    static void BuildAdornment(SceneObject row, int tier, IDecoration adornment)
    {
        Kit.DressEntry(row);
        adornment.LoadOnImageTarget(Kit.Picture(row, null, AdornmentSize, AdornmentSize, "Adornment"));
        Kit.Entry(row, text: adornment.LocalizedTitle, name: "Title").Sized(0, share: 1).Wraps = false;
        TellPoints(row, "", tier);
    }

    static void TellPoints(SceneObject row, string sign, int tier) =>
        Kit.Figure(row, sign + Figures.Write(Tournament.GetPointsForDecoProgressTier(tier)), TextAlign.Right, "Points").Sized(120);

    /// <summary>Above the last title the stars tell the ranks apart.</summary>
    static void BuildRank(SceneObject row, int rank)
    {
        Kit.DressEntry(row);
        Kit.Choose(row, rank == Profile.GetRank());
        Kit.Figure(row, QVHelper.GetScoreFormat(rank), TextAlign.Right, "Number").Sized(34);
        Kit.Picture(row, QVHelper.GetRankIcon(rank), 40, 40, "Sign");
        if (rank > RuleSetSettings.MaxRank)
            Kit.Picture(row, QVHelper.GetDiamondSmallIcon(rank), 30, 30, "Stars");
        Kit.Entry(row, text: RuleSetSettings.GetLocalizedRankTitle(rank), name: "Title").Sized(0, share: 1).Wraps = false;
        Kit.Note(row, text: $"{QVHelper.GetScoreFormat(RuleSetSettings.Instance.GetExperiencePointsNeedForRank(rank))} XP", align: TextAlign.Right, name: "Needed").Sized(120);
    }

    /// <summary>A question with its answers; either may stand alone.</summary>
    sealed record Question(string? Title, params string[] Answers)
    {
        public string Table { get; init; } = "FAQ";
        public Func<bool> IsAsked { get; init; } = static () => true;
    }
}
