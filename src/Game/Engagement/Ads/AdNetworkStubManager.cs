namespace Quarvel.Corvane.Ads;

/// <summary>An advertiser without advertisements. Who has some kinds of them derives from it.</summary>
public class AdNetworkStubManager : IAdvertiser
{
    public virtual void Start(string? userId, Action<bool> started) => started(true);
    public virtual void SetConsents(IReadOnlyDictionary<string, bool> networks) { }
    public virtual Advertisement Make(AdFormat format, bool isAdaptive) => new Nothing();

    sealed class Nothing : Advertisement
    {
        public override bool IsReady => false;
        public override void Load() => Tell(AdNotice.LoadFailed);
        public override void Show(string? placement) => Tell(AdNotice.DisplayFailed);
    }
}
