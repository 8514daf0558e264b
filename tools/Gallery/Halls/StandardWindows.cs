/*
 * Opens the game's shared windows with made-up content, through direct calls on static window
 * classes. No method waits for its window or returns a result, and the callbacks passed here are
 * null or empty, so an answer given in a window changes nothing in this class.
 */
namespace Brinewake.Gallery.Halls;

public sealed class StandardWindows : EmptyHall
{
    public void Question() => TextWindow.ShowWindow(
        "Leave the battle?", "Your match is saved. You can continue it from the start screen at any time.",
        [new TextButtonData("Stay", null, isClose: true), new TextButtonData("Leave")]);

    /// <summary>
    /// Fourteen copies of a 72-character sentence give 1008 characters of body text under the
    /// overlong headline.
    /// </summary>
    public void LongMessage() => TextWindow.ShowWindow(
        "A headline that is far too long for one line",
        string.Concat(Enumerable.Repeat("The fleet returns with news from the northern sea, and it is not short. ", 14)),
        [new("Another voyage"), new("Back to the harbour"), new("Stay")]);

    public void Error() => ErrorWindow.ShowGameNeedsRestartWindow(forceRestart: true);

    public void TextInput() => TextInputWindow.ShowWindow(
        "Your name", "Other players will see it.", "Captain Ida", static _ => { }, 20, WindowPriority.None);

    public void PleaseWait()
    {
        ProgressIndicatorWindow.ShowWindowConnect(null, static () => { });
        ProgressIndicatorWindow.SetCountDownTimer(20, null, silent: false);
    }

    public void Download()
    {
        ProgressBarWindow.ShowWindow("", null);
        ProgressBarWindow.SetDownloadStatus();
        ProgressBarWindow.SetCounter(2, 5);
        // 12.4 of 31 million is 0.4, the share passed to the bar below. Nothing derives one from
        // the other, so change both together.
        ProgressBarWindow.SetDownloaded(12_400_000, 31_000_000);
        ProgressBarWindow.SetProgressBar(0.4f);
    }

    public void Thanks() => ThanksWindow.ShowWindow();
}
