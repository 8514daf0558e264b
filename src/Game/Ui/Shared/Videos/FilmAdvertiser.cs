namespace Quarvel.Corvane.Interface;

/// <summary>Our own advertiser: it has films of our ships, and nothing else.</summary>
public sealed class FilmAdvertiser : AdNetworkStubManager
{
    public override Advertisement? Make(AdFormat format, bool isAdaptive) =>
        format == AdFormat.RewardedVideo ? new Reel() : base.Make(format, isAdaptive);

    sealed class Reel : Advertisement
    {
        Film? film;

        public override bool IsReady => true;
        public override void Load() => Tell(AdNotice.Loaded);

        public override void Show(string? placement)
        {
            film = Film.Show(AdsManager.Existing?.Gift, isWatched =>
            {
                if (isWatched)
                    Tell(AdNotice.Rewarded);
                Tell(AdNotice.Closed);
            });
            Tell(AdNotice.Displayed);
        }

        public override void Hide() => film.Alive()?.Close();
    }
}
