namespace Quarvel.Corvane.Interface;

/// <summary>
/// A row that invites somebody into the game: a few words, the player's plate, and a link that makes the two friends. It needs services for the
/// link and for sending it, and is not shown without them.
/// </summary>
public sealed class BringInYourFriendsEntry : Component
{
    const float CleanupDelaySeconds = 10;
    const float ShortLinkTimeoutSeconds = 5;
    const string PictureName = "share_player_plate.png";

    /// <summary>The list is made anew while the player chooses whom to write to.</summary>
    static bool isSharing;

    public static bool IsShowBringInYourFriends =>
        RemoteConfigManager.ShowBringInYourFriends && Invitations.Links is not null && Invitations.Sheet is not null;

    protected override void Created()
    {
        Kit.DressEntry(Owner);
        Kit.Sign(Owner, Icon.Share, Look.Foam, 26);
        Kit.Entry(Owner, "Lobby/Invite a friend into the game", name: "Invitation").Sized(0, share: 1);
        Owner.Add(new Button()).Clicked += Share;
    }

    /// <summary>It goes on in a place of its own, since rows come and go.</summary>
    static void Share()
    {
        if (isSharing || Invitations.Links is not { } links || Invitations.Sheet is not { } sheet)
            return;
        isSharing = true;
        Tracker.Instance.OnBringInYourFriends("bring_in_friends_clicked");
        GlobalChatManager.Instance.Run(ShareRoutine(links, sheet));
    }

    static IEnumerator<Wait> ShareRoutine(IReferralLinks links, IShareSheet sheet)
    {
        var referrer = Profile.UniqueId ?? "";
        var (address, failure, isAnswered) = (default(string), default(string), false);
        var clock = Host.Current.Clock;
        var begun = clock.RealTime;
        links.MakeShortLink(Profile.DisplayName ?? "", referrer, new Record { ["referrer"] = referrer, ["source"] = "friends_list" }, (link, error) =>
        {
            if (!isAnswered)
                (address, failure, isAnswered) = (error is null ? link : null, error, true);
        });
        yield return Wait.Until(() => isAnswered || (clock.RealTime - begun).TotalSeconds >= ShortLinkTimeoutSeconds);
        isAnswered = true; // what comes now is too late
        if (string.IsNullOrEmpty(address))
        {
            Host.Current.Log.Warning($"No short link for an invitation: {failure ?? "no answer"}");
            address = $"{links.BaseLink}&referrer={Uri.EscapeDataString(referrer)}";
        }
        Image? plate = null;
        yield return Wait.For(GlobalChatManager.Instance.Run(PlayerPlateRenderer.RenderLocalPlayerPlate(drawn => plate = drawn)));
        var file = plate is PixelImage picture ? Keep(picture) : null;
        // The way to another program and back must not restart the game.
        RestartHandler.IsArmed = false;
        sheet.Share(
            Texts.Of("subject_bringYourFriends"), $"{Texts.Of("body_bringYourFriends")}\n{address}", file, static isShared =>
            {
                if (isShared)
                    Tracker.Instance.OnBringInYourFriends("bring_in_friends_shared");
                RestartHandler.IsArmed = true;
            });
        isSharing = false;
        if (file is null)
            yield break;
        yield return Wait.Seconds(CleanupDelaySeconds);
        Try(() => File.Delete(file));
    }

    static string? Keep(PixelImage picture)
    {
        if (Host.Current.Settings.DataFolder is not { } folder)
            return null;
        var path = Path.Combine(folder, PictureName);
        return Try(() => File.WriteAllBytes(path, picture.Bitmap.ToPng())) ? path : null;
    }

    static bool Try(Action change)
    {
        try
        {
            change();
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Host.Current.Log.Warning($"The disk refuses the picture of an invitation: {exception.Message}");
            return false;
        }
    }
}
