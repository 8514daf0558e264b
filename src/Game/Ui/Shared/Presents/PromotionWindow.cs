namespace Quarvel.Corvane.Interface;

/// <summary>Congratulates on a new rank, which shines alone, and brings what the admiralty pays for it.</summary>
public sealed class PromotionWindow : PresentWindow<PromotionWindow, int>
{
    const float StarSize = 40;
    Picture imageRank = null!;
    SceneObject next = null!;
    Picture imageNextStar = null!;
    Label textNext = null!;
    PresentGain reward = null!;
    Label textWaiting = null!;
    ReachableShipText ship = null!;
    DoubleCurrencyAwardButton buttonDouble = null!;

    /// <summary>A rank is paid once, however often its window comes back.</summary>
    (int Rank, int Amount) paid;

    public static void ShowWindow(int rank, Action? closeCallback = null) => Open(rank, closed: closeCallback);

    /// <summary>Brings to the menu what promotions have earned while no server answered.</summary>
    public static void ClaimPending()
    {
        if (!UserEventPendingRewards.IsPending || !BAASManager.IsAvailable)
            return;
        var rank = Profile.GetRank();
        BAASManager.Instance.ClaimRankPromotionReward(rank, amount =>
        {
            // A second question finds the answer to the first.
            if (amount < 1 || GameStateManager.IsAvailable || WindowManager.Instance is null || Instance.paid.Rank == rank)
                return;
            Instance.paid = (rank, amount);
            ShowWindow(rank);
        }, static _ => { }); // until the server has heard of his experience
    }

    protected override void Fill(int request)
    {
        buttonDouble.SetUnavailable();
        reward.Set(paid.Rank == request ? paid.Amount : 0);
        textWaiting.Owner.Active = false;
        if (reward.Amount == 0 && !BAASManager.IsAvailable)
            ShowWaiting();
        ship.Refresh();
        Stage.Title.Text = RuleSetSettings.GetLocalizedRankTitle(request);
        imageRank.Image = QVHelper.GetRankIcon(request);
        next.Active = request < RuleSetSettings.MaxTotalRank;
        if (!next.Active)
            return;
        // Above the last title, ranks differ by their stars.
        imageNextStar.Owner.Active = request >= RuleSetSettings.MaxRank;
        if (imageNextStar.Owner.Active)
            imageNextStar.Image = QVHelper.GetDiamondSmallIcon(request + 1);
        textNext.Text = Texts.Of("Windows/Next: {rank}", ("rank", new RichText($"<color=white>{RuleSetSettings.GetLocalizedRankTitle(request + 1)}</color>")));
    }

    /// <summary>Who leaves before the answer finds the money all the same, and who plays alone gets it when a server has heard of his rank.</summary>
    protected override void OnPopInCompleted()
    {
        base.OnPopInCompleted();
        var rank = Asked;
        if (!BAASManager.IsAvailable || paid.Rank == rank)
            return;
        BAASManager.Instance.ClaimRankPromotionReward(rank, this.WhileAlive<int>(amount =>
        {
            if (amount < 1 || !Owner.Active || Asked != rank)
                return;
            buttonDouble.Init(CurrencyType.UniBlueprints, FormattableString.Invariant($"lvl{rank}"), amount);
            ShowReward(amount);
        }), this.WhileAlive<ErrorDetails>(_ =>
        {
            if (Owner.Active && Asked == rank)
                ShowWaiting();
        }));
    }

    void ShowWaiting()
    {
        var due = UserEventPendingRewards.CountDue(Asked);
        textWaiting.Owner.Active = due > 0;
        textWaiting.Text = Texts.Of("Windows/Reward waits for the server", ("amount", due));
    }

    void ShowReward(int amount)
    {
        paid = (Asked, amount);
        reward.Set(amount);
    }

    protected override void BuildPresent()
    {
        imageRank = Kit.Picture(Stage.Thing, null);
        Stage.Caption.Text = Texts.Of("Windows/Promotion");
        reward = Stage.AddGain(CurrencyType.UniBlueprints);
        textWaiting = Kit.Note(Stage.Words, text: "", align: TextAlign.Center, name: "Waiting");
        ship = ReachableShipText.Make(Stage.Words);
        next = Kit.Row(Stage.Words, "Next");
        next.Get<Row>()!.Align = new(0.5f);
        textNext = Kit.Text(next, text: "", name: "Rank");
        textNext.Wraps = false;
        imageNextStar = Kit.Picture(next, null, StarSize, StarSize, "Star");
        buttonDouble = DoubleCurrencyAwardButton.Make(Stage.Words, "RankPromotionWindow", "RankPromotionWindowDoubleUBP");
        buttonDouble.OnCurrencyAwarded += (_, awarded) => ShowReward(paid.Amount + awarded);
    }
}
