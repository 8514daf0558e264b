namespace Brinewake.Gallery;

/// <summary>A place of a <see cref="PlayedAdvertiser"/>. It counts what it is asked for.</summary>
public sealed class PlayedAd : Advertisement
{
    bool isReady = true;

    public bool EndsAtOnce { get; init; }

    /// <summary>Where the player has seen enough.</summary>
    public string? Capped { get; set; }
    public int Loads { get; private set; }
    public int Shows { get; private set; }
    public bool IsShowing { get; private set; }
    public override bool IsReady => isReady;

    public void SetReady(bool ready) => isReady = ready;
    public override bool IsCapped(string placement) => placement == Capped;
    public override void Load() => Loads++;

    public override void Show(string? placement)
    {
        Shows++;
        IsShowing = true;
        if (EndsAtOnce)
            End(isWatched: true);
    }

    public override void Hide() => IsShowing = false;

    public new void Tell(AdNotice notice) => base.Tell(notice);
    public void Bring(double? revenue, string format = "video") => TellSeen(new AdImpression("Network", "Unit", format, revenue));

    public void End(bool isWatched)
    {
        IsShowing = false;
        if (isWatched)
            Tell(AdNotice.Rewarded);
        Tell(AdNotice.Closed);
    }
}
