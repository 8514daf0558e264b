namespace Quarvel.Corvane.Tests.Engagement;

/// <summary>Emblems that the game gives away by itself.</summary>
public sealed class GivenEmblemTests : GameTest
{
    [Fact]
    public void The_present_of_the_season_comes_once()
    {
        UserEventChristmasPresent.HandleEvent(); // nobody has said that it is time
        Assert.Empty(Presents.Waiting);
        for (var start = 0; start < 2; start++)
        {
            UserEventChristmasPresent.SetEvent();
            UserEventChristmasPresent.HandleEvent();
            Assert.Equal(PresentKind.Season, Assert.Single(Presents.Waiting).Kind);
            Assert.Equal([UserEventChristmasPresent.EmblemId], Profile.Instance.Emblems.Select(static emblem => emblem.Id));
        }
    }

    [Fact]
    public void A_given_emblem_is_put_on_at_once()
    {
        UserEventChristmasPresent.SetEvent();
        UserEventChristmasPresent.HandleEvent();
        EmblemPresentWindow.ShowWindow(Presents.Waiting.Single());
        Step(seconds: 3);
        Tap("Wear");
        Assert.Equal((UserEventChristmasPresent.EmblemId, "Worn"), (Profile.Instance.ActiveEmblem.Id, Find<Label>("Words/Description").Text));
    }

    [Theory]
    [InlineData(9)]
    [InlineData(10, 16000)]
    [InlineData(99, 16000)]
    [InlineData(100, 16001)]
    public void Who_knows_the_first_version_is_welcomed_by_how_much_he_has_played(int games, params int[] emblems)
    {
        Profile.Instance.Statistics.Import(games, 0);
        UserEventVersion1SaveGameImported.ImportDone = true;
        UserEventVersion1SaveGameImported.HandlePreviousSavegameImported();
        UserEventVersion1SaveGameImported.HandlePreviousSavegameImported();
        Assert.Equal(emblems, Profile.Instance.Emblems.Select(static emblem => emblem.Id));
        Assert.Equal(emblems.Length, Presents.Waiting.Count());
    }

    [Fact]
    public void A_contented_player_is_asked_for_a_rating_after_his_fifth_victory()
    {
        Assert.Equal("", Play("wwwww")); // nowhere to rate it
        UserEventRatingFlow.Forget();
        QVProjectSettings.ReviewLink = "https://sea.example/rate";
        Assert.Equal("w7", Play("wwwwllw")); // a defeat puts it off
        Assert.Equal("w100", Play(new string('w', 100)));

        string Play(string matches)
        {
            var asked = "";
            for (var i = 0; i < matches.Length; i++)
            {
                var end = matches[i] == 'w' ? AbortReason.OpponentSurrendered : AbortReason.Surrender;
                UserEventRatingFlow.OnProcessFinalResult(new FinalResultData { AbortReason = end });
                if (UserEventRatingFlow.HandleGameResultsFlow())
                    asked += $"w{i + 1}";
            }
            return asked;
        }
    }

    [Fact]
    public void Where_no_browser_opens_the_player_takes_the_address_of_the_page_along()
    {
        QVProjectSettings.ReviewLink = "https://sea.example/rate";
        Kit.Box(Interface, "Notices").Add(new Notices());
        ReviewQuestion.CreateAndShow();
        Step(seconds: 1);
        Tap("Rate the game");
        Step(seconds: 1);
        Tap("Notice");
        Assert.Equal((QVProjectSettings.ReviewLink, false), (Host.Platform.Clipboard, UserFlags.HasRated));
    }
}
