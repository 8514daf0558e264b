namespace Quarvel.Corvane.UserEvents;

/// <summary>Welcomes whoever has played the first version of the game, with an emblem that nobody else can have.</summary>
public static class UserEventVersion1SaveGameImported
{
    public const int VeteranEmblemId = 16000;
    public const int OldHandEmblemId = 16001;
    const int GamesOfVeteran = 10;
    const int GamesOfOldHand = 100;

    /// <summary>His record may come before the menu or while it stands open.</summary>
    public static event Action? On_SaveGameFromFirstVersionImported;

    public static bool ImportDone { get; set; }

    public static void RaiseEvent_SaveGameFromFirstVersionImported() => On_SaveGameFromFirstVersionImported?.Invoke();

    /// <summary>The name that came along goes up by itself, as each new one does.</summary>
    public static void HandlePreviousSavegameImported()
    {
        if (!ImportDone)
            return;
        ImportDone = false;
        var games = Profile.Instance.Statistics.ImportedGames;
        if (games >= GamesOfVeteran)
            EmblemPresent.Give(PresentKind.Veteran, games < GamesOfOldHand ? VeteranEmblemId : OldHandEmblemId);
    }
}
