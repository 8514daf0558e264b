namespace Quarvel.Corvane;

/// <summary>How reliably the player finishes the quick matches that he begins. The server counts, and decides on his standing.</summary>
public static class Honor
{
    const string UnfinishedKey = "checkForUnfinishedQMGame";

    public static event Action<HonorState>? OnHonorStateChanged;

    /// <summary>By which the server judges.</summary>
    public static HonorRule Rule { get; set; } = new();
    public static float TresholdMostHonorable => (float)Rule.MostHonorable;
    public static float TresholdHonorable => (float)Rule.Honorable;
    public static float TresholdDishonorable => (float)Rule.Dishonorable;

    /// <summary>Before that many matches nobody is judged.</summary>
    public static int MaxGamesEvaluation => Rule.JudgedFrom;

    public static HonorState State { get; private set; }
    public static int FinishedGames { get; private set; }
    public static int UnfinishedGames { get; private set; }

    /// <summary>Given up properly, which counts as finished.</summary>
    public static int SurrenderedGames { get; private set; }
    public static int TotalGames => FinishedGames + UnfinishedGames + SurrenderedGames;
    public static bool IsEvaluatingHonor => GetIsEvaluatingHonor(TotalGames);

    /// <summary>In percent; -1 before the first match.</summary>
    public static float HonorRate => TotalGames < 1 ? -1 : GetHonorRate(FinishedGames, SurrenderedGames, TotalGames);

    public static bool IsAwardMedalsDisabled => State < HonorState.Undefined;
    public static bool IsChatDisabled => State < HonorState.Undefined;
    public static bool IsStreaksCountDisabled => State < HonorState.Undefined;
    public static bool IsBanishedMatchmaking => State == HonorState.MostDishonorable;
    public static bool IsBanishedLeaderboards => State == HonorState.MostDishonorable;

    /// <summary>Whether the server knows of a quick match that has begun, and not yet how it has ended. It outlives the game.</summary>
    public static bool IsCheckForUnfinishedGame
    {
        get => PlayerPrefsWrapper.GetBool(UnfinishedKey);
        set => Profile.Data.WriteMark(UnfinishedKey, value);
    }

    public static bool GetIsEvaluatingHonor(int totalGames) => totalGames < MaxGamesEvaluation;

    public static float GetHonorRate(int finishedGames, int surrenderedGames, int totalGames) =>
        (float)(finishedGames + surrenderedGames) / totalGames * 100;

    public static HonorState GetHonorState(float honorRate, bool showUndefined) =>
        showUndefined && IsEvaluatingHonor ? HonorState.Undefined : Rule.Judge(honorRate);

    /// <summary>Takes what the server's statistics say of it; what they leave out stays.</summary>
    public static void ImportData(Record statistics)
    {
        var reader = new RecordReader(statistics);
        FinishedGames = reader.Int("HonorFinishedGames", FinishedGames);
        UnfinishedGames = reader.Int("HonorUnfinishedGames", UnfinishedGames);
        SurrenderedGames = reader.Int("HonorSurrenderedGames", SurrenderedGames);
        var before = State;
        State = (HonorState)reader.Int("HonorState", (int)State);
        if (State != before)
            OnHonorStateChanged?.Invoke(State);
    }

    /// <summary>For the next account.</summary>
    public static void Forget()
    {
        IsCheckForUnfinishedGame = false;
        ImportData(new()
        {
            ["HonorFinishedGames"] = 0L, ["HonorUnfinishedGames"] = 0L, ["HonorSurrenderedGames"] = 0L, ["HonorState"] = 0L,
        });
    }
}
