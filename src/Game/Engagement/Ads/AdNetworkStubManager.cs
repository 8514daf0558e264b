namespace Quarvel.Corvane.Ads;

/// <summary>An advertiser without advertisements. Who has some kinds of them derives from it.</summary>
public class AdNetworkStubManager : IAdvertiser
{
    public virtual void Start(string? userId, Action<bool> started) => started(true);
    public virtual void SetConsents(IReadOnlyDictionary<string, bool> networks) { }
    public virtual Advertisement? Make(AdFormat format, bool isAdaptive) => null;
}
