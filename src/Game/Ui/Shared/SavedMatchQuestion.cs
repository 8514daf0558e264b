namespace Quarvel.Corvane.Interface;

/// <summary>Only one match against the computer can wait. Whoever begins another hears of it before he has chosen anything.</summary>
public static class SavedMatchQuestion
{
    /// <summary>Begins at once when no match waits; else the player decides.</summary>
    public static void AskBefore(Action begin)
    {
        if (!GSMSinglePlayer.HasSnapshot())
        {
            begin();
            return;
        }
        TextWindow.ShowWindow(
            Texts.Of("Windows/A match waits for you"), Texts.Of("Windows/A new one takes its place."),
            [
                new(Texts.Of("Windows/Back"), isClose: true), new(Texts.Of("Windows/Continue it"), GameSetup.Continue), new(Texts.Of("Windows/New match"), begin),
            ]);
    }
}
