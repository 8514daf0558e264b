/*
 * Builds five steps from the left, the lowest, to the right, the highest, each time Init is
 * called. If the board has payout rules, Choose picks which of them to show; otherwise
 * ChooseNeighbours picks rows around the player. Each step gets its body from BuildStep, and then
 * either a reward with Crown and Write, or a face with rank and name. Steps left over stay dim and
 * empty.
 */
using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>What the places of a board bring, as steps that rise to the first place. The player's own step is lit.</summary>
sealed class PayoutStairs : Component
{
    const float Lowest = 0.27f;
    /// <summary>
    /// Heights are shares of the whole: the lowest step reaches 0.27, the fifth 0.27 + 4 * 0.125 =
    /// 0.77. The rest above it is room for coins, medal or face.
    /// </summary>
    const float Rise = 0.125f;
    const float MedalSize = 34;
    const float FaceSize = 32;

    public static PayoutStairs Make(SceneObject parent)
    {
        var stairs = Kit.Box(parent, "Stairs");
        return stairs.Add(new PayoutStairs());
    }

    /// <summary>On a board that pays nothing stand those next to whom the player stands, and on an empty one nobody.</summary>
    public void Init(LeaderboardPageData page)
    {
        // The children are copied first, because destroying them while walking the live list could
        // change it underway.
        foreach (var old in Owner.Children.ToArray())
            old.Destroy();
        var board = page.Current;
        var own = board.OwnRow is { } row ? board.GetTournamentPayoutRewardData(row.Rank) : default;
        var rewards = Choose(board.PayoutRules, own);
        var people = rewards.Count > 0 ? [] : ChooseNeighbours(page.Rows);
        for (var number = 0; number < PayoutImages.Steps; number++)
        {
            // Steps count from the left, places from the best, so the order turns round: step 4
            // shows entry 0. With three entries, steps 0 and 1 stay empty.
            var place = PayoutImages.Steps - 1 - number;
            if (place < rewards.Count)
                Build(board, rewards[place], number, rewards[place] == own);
            else if (place < people.Count)
                Build(people[place], number);
            else
                BuildStep(number, isOwn: false).Add(new ElementGroup { Opacity = 0.4f });
        }
    }

    static List<LeaderboardRow> ChooseNeighbours(IReadOnlyList<LeaderboardRow> rows)
    {
        var own = rows.ToList().FindIndex(static row => row.PlayerId == Profile.UniqueId);
        // The player stands in the middle where possible: at index 10 of 20 rows, rows 8 to 12
        // show; at index 19, rows 15 to 19. If he is not among them, the index of -1 is clamped to
        // the start. The inner Max keeps the upper bound from falling below zero on short pages.
        return [.. rows.Skip(Math.Clamp(own - (PayoutImages.Steps / 2), 0, Math.Max(0, rows.Count - PayoutImages.Steps))).Take(PayoutImages.Steps)];
    }

    /// <summary>The first place, and from the others those around the player's own. The best one comes first.</summary>
    static List<TournamentPayoutRewardData> Choose(IReadOnlyList<TournamentPayoutRewardData> rules, TournamentPayoutRewardData own)
    {
        var others = PayoutImages.Steps - 1;
        var index = rules.ToList().IndexOf(own);
        // Returning here also keeps the clamp below valid: from six rules on, its upper bound is
        // at least 2.
        if (rules.Count <= PayoutImages.Steps)
            return [.. rules];
        // Of ten rules with the player's at index 5, this begins at 3 and shows 0, 3, 4, 5 and 6.
        // Without a rule of his own it begins at 6, so the last four follow the first. The lower
        // bound of 1 keeps the first from showing twice.
        var from = Math.Clamp((index < 0 ? rules.Count : index) - (others / 2), 1, rules.Count - others);
        return [rules[0], .. rules.Skip(from).Take(others)];
    }

