namespace Quarvel.Corvane.Interface;

/// <summary>What the player has done in all his matches. It needs no server.</summary>
public sealed class StatisticsPanel : Panel
{
    StatisticsPage page = null!;
    SmallSquareButton? buttonOld;
    bool showsOld;

    public override string? TrackingId => "Statistics";

    public override void PopIn(Action? callback = null)
    {
        FleetRepresentator.ShowFleet(false);
        Show(old: false);
        base.PopIn(callback);
    }

    protected override void Build()
    {
        var screen = Kit.Screen(Owner, "Statistics/Statistics", GoBack);
        var header = screen.Children.First();
        var headings = Kit.Row(IsLandscape ? header : screen, "Headings", spacing: 0);
        if (IsLandscape)
            headings.Add(new LayoutItem { PreferredWidth = 0, FlexibleWidth = 8 });
        if (Profile.HasOldStatistics)
            buttonOld = Kit.SquareButton(header, Icon.Clock, Turn, "Old").Explained("Statistics/Your record from the game's first version");
        page = Kit.Box(screen, "Record").Sized(share: 1).Add(new StatisticsPage
        {
            Headings = headings, IsWide = IsLandscape, Play = static type => ModeStart.Of(type).Begin(),
            OpenMedals = static () => MedalsWindow.ShowWindow(),
        });
    }

    /// <summary>What the server still keeps of it comes first. Without an answer the player reads why, and the record stays.</summary>
    void Turn()
    {
        if (showsOld)
            Show(old: false);
        else
            Statistics.DownloadOldStatisticsIfAvailable(this.WhileAlive(() => Show(Profile.Instance.OldStatistics.IsLoaded)));
    }

    void Show(bool old)
    {
        showsOld = old;
        buttonOld?.SelectButton(old);
        page.Init(old ? Profile.Instance.OldStatistics : Profile.Instance.CombinedStatistics.Statistics);
    }
}
