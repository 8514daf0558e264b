namespace Quarvel.Corvane.Ads;

/// <summary>
/// Who brings advertisements. Everything about when they may show, and what they pay, stands in <see cref="AdsManager"/> and
/// <see cref="AdMediationManager"/>. What becomes of one may be told from any thread.
/// </summary>
public interface IAdvertiser
{
    /// <summary>Says once, on the game's own thread, whether there will be any advertisements.</summary>
    void Start(string? userId, Action<bool> started);

    /// <summary>Which networks may learn about the player, by their names.</summary>
    void SetConsents(IReadOnlyDictionary<string, bool> networks);

    /// <summary>A place for such advertisements; none where there are never any.</summary>
    /// <param name="isAdaptive">Whether a banner takes all of the screen's width.</param>
    Advertisement? Make(AdFormat format, bool isAdaptive = false);
}
