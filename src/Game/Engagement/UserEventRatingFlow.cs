namespace Quarvel.Corvane.UserEvents;

/// <summary>Asks a contented player for a rating: after his fifth victory, and then after each hundredth, until he has given one.</summary>
public static class UserEventRatingFlow
{
    const string WonKey = "ue_rfWW";
    const string RemainingKey = "ue_rfCnt";
    const int WinsToFirst = 5;
    const int WinsToNext = 100;

    public static bool IsShowStartSceneFlow => false;
    public static bool IsShowResultScreenFlow => true;

    public static bool LastMatchWasWin { get => PlayerPrefsWrapper.GetBool(WonKey); private set => PlayerPrefsWrapper.SetBool(WonKey, value); }

    /// <summary>Goes on below 0 while the last match was lost.</summary>
    public static int RemainingWinsToShow
    {
        get => PlayerPrefsWrapper.GetInt(RemainingKey, WinsToFirst);
        set => PlayerPrefsWrapper.SetInt(RemainingKey, value);
    }

    /// <summary>Nobody is asked while there is no page on which he could do it.</summary>
    public static bool IsShowFlow =>
        !UserFlags.HasRated && LastMatchWasWin && RemainingWinsToShow < 1 && QVProjectSettings.ReviewLink.Length > 0;

    public static void OnProcessFinalResult(FinalResultData results)
    {
        if (results.IsWin)
            RemainingWinsToShow--;
        LastMatchWasWin = results.IsWin;
    }

    /// <summary>The results' last page, where a victory is still fresh.</summary>
    public static bool HandleGameResultsFlow()
    {
        if (!IsShowFlow)
            return false;
        ResetIterationCounter();
        ShowReview();
        return true;
    }

    public static bool HandleStartSceneFlow() => false;
    public static void ShowReview() => ReviewQuestion.CreateAndShow();
    public static void ResetIterationCounter() => RemainingWinsToShow = WinsToNext;

    /// <summary>For a player who has something to say rather than to rate.</summary>
    public static void ShowFeedbackWindow() => TextWindow.ShowWindow(
        Texts.Of("Social/Is something missing?"), Texts.Of("Social/We read each letter."),
        [new(Texts.Of("Windows/Later"), isClose: true), new(Texts.Of("Social/Write to us"), static () =>
        {
            if (EmailSignature.OpenSupportMail())
                ReviewQuestion.NoteRated();
        })]);

    /// <summary>How it stands between the player's devices; none while there is nothing to tell.</summary>
    public static Record? StoredData => PlayerPrefsWrapper.HasKey(RemainingKey)
        ? new() { ["left"] = (long)RemainingWinsToShow, ["won"] = LastMatchWasWin } : null;

    public static void OnUpdatedLocalData(Record kept)
    {
        var read = new RecordReader(kept);
        (RemainingWinsToShow, LastMatchWasWin) = (read.Int("left", RemainingWinsToShow), read.Bool("won", LastMatchWasWin));
    }

    /// <summary>For the next player.</summary>
    public static void Forget()
    {
        PlayerPrefsWrapper.DeleteKey(WonKey);
        PlayerPrefsWrapper.DeleteKey(RemainingKey);
    }
}
