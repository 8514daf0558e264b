namespace Quarvel.Corvane.Chat;

/// <summary>Reads the word lists while the menu opens, so that the first message need not wait for them.</summary>
public static class BadWordWrapper
{
    public static bool Initialized { get; private set; }

    public static void InitBadWordFilter()
    {
        Task.Run(FilterData.EnsureLoaded);
        Initialized = true;
    }
}
