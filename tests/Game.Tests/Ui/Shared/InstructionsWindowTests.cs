namespace Quarvel.Corvane.Tests.Ui.Shared;

public sealed class InstructionsWindowTests : GameTest
{
    static InstructionsPageType? Shown => InstructionsWindow.Instance.CurrentPage?.PageType;

    [Fact]
    public void The_book_can_be_read_from_end_to_end_and_back_to_its_beginning()
    {
        NetworkerTypes.OffersBluetooth = true;
        NetworkerTypes.Online = static () => throw new InvalidOperationException("Nobody plays.");
        InstructionsWindow.ShowWindow(InstructionsPageType.Start);
        Rest();
        var read = new List<InstructionsPageType>();
        while (Find("Foot/Next") is { Active: true } next)
        {
            TapAndRest(next);
            read.Add(Shown!.Value);
        }
        Assert.Equal(InstructionsPageType.TutorialTutorial, read[0]);
        Assert.Superset(
            new HashSet<InstructionsPageType>
            {
                InstructionsPageType.HonorSystem, InstructionsPageType.TutorialLocalMultiplayerBluetooth, InstructionsPageType.FAQTechnical,
            },
            read.ToHashSet());
        Assert.Distinct(read);
        foreach (var page in read.SkipLast(1).Reverse().Append(InstructionsPageType.Start))
        {
            Escape();
            Assert.Equal(page, Shown);
        }
        Escape();
        Assert.False(WindowManager.WindowIsVisible);
    }

    [Fact]
    public void Any_rule_is_two_taps_away_and_what_the_game_cannot_do_has_no_page()
    {
        InstructionsWindow.ShowWindow(InstructionsPageType.Start);
        Rest();
        TapAndRest("Chapters/RulesIndex");
        TapAndRest("Entries/RulesSalvo");
        Assert.Equal(InstructionsPageType.RulesSalvo, Shown);
        TapAndRest("RulesSalvo/Page/Header/Back");
        TapAndRest("RulesIndex/Page/Header/Back");
        TapAndRest("Chapters/TutorialLocalMultiplayerIndexPage");
        Assert.Equal(
            ["TutorialSingleplayer", "TutorialLocalMultiplayerHotSeat", "TutorialLocalMultiplayerWiFi", "TutorialOnlineMultiplayerChat"],
            Find("TutorialLocalMultiplayerIndexPage/Page/Content/List/Content/Entries").Children.Select(static entry => entry.Name));
    }

    [Fact]
    public void Opened_in_the_middle_it_leads_back_to_the_first_page()
    {
        InstructionsWindow.ShowWindow(InstructionsPageType.YourFleetFleetSetup);
        Rest();
        Escape();
        Assert.Equal(InstructionsPageType.Start, Shown);
        Escape();
        Assert.False(WindowManager.WindowIsVisible);
    }

    [Fact]
    public void An_interrupted_reader_finds_his_page_again_and_a_link_opens_the_first()
    {
        InstructionsWindow.ShowWindow(InstructionsPageType.Start);
        Rest();
        TapAndRest("Foot/Next");
        TextWindow.ShowWindow("A mine!", "", priority: WindowPriority.Alert);
        Rest();
        Escape();
        Assert.Equal(InstructionsPageType.TutorialTutorial, Shown);
        Assert.True(Find("Pages/TutorialTutorial").Active);

        InstructionsWindow.Link();
        WindowManager.OpenWindow("InstructionsWindow:Honor");
        Rest();
        Assert.Equal(InstructionsPageType.ProfileIndex, Shown);
    }

    [Fact]
    public void A_page_that_nobody_has_written_is_logged()
    {
        ExpectError("PageType not found: FairnessSystem");
        InstructionsWindow.ShowWindow(InstructionsPageType.FairnessSystem);
        Rest();
        Assert.Null(Shown);
        Escape();
        Assert.False(WindowManager.WindowIsVisible);
    }

    [Fact]
    public void The_highest_ranks_are_told_apart_by_their_stars()
    {
        InstructionsWindow.ShowWindow(InstructionsPageType.ExperienceAndRanks);
        Rest();
        var list = Find<RowList>("Questions/List/Content");
        Assert.Equal(RuleSetSettings.MaxTotalRank, list.Count);
        Assert.Null(list.ShowRow(RuleSetSettings.MaxRank - 1).Find("Stars"));
        Assert.NotNull(list.ShowRow(RuleSetSettings.MaxRank).Find("Stars"));
    }

    [Fact]
    public void The_short_lesson_says_whether_a_match_follows()
    {
        var isContinued = false;
        TutorialWindow.ShowWindow(TutorialType.FleetSetup);
        TutorialWindow.ShowWindow(TutorialType.Ingame, continued: () => isContinued = true);
        Rest();
        Assert.Equal("Ready", Find<Label>("Foot/Continue/Title").Text);
        TapAndRest("Foot/Continue");
        Assert.Equal(("Continue", false), (Find<Label>("Foot/Continue/Title").Text, isContinued));
        TapAndRest("Foot/Continue");
        Assert.True(isContinued);
    }

    void Rest() => Step(seconds: 0.8);

    void TapAndRest(string path)
    {
        Tap(path);
        Rest();
    }

    void TapAndRest(SceneObject part)
    {
        Tap(part);
        Rest();
    }

    void Escape()
    {
        Press(Key.Escape);
        Rest();
    }
}
