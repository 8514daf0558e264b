namespace Quarvel.Corvane.Interface;

/// <summary>Asks the player what somebody has done, and sends it to the people behind the server.</summary>
static class PlayerReport
{
    /// <param name="hint">Says what is sent along.</param>
    public static void Ask(string hint, Func<string, ReportPlayer> write, Action? onSent = null) => TextInputWindow.ShowWindow(
        Texts.Of("Windows/What has happened?"), Texts.Of(hint), "",
        words => BAASManager.Instance.ReportPlayer(
            write(ChatText.Tidy(words)),
            () =>
            {
                onSent?.Invoke();
                Notices.Show(Texts.Of("Windows/Thank you. Somebody will read it."));
            }, static error => ErrorWindow.ShowWindow(error, null)),
        ChatText.Longest, WindowPriority.None);
}
