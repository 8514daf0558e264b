namespace Quarvel.Corvane.Interface;

/// <summary>What the player has done in all his matches. It needs no server.</summary>
public sealed class StatisticsPanel : Panel
{
    StatisticsPage page = null!;

    public override string? TrackingId => "Statistics";

    public override void PopIn(Action? callback = null)
    {
        FleetRepresentator.ShowFleet(false);
        page.Init(Profile.Instance.CombinedStatistics.Statistics);
        base.PopIn(callback);
    }

    protected override void Build()
    {
        var screen = Kit.Screen(Owner, "Statistics/Statistics", GoBack);
        var headings = Kit.Row(IsLandscape ? screen.Children.First() : screen, "Headings", spacing: 0);
        if (IsLandscape)
            headings.Add(new LayoutItem { PreferredWidth = 0, FlexibleWidth = 8 });
        page = Kit.Box(screen, "Record").Sized(share: 1).Add(new StatisticsPage
        {
            Headings = headings, IsWide = IsLandscape, Play = static type => ModeStart.Of(type).Begin(),
            OpenMedals = static () => MedalsWindow.ShowWindow(),
        });
    }
}
