namespace Quarvel.Corvane;

/// <summary>
/// How the last match against somebody has ended, until the player sees his results: his program may die over the last ship, when the match
/// has counted already and nothing leads back to it.
/// </summary>
public static class UnseenEnd
{
    const string Key = "unseenEnd";

    public static void Note(string opponent, GameOverResult result) =>
        StoredDocument.Write(Key, new Record { ["name"] = opponent, ["result"] = (long)result });

    public static void Forget()
    {
        if (PlayerPrefsWrapper.HasKey(Key))
            PlayerPrefsWrapper.DeleteKey(Key);
    }

    /// <summary>Each time that the menu opens.</summary>
    public static void Tell()
    {
        if (!PlayerPrefsWrapper.HasKey(Key))
            return;
        var end = StoredDocument.ReadRecord(Key);
        var term = (GameOverResult)QVHelper.SafeIntCast(end.GetValueOrDefault("result")) switch
        {
            GameOverResult.Win => "Windows/You won against {name}.",
            GameOverResult.Loss => "Windows/You lost against {name}.",
            _ => "Windows/Your match against {name} was a draw.",
        };
        TextWindow.ShowWindow(
            Texts.Of("Windows/Your last match"), Texts.Of(term, ("name", Markup.Escape(end.GetValueOrDefault("name") as string ?? ""))),
            closeCallback: Forget);
    }
}