    void Build(LeaderboardData board, TournamentPayoutRewardData reward, int number, bool isOwn)
    {
        var step = BuildStep(number, isOwn);
        Crown(step, board, reward, number);
        Write(step, Figures.Write(LeaderboardReward.AmountOf(reward)), LeaderboardReward.NamePlaces(reward.Condition), isOwn);
        step.Add(new Tooltip { Content = bubble => LeaderboardReward.Explain(bubble, board, reward) });
    }

    void Build(LeaderboardRow row, int number)
    {
        var isOwn = row.PlayerId == Profile.UniqueId;
        var step = BuildStep(number, isOwn);
        var face = PlayerFace.Make(step, FaceSize);
        face.Owner.Element!.Place(new(0.5f, 1), new(0.5f, 1), new(0.5f, 0), new(0, 6), new(FaceSize));
        face.Init(row.ReadPlayer());
        // The name is escaped because the label reads markup, and signs in a player's name must
        // not act as such.
        var name = Write(step, Figures.Write(row.Rank), Markup.Escape(isOwn ? Profile.DisplayName : row.Name), isOwn);
        // Names are longer than places: they have the rest of the step, which is low at the left.
        name.Style = Look.Note with { Font = Font.CondensedBold, Size = 15, LineHeight = 1 };
        (name.Wraps, name.MostLines, name.Overflow, name.VerticalAlign) = (true, 2, TextOverflow.Shrink, 1);
        name.Owner.Element!.Fill(left: 2, right: 2, top: 27);
    }

    SceneObject BuildStep(int number, bool isOwn)
    {
        // A fifth for each step matches the five piles behind PayoutImages.Steps; both must change
        // together.
        const float width = 1f / 5;
        var step = Kit.Box(Owner, $"Step{number}");
        step.Element!.Place(new(width * number, 0), new(width * (number + 1), Lowest + (Rise * number)), new(0.5f), default, new(-2, 0));
        step.Add(new Picture { Image = PayoutImages.Step(isOwn) });
        Kit.Box(step, "Edge").Add(new Picture { Tint = isOwn ? Look.Gain : Look.Foam.WithAlpha(0.7f) }).Owner.Element!
            .Place(new(0, 1), Vector2.One, new(0.5f, 1), default, new(0, 2));
        return step;
    }

    /// <summary>
    /// Places the figure at the top of the step with the words below it. The label of the words is
    /// returned so that the step of a player can restyle it for a long name.
    /// </summary>
    static Label Write(SceneObject step, string figure, string words, bool isOwn)
    {
        var amount = Kit.Figure(step, figure, TextAlign.Center, "Amount");
        (amount.Style, amount.Wraps) = (Look.Figure with { Font = Font.CondensedBold, Size = 22 }, false);
        amount.Owner.Element!.Place(new(0, 1), Vector2.One, new(0.5f, 1), new(0, -5), new(-4, 24));
        var places = Kit.Note(step, text: words, align: TextAlign.Center, name: "Places");
        (places.Style, places.Wraps, places.Overflow) = (Look.Note with { Size = 14, LineHeight = 1.2f }, false, TextOverflow.Ellipsis);
        places.Tint = isOwn ? Look.Text : Look.Quiet;
        places.Owner.Element!.Place(new(0, 1), Vector2.One, new(0.5f, 1), new(0, -28), new(-4, 19));
        return places;
    }

    /// <summary>Money lies on its step; points bring medals.</summary>
    static void Crown(SceneObject step, LeaderboardData board, TournamentPayoutRewardData reward, int number)
    {
        // Event coins count as money too, but gold decides the metal if both are there. Coins sink
        // 2 into the step's upper edge, a medal floats 2 above it.
        var isMoney = reward.Gold > 0 || reward.EventCoins > 0;
        var image = isMoney ? PayoutImages.Coins(number, reward.Gold > 0) : LeaderboardReward.MedalOf(board, reward);
        var size = isMoney ? new Vector2(PayoutImages.CoinsWidth, PayoutImages.CoinsHeight) : new(MedalSize);
        Kit.Picture(step, image, name: "Reward").Owner.Element!.Place(new(0.5f, 1), new(0.5f, 1), new(0.5f, 0), new(0, isMoney ? -2 : 2), size);
    }
}
