namespace Quarvel.Corvane.Tests.Ui.Shared;

public sealed class ExperienceProgressWindowTests : GameTest
{
    RowList Road => Find<RowList>("Road/Content");

    [Theory]
    [InlineData(0, "Recruit", "Seaman", "200 XP to go")]
    [InlineData(1199, "Able Seaman", "+25 gold", "1 XP to go")]
    [InlineData(1200, "+25 gold", "Leading Seaman", "500 XP to go")]
    [InlineData(900_000_000, "Fleet Admiral", null, null)]
    public void The_player_stands_between_what_he_has_reached_and_what_comes_next(long experience, string reached, string? next, string? missing)
    {
        Profile.Data.ExperiencePoints = experience;
        Profile.Instance.Init();
        ExperienceProgressWindow.ShowWindow(highlightLatest: true);
        Step(seconds: 0.5);
        Assert.InRange(Road.Owner.Children.Count, 4, 20); // of more than sixty steps
        var steps = Enumerable.Range(0, Road.Count).Select(Road.ShowRow).ToList();
        var standing = steps.FindIndex(static row => row.Name == "Standing");
        Assert.Equal((reached, next, missing), (Read(standing + 1, "Title"), Read(standing - 1, "Title"), Read(standing - 1, "Points")));
        var entries = steps.ConvertAll(static row => row.Get<ExperienceProgressEntry>());
        Assert.All(entries[..standing], static entry => Assert.False(entry!.IsAchieved));
        Assert.All(entries[(standing + 1)..], static entry => Assert.True(entry!.IsAchieved));
        Assert.Equal([entries[standing + 1]], entries.Where(static entry => entry is { IsHighlightLatestAchieved: true }));

        string? Read(int row, string name) =>
            row < 0 ? null : steps[row].GetAllInTree<Label>(includeInactive: true).Find(label => label.Owner.Name == name)!.Text;
    }
}
