namespace Quarvel.Corvane.Interface;

/// <summary>
/// What a player must know before a rated match: from which rank on he may play, when such matches are open, and what he still has to play
/// for the reward of the week.
/// </summary>
public sealed class BattleRatedInfoDisplay : Component
{
    readonly Label timeDisplay;
    readonly SceneObject rankDisplayParent;
    readonly RankDisplay rankDisplay;
    readonly Label qualifyingGames;

    readonly bool tellsReward;

    BattleRatedInfoDisplay(SceneObject column, bool tellsReward)
    {
        this.tellsReward = tellsReward;
        timeDisplay = Kit.Note(column, name: "Time");
        timeDisplay.Owner.Add(new RemainingTimeDisplay(BattleRatingMatchSettings.TellOpening));
        qualifyingGames = Kit.Note(column, name: "Qualification");
        rankDisplayParent = Kit.Row(column, "RequiredRank");
        Kit.Note(rankDisplayParent, "Open from this rank on");
        rankDisplay = RankDisplay.Make(rankDisplayParent, 28);
    }

    /// <param name="tellsReward">Where there is room for it.</param>
    public static BattleRatedInfoDisplay Make(SceneObject parent, string name = "RatedInfo", bool tellsReward = true)
    {
        var column = Kit.Column(parent, name, 4);
        return column.Add(new BattleRatedInfoDisplay(column, tellsReward));
    }

    protected override void Enabled()
    {
        BAASManager.On_LoginFlowCompleted += Init;
        BAASManager.On_LocalDataUpdated += Init;
        Init();
    }

    protected override void Disabled()
    {
        BAASManager.On_LoginFlowCompleted -= Init;
        BAASManager.On_LocalDataUpdated -= Init;
    }

    void Init()
    {
        var (isOpen, mayPlay) = (BattleRatingMatchSettings.IsActive, BattleRatingMatchSettings.RankRequirementIsFulfilled);
        timeDisplay.Text = BattleRatingMatchSettings.TellOpening();
        (timeDisplay.Tint, timeDisplay.Owner.Active) = (isOpen ? Look.Action : Look.Quiet, mayPlay);
        var (played, needed) = (BattleRatingMatchSettings.CurrentWeeklyBattleRatedGames, BattleRatingMatchSettings.RequiredQualificationGames);
        qualifyingGames.Text = played == needed ? Texts.Of("Ranking/The next match opens your division")
            : Texts.Of("Played for the reward: {cur} of {max}", ("cur", played), ("max", needed));
        qualifyingGames.Owner.Active = tellsReward && isOpen && mayPlay && BattleRatingMatchSettings.IsQualifying;
        rankDisplay.SetRank(BattleRatingMatchSettings.RequiredRank);
        rankDisplayParent.Active = !mayPlay;
    }
}
