namespace Brinewake.Gallery;

/// <summary>An advertiser whose advertisements are loaded, shown and ended by hand. Who needs none of that lets videos end at once.</summary>
public sealed class PlayedAdvertiser : IAdvertiser
{
    public PlayedAd? Banner { get; private set; }
    public PlayedAd? Interstitial { get; private set; }
    public PlayedAd? Video { get; private set; }

    /// <summary>Whether each video is watched in the frame in which it shows.</summary>
    public bool EndsAtOnce { get; init; } = true;
    public bool Fails { get; init; }
    public IReadOnlyDictionary<string, bool> Consents { get; private set; } = new Dictionary<string, bool>();

    /// <summary>Begins advertisements anew with this one, for a player who is signed in.</summary>
    public static PlayedAdvertiser Lend(PlayedAdvertiser? lent = null)
    {
        var advertiser = lent ?? new PlayedAdvertiser();
        if (!BAASManager.IsAuthenticated)
            MadeUpAccount.SignIn();
        AdsManager.Kill();
        AdsManager.Advertiser = () => advertiser;
        AdsManager.Instance.Init();
        return advertiser;
    }

    public void Start(string? userId, Action<bool> started) => started(!Fails);
    public void SetConsents(IReadOnlyDictionary<string, bool> networks) => Consents = networks;

    public Advertisement? Make(AdFormat format, bool isAdaptive)
    {
        var ad = new PlayedAd { EndsAtOnce = EndsAtOnce && format == AdFormat.RewardedVideo };
        _ = format switch
        {
            AdFormat.Banner => Banner = ad,
            AdFormat.Interstitial => Interstitial = ad,
            _ => Video = ad,
        };
        return ad;
    }
}
