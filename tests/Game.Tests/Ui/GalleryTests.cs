using Brinewake.Gallery;
using Brinewake.Gallery.Halls;

namespace Quarvel.Corvane.Tests.Ui;

/// <summary>Each screen of the gallery, as it stands in a high and in a wide window.</summary>
public sealed class GalleryTests : GameTest
{
    static readonly (string Name, int Width, int Height)[] shapes = [("high", 540, 960), ("wide", 1280, 720)];

    /// <summary>All but the catalogue, which looks different with each screen that comes.</summary>
    public static TheoryData<string> Screens => new(
        Exhibit.All.Select(static exhibit => exhibit.Name).Where(static name => name != nameof(KitParts.Catalogue)));

    [Theory]
    [MemberData(nameof(Screens))]
    public void A_screen_is_handsome_high_and_wide(string name)
    {
        foreach (var (shape, width, height) in shapes)
        {
            Show(name, width, height);
            Step(seconds: 1);
            MatchesPicture($"{name}-{shape}");
        }
    }

    /// <summary>Whoever turns his window sees what he would have seen if it had always stood so.</summary>
    [Theory]
    [InlineData(nameof(HotseatMatch.ChangeOfSeats))]
    [InlineData(nameof(HotseatMatch.PlaceFleet))]
    [InlineData(nameof(MatchTalk.OpponentIsReady))]
    [InlineData(nameof(MatchTalk.LastWords))]
    [InlineData(nameof(MatchTalk.MatchChat))]
    [InlineData(nameof(NetworkMatch.LimitedTurn))]
    [InlineData(nameof(NetworkMatch.SalvoShots))]
    [InlineData(nameof(SinglePlayerMatch.Boards))]
    public void A_match_follows_its_window(string name)
    {
        foreach (var (shape, width, height) in shapes)
        {
            Show(name, height, width);
            Host.Screen.Resize(width, height);
            Step(seconds: 1);
            MatchesPicture($"{name}-{shape}");
        }
    }

    void Show(string name, int width, int height)
    {
        Host.Screen.Resize(width, height);
        Guide.Instance.Show(Exhibit.Find(name)!);
        StepUntil(static () => Guide.Instance.HasArrived, 60, $"{name} shows");
    }

    [Fact]
    public void Words_have_room_in_unusual_windows_and_when_one_changes_its_size() =>
        Assert.Empty(Proofreader.Read(Host, Exhibit.Screens, [new("4:3", 1024, 768), new("3:4", 768, 1024), new("21:9", 2560, 1080)], "de"));

    [Fact]
    public void What_was_said_stays_on_the_screen_when_the_window_turns() =>
        Assert.Empty(Proofreader.Read(Host, [Exhibit.Find(nameof(MatchTalk.ChatUnderFire))!], [new("16:9", 1280, 720), new("9:16", 600, 1067)], null));

    [Fact]
    public void There_is_one_stopwatch_and_it_outlives_the_scene()
    {
        Host.Scenes.Register("Next", static () => new SceneObject("Other").Add(new TestTimer()));
        var timer = TestTimer.Instance;
        timer.StartTimer();
        Step();
        Host.Scenes.Load("Next");
        Step(2);
        TestTimer.Instance.StopTimer();
        Assert.Equal(["Destroy test timer. one is enough!"], Said[..^1]);
        Assert.Matches(@"^<color=green> <<<<<< TESTTIMER >>>>>>> Taken Time: [\dE.-]+ seconds\.</color>$", Said[^1]);
        Assert.Same(timer, Assert.Single(Host.Scenes.FindAll<TestTimer>()));
    }
}
