namespace Quarvel.Corvane.Chat;

/// <summary>How a player blocks somebody, and lets him back in, on every screen.</summary>
public static partial class Blacklist
{
    /// <summary>The callback hears whether he is blocked now.</summary>
    public static void AskToBlock(string id, string? name, Action<bool>? onAnswered = null) => Ask(
        "Windows/Block User", "Windows/Do you want to block {name}", name, WindowPriority.None, () => onAnswered?.Invoke(false), () =>
        {
            if (AddUser(id, name ?? ""))
                BAASManager.Instance.UploadBlacklist();
            onAnswered?.Invoke(true);
        });

    /// <summary>Over the list of those who are blocked.</summary>
    public static void AskToUnblock(string id, string? name) => Ask(
        "Windows/Blocked Users", "Windows/Do you want to unblock {name}", name, WindowPriority.Alert, null, () =>
        {
            if (RemoveUser(id))
                BAASManager.Instance.UploadBlacklist();
        });

    static void Ask(string headline, string question, string? name, WindowPriority priority, Action? no, Action yes) => TextWindow.ShowWindow(
        Texts.Of(headline), Texts.Of(question, ("name", RichText.Marked(name))),
        [new(Texts.Of("Windows/No"), no, isClose: true), new(Texts.Of("Windows/Yes"), yes)], priority: priority);
}
