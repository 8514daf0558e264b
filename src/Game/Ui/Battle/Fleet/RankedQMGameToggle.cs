namespace Quarvel.Corvane.Interface;

/// <summary>Lets the player say before a quick match whether it counts for the week.</summary>
public sealed class RankedQMGameToggle : Component
{
    readonly NormalButton button;

    RankedQMGameToggle(NormalButton button) => this.button = button;

    public static bool IsAllowed => RemoteConfigManager.EnableRankedQMGameToggle && !ChampionshipHelper.DisableQMRankedGames;

    public static RankedQMGameToggle Make(SceneObject parent)
    {
        RankedQMGameToggle? toggle = null;
        var button = Kit.OptionButton(parent, text: "", name: "Ranked", clicked: () => toggle!.Toggle()).Explained("Windows/desc_rankedToggle");
        return toggle = button.Owner.Add(new RankedQMGameToggle(button));
    }

    public void Init()
    {
        var setup = GameSetup.IsAvailable ? GameSetup.Instance : null;
        Owner.Active = IsAllowed && setup is { GameType: GameType.MultiPlayerQuickmatch, IsRematch: false };
        SetIsOn(QuickMatchSettings.IsQuickmatchGameRankedGame);
        button.SetEnabled(UnrankedGamesInfoDisplay.FindReason(setup) is null);
    }

    void Toggle()
    {
        QuickMatchSettings.ChooseRanked(!QuickMatchSettings.IsRankedEnabled);
        SetIsOn(QuickMatchSettings.IsRankedEnabled);
    }

    void SetIsOn(bool isOn)
    {
        button.SetTitle(Texts.Of(isOn ? "Windows/It counts" : "Windows/It does not count"));
        button.SetToggleButton(isOn);
    }
}
