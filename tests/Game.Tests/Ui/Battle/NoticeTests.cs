namespace Quarvel.Corvane.Tests.Ui.Battle;

public sealed class NoticeTests : MatchScreenTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Notices_come_one_by_one_and_never_over_the_boards(bool isHigh)
    {
        StartMatch(isHigh: isHigh);
        var tapped = "";
        MessageFooter.SetMessage("The server appears to be offline. What you found is kept until it is back.");
        Notices.Show("Marisol wants to play with you", Icon.Chat, tapped: () => tapped = "Marisol");
        Step(seconds: 1);
        var notice = Find("Notices/Notice");
        var foot = PlaceOf(notice).Y - (notice.Element!.Height / 2 * notice.Element.Canvas!.Scale);
        Assert.All(Own.Grid.Tiles.Concat(Enemy.Grid.Tiles), tile => Assert.True(PlaceOf(tile).Y < foot));
        Step(seconds: 4.5);
        Tap("Notices/Notice");
        Assert.Equal("Marisol", tapped);
        Step(seconds: 1);
        Assert.Empty(Find("Notices").Children);
    }

    [Fact]
    public void A_notice_outlives_the_change_of_scenes_and_leaves_the_players_plate_free()
    {
        StartMatch(isHigh: true);
        Notices.Show("You have won a medal", Icon.Medal);
        Step(seconds: 1);
        GameSetup.LoadStartScene();
        StepUntil(() => StartInterfaceManager.Instance is not null, 10, "the menu shows");
        Step(seconds: 1);
        var notice = Find("Notices/Notice");
        Assert.Equal("You have won a medal", notice.GetInTree<Label>()!.Text);
        Assert.True(PlaceOf(notice).Y < PlaceOf(Find("Header/Plate")).Y - (notice.Element!.Height * notice.Element.Canvas!.Scale));
    }
}
