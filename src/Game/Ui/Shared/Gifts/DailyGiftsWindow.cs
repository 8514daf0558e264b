/*
 * Presents the day's tickets, offers a video for more of them, and leads to the matches that use
 * them. BuildPresent creates the controls and Fill puts values into them, so it must have run
 * before Fill. The amount lives in a field rather than only in the request, because a video can
 * raise it while the window is open. The option behind the switch decides whether a present opens
 * the window at all.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>Tickets for rated matches, which the server gives away each day.</summary>
public sealed class DailyGiftsWindow : PresentWindow<DailyGiftsWindow, int>
{
    PresentGain tickets = null!;
    AwardRewardedVideoButton buttonVideo = null!;
    CheckSliderButton sliderHide = null!;
    int amount;

    /// <summary>Leads to the matches for which the tickets are.</summary>
    public static Action? OpenEvent { get; set; }

    public static WindowData ShowWindow(int amount) => Open(amount);

    /// <summary>None for a player who has switched it off meanwhile.</summary>
    public static WindowData? ShowWindow(Present present)
    {
        var amount = present.Read.Int(DailyGifts.AmountKey, 0);
        // A present without an amount reads as 0 and opens nothing, just like one that comes while
        // the option is off; the caller then gets null.
        return amount > 0 && Options.GameOptions.EnableDailyGiftsWindowAtStartScreen ? ShowWindow(amount) : null;
    }

    protected override void Fill(int request)
    {
        if (!WasVisible) // or a video has added to it before an interruption
            amount = request;
        tickets.Set(amount);
        // The switch says the opposite of the option: it is on when the window is not to appear.
        // Hide turns it round again when saving.
        sliderHide.IsOn = !Options.GameOptions.EnableDailyGiftsWindowAtStartScreen;
        // The video is offered only at the first showing and only for a bonus above zero; when the
        // window returns from an interruption, the button keeps its state.
        if (!WasVisible && RewardedVideoReward.DailyBattleRatedGameTicketsBonus is > 0 and var bonus)
            buttonVideo.Init(CurrencyType.BattleRatedGameTickets, AdsManager.RewardedVideoMoreDailyEventTicketsCode, bonus);
    }

    /// <summary>
    /// Awards are heard only while the window is enabled, and Disabled takes the handler off again,
    /// so that reopening does not count an award twice.
    /// </summary>
    protected override void Enabled() => AwardRewardedVideoButton.OnCurrencyAwarded += OnAwarded;
    protected override void Disabled() => AwardRewardedVideoButton.OnCurrencyAwarded -= OnAwarded;

    protected override void BuildPresent()
    {
        Kit.Picture(Stage.Thing, GiftImages.Tickets, name: "Tickets");
        Stage.Caption.Text = Texts.Of("Windows/A gift for today");
        Stage.Title.Text = Texts.Of("Windows/Tickets");
        Stage.SetLight(Look.Foam, 0.8f);
        tickets = Stage.AddGain(CurrencyType.BattleRatedGameTickets);
        Kit.Text(Stage.Words, "Windows/Each ticket is a rated match", align: TextAlign.Center, name: "Use");
        buttonVideo = AwardRewardedVideoButton.Make(
            Stage.Words, nameof(DailyGiftsWindow), AdsPlacements.RewardedVideo.EventTicketsDailyRewardMoreTickets);
        Kit.SecondaryButton(Stage.Words, "Windows/To the event", GoToEvent, name: "Event");
        sliderHide = Kit.Setting(Stage.Words, "Windows/Do not tell me of tickets", switched: Hide, name: "Hide");
    }

    void OnAwarded(CurrencyType currency, int awarded, int code)
    {
        // The event also reports awards with other codes, which are passed over here. The sum is
        // stored and shown in one step: 3 tickets and 2 awarded set the gain to 5, and Fill shows
        // 5 again after an interruption.
        if (code == AdsManager.RewardedVideoMoreDailyEventTicketsCode)
            tickets.Set(amount += awarded);
    }

    void GoToEvent()
    {
        // The window closes before the event leads elsewhere; with no handler set, the button
        // merely closes it.
        CloseWindow();
        OpenEvent?.Invoke();
    }

    static void Hide(bool hides)
    {
        Options.GameOptions.EnableDailyGiftsWindowAtStartScreen = !hides;
        Options.Save();
    }
}
