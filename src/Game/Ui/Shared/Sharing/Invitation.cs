namespace Quarvel.Corvane.Interface;

/// <summary>
/// Sends somebody a link that makes him the player's friend, with a picture of the player's plate. One goes out at a time, in a place of its
/// own: the screen from which it was sent may be gone by then.
/// </summary>
/// <param name="Source">From where it is sent, as the link tells.</param>
/// <param name="PictureName">The file in which the plate travels.</param>
/// <param name="IsPatient">Whether a short link still counts that came too late to be waited for.</param>
public sealed record Invitation(string Source, string Subject, string Words, string PictureName, bool IsPatient = false)
{
    /// <summary>Whoever takes the picture may read it after the sheet has closed.</summary>
    const float CleanupDelaySeconds = 10;
    const float ShortLinkTimeoutSeconds = 5;
    static Routine? sending;

    public static bool IsPossible => Invitations.Links is not null && Invitations.Sheet is not null;

    /// <summary>False while another one is on its way.</summary>
    /// <param name="onShared">Runs when it was really sent.</param>
    public bool Send(Action onShared)
    {
        if (sending is { IsDone: false } || Invitations.Links is not { } links || Invitations.Sheet is not { } sheet)
            return false;
        sending = GlobalChatManager.Instance.Run(SendRoutine(links, sheet, onShared));
        return true;
    }

    /// <summary>The game starts anew, and there is nobody left to show it to.</summary>
    public static void Cancel() => sending?.Stop();

    IEnumerator<Wait> SendRoutine(IReferralLinks links, IShareSheet sheet, Action onShared)
    {
        var referrer = Profile.UniqueId ?? "";
        var (address, failure, isAnswered, isOver) = (default(string), default(string), false, false);
        var clock = Host.Current.Clock;
        var begun = clock.RealTime;
        links.MakeShortLink(Profile.DisplayName ?? "", referrer, new Record { ["referrer"] = referrer, ["source"] = Source }, (link, error) =>
        {
            if (!isOver)
                (address, failure, isAnswered) = (error is null ? link : null, error, true);
        });
        yield return Wait.Until(() => isAnswered || (clock.RealTime - begun).TotalSeconds >= ShortLinkTimeoutSeconds);
        isOver = !IsPatient;
        Image? plate = null;
        using var drawing = PlayerPlateRenderer.RenderLocalPlayerPlate(drawn => plate = drawn);
        while (drawing.MoveNext())
            yield return drawing.Current;
        isOver = true;
        if (string.IsNullOrEmpty(address))
        {
            Host.Current.Log.Warning($"No short link for an invitation: {failure ?? "no answer"}");
            address = links.BaseLink.WithParameter("referrer", referrer);
        }
        var file = plate is PixelImage picture ? Keep(picture) : null;
        // The way to another program and back must not restart the game.
        RestartHandler.IsArmed = false;
        sheet.Share(Subject, $"{Words}\n{address}", file, isShared =>
        {
            RestartHandler.IsArmed = true;
            if (isShared)
                onShared();
            if (file is not null)
                GlobalChatManager.Instance.Run(CleanUp(file));
        });
    }

    string? Keep(PixelImage picture)
    {
        if (Host.Current.Settings.DataFolder is not { } folder)
            return null;
        var path = Path.Combine(folder, PictureName);
        return Try(() => File.WriteAllBytes(path, picture.Bitmap.ToPng())) ? path : null;
    }

    static IEnumerator<Wait> CleanUp(string file)
    {
        yield return Wait.Seconds(CleanupDelaySeconds);
        Try(() => File.Delete(file));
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
