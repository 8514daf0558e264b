using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// What one page of the results tells. It stands in the page's room and does so in steps, each of which answers the seconds until the next one.
/// </summary>
abstract class ResultsShow(ResultsPage page, FinalResultData result, bool isWide) : Component
{
    const float FastModeDurationMultiplier = 0.25f;
    const float HeadOnHigh = 200;
    public const float FootWidth = 340;

    /// <summary>Below all pages, for the marks that count them.</summary>
    public const float DotsHeight = 34;
    public const float FootHeight = Look.TouchHeight + Look.Gap + Look.PrimaryHeight;

    protected FinalResultData Result => result;
    protected bool IsWide => isWide;

    /// <summary>Whether the player has seen it before the window turned: then all of it is there at once.</summary>
    public bool IsKnown { get; set; }

    /// <summary>The usual seconds of a step.</summary>
    public float StepDuration =>
        (page is ResultsPage.Summary or ResultsPage.ShipExperience ? 0.5f : 1) *
        (Options.GameOptions.EnableFastResultsScreen ? FastModeDurationMultiplier : 1);

    /// <summary>How much at the upper edge no message may cover.</summary>
    public virtual float HeadHeight => isWide ? 0 : HeadOnHigh;

    public abstract IEnumerable<float> Tell();

    /// <summary>Room for what the page tells, above the button.</summary>
    protected SceneObject MakeBody()
    {
        var body = Kit.Column(Owner, "Body", Look.Margin);
        body.Element!.Fill(Look.Margin, DotsHeight + FootHeight + Look.Gap, Look.Margin, Look.Margin);
        return body;
    }

    /// <summary>A button that brings its bonus once. It comes back when the video was not watched to its end.</summary>
    /// <param name="watched">The pages whose video has brought its bonus, however often the window has turned since.</param>
    protected void OfferVideo(HashSet<ResultsPage> watched, string text, Vector2 place, Action<Action<bool>> watch)
    {
        if (watched.Contains(page) || !AdsManager.IsRewardedVideoAvailable || !TutorialManager.IsGameResultsShowRewardedVideoButton)
            return;
        NormalButton button = null!;
        button = Kit.SecondaryButton(Owner, text: text, icon: Icon.Video, name: "Video", clicked: () =>
        {
            button.Owner.Active = false;
            watch(hasCome =>
            {
                if (hasCome)
                    watched.Add(page);
                button.Alive()?.Owner.Active = !hasCome;
            });
        });
        var width = IsWide ? new Vector2(FootWidth, Look.ButtonHeight) : new(-2 * Look.Margin, Look.ButtonHeight);
        if (IsWide)
            button.Owner.Element!.Place(
                place with { Y = 0 }, place with { Y = 0 }, place with { Y = 0 }, new(Look.Margin * (1 - (2 * place.X)), place.Y), width);
        else
            button.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, place.Y), width);
    }
}
