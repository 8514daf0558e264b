namespace Quarvel.Corvane;

/// <summary>
/// How the last match against somebody has ended, until the player sees his results: his program may die over the last ship, when the match
/// has counted already and nothing leads back to it.
/// </summary>
public static class UnseenEnd
{
    const string Key = "unseenEnd";

    public static void Note(GameOverResult result) => PlayerPrefsWrapper.SetInt(Key, (int)result);

    public static void Forget()
    {
        if (PlayerPrefsWrapper.HasKey(Key))
            PlayerPrefsWrapper.DeleteKey(Key);
    }

    /// <summary>Each time that the menu opens.</summary>
    public static void Tell()
    {
        if (PlayerPrefsWrapper.HasKey(Key))
            Show((GameOverResult)PlayerPrefsWrapper.GetInt(Key), Forget);
    }

    public static void Show(GameOverResult result, Action? closed) => TextWindow.ShowWindow(
        Texts.Of("Windows/Your last match"), Say(result), closeCallback: closed);

    public static string Say(GameOverResult result) => Texts.Of(result switch
    {
        GameOverResult.Win => "Windows/You won.",
        GameOverResult.Loss => "Windows/You lost.",
        _ => "Windows/It was a draw.",
    });
}
