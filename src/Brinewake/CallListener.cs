using Brinewake.Engine;
using Brinewake.Engine.Desktop;
using Quarvel.Corvane.Interface;

namespace Brinewake;

/// <summary>Brings the window to the front when the player starts the program once more, and follows the link that he has opened.</summary>
sealed class CallListener : Component
{
    static readonly TimeSpan pause = TimeSpan.FromSeconds(0.25);
    TimeSpan heardAt;

    required public FolderClaim Claim { get; init; }

    public static void Listen(FolderClaim claim)
    {
        var holder = new SceneObject(nameof(CallListener));
        holder.KeepAcrossScenes();
        holder.Add(new CallListener { Claim = claim });
    }

    protected override void Frame()
    {
        var now = Host.Current.Clock.RealTime;
        if (now - heardAt < pause)
            return;
        heardAt = now;
        if ((Claim.TakeCall() ?? LinkScheme.TakeOpened()) is not { } said)
            return;
        DeepLinkingManager.Instance.OnDeepLinkActivated(said);
        DesktopWindow.BringToFront();
    }
}
