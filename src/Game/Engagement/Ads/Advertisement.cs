namespace Quarvel.Corvane.Ads;

/// <summary>One place for advertisements of a kind, filled and shown again and again.</summary>
public abstract class Advertisement
{
    public event Action<AdNotice>? Noticed;
    public event Action<AdImpression>? Seen;

    /// <summary>Whether one is loaded.</summary>
    public abstract bool IsReady { get; }

    /// <summary>Whether the player has seen enough at this place.</summary>
    public virtual bool IsCapped(string placement) => false;

    /// <summary>Ends in <see cref="AdNotice.Loaded"/> or <see cref="AdNotice.LoadFailed"/>.</summary>
    public abstract void Load();

    /// <summary>What covers the screen ends in <see cref="AdNotice.Closed"/> or <see cref="AdNotice.DisplayFailed"/>.</summary>
    public abstract void Show(string? placement);

    public virtual void Hide() { }

    /// <summary>Nobody listens any more.</summary>
    public virtual void Destroy() => Hide();

    protected void Tell(AdNotice notice) => Noticed?.Invoke(notice);
    protected void TellSeen(AdImpression impression) => Seen?.Invoke(impression);
}
