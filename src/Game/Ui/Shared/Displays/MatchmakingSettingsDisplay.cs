namespace Quarvel.Corvane.Interface;

/// <summary>How experienced the opponents of quick matches must be. Who takes all comers sees nothing.</summary>
public sealed class MatchmakingSettingsDisplay : Component
{
    readonly Label info;

    MatchmakingSettingsDisplay(Label info) => this.info = info;

    public static MatchmakingSettingsDisplay Make(SceneObject parent, string name = "Matchmaking")
    {
        var info = Kit.Note(parent, name: name);
        info.Wraps = false;
        return info.Owner.Add(new MatchmakingSettingsDisplay(info)).Explained("Matches that your opponents must have played");
    }

    /// <summary>Nothing for who takes all comers.</summary>
    public static string Tell() => QuickMatchSettings.Instance.GetMinTotalGames() is > 0 and var least ? Texts.Of("MIN {games}", ("games", least)) : "";

    protected override void Created()
    {
        QuickMatchSettings.OnMinTotalGamesChanged += Init;
        Init();
    }

    protected override void Destroyed() => QuickMatchSettings.OnMinTotalGamesChanged -= Init;

    void Init()
    {
        info.Text = Tell();
        Owner.Active = info.Text.Length > 0;
    }
}
