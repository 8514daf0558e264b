/*
 * Drives the friends list against a played server and checks what is kept, told and thrown away.
 * The constructor connects the server, a call of the game then puts a question to it, and Tell
 * answers that question and steps the game so that the answer takes effect. Callbacks write into
 * told, where their order and number can be compared. An error from a list request ends the test
 * through Fail.
 */
namespace Quarvel.Corvane.Tests.Backend;

/// <summary>Who the player's friends are, as his game knows them and the server tells.</summary>
public sealed class FriendsTests : GameTest
{
    readonly PlayedServer server = new();
    readonly List<string> told = [];

    public FriendsTests() => GameScenes.Connect(server);

    [Fact]
    public void The_list_is_kept_and_tells_what_each_friend_does()
    {
        List<HumanPlayerData> friends = [];
        BAASManager.Instance.GetFriendslist(list => friends = FriendsList.ConvertToHumanPlayerData(list), Fail);
        Tell("""
            {"response":{"friends":[
              {"playerId":"a","name":"Ida","summaryFriendData":{"xp":800,"cc":"SE","d_f":12,"gw":4,"lastOnline":638000000000000000}},
              {"playerId":"b","name":"Bo","online":false,"summaryFriendData":{"xp":"many"}},
              {"playerId":"c","name":"Cy","pictureUrl":"http://x/c.png","summaryFriendData":{"at":10000}}],
             "presence":[{"user":{"id":"b"},"online":true,"activity":{"onlineStatus":6}},{"user":{"id":"x"},"online":true},{"user":{"id":"c"},"online":true}]}}
            """);
        Assert.Equal(["a", "b", "c"], FriendsList.FriendIds);
        // Bo's own "online":false gives way to the presence, whose status 6 makes him Playing.
        // Cy's presence names no activity, so he is just Online. Ida has none and is Offline.
        Assert.Equal([UserOnlineStatus.Offline, UserOnlineStatus.Playing, UserOnlineStatus.Online], friends.Select(static one => one.OnlineStatus));
        Assert.Equal(("Ida", "SE", 12, 800), (friends[0].Name, friends[0].CountryFlag, friends[0].FrameId, friends[0].ExperiencePoints));
        Assert.Equal((4L, new DateTimeOffset(638000000000000000, TimeSpan.Zero)), (friends[0].ShortStatistics!["gw"], friends[0].LastOnline));
        // "many" is no number and becomes 0, and a missing lastOnline stays null.
        Assert.Equal(("Bo", 0, null), (friends[1].Name, friends[1].ExperiencePoints, friends[1].LastOnline));
        Assert.Equal("http://x/c.png", friends[2].Avatar!.ImageUrl);
        BAASManager.Instance.GetFriendslist(list => told.Add($"{list.Count} friends"), Fail);
        Tell("{}");
        Assert.Equal(["0 friends"], told);
        RestartProcess(saves: true);
        // The empty answer gave its caller 0 friends but did not clear the kept ids, so b is still
        // there after the restart. The presence of x made nobody a friend.
        Assert.True(FriendsList.HasFriend("b") && !FriendsList.HasFriend("x"));
    }

    [Fact]
    public void A_list_that_was_asked_for_before_somebody_became_a_friend_does_not_take_him_out()
    {
        BAASManager.Instance.GetFriendslist(list => told.Add($"{list.Count} friends"), Fail);
        SocialManager.AddFriend("c");
        // Puts the list question behind the one from AddFriend, so the first answer confirms c and
        // the second is a list from before him.
        server.PutOff();
        Tell("{}");
        Tell("""{"response":{"friends":[],"presence":[]}}""");
        Assert.Equal("c", Assert.Single(FriendsList.FriendIds));
        // The outdated list is dropped without calling back. The game asks again by itself, and
        // only that answer reaches the callback.
        Assert.Empty(told);
        Tell("""{"response":{"friends":[{"playerId":"c","name":"Cy"}],"presence":[]}}""");
        Assert.Equal("c", Assert.Single(FriendsList.FriendIds));
        Assert.Equal("1 friends", Assert.Single(told));
    }

    [Fact]
    public void A_challenge_that_comes_while_a_friend_is_added_keeps_its_turn()
    {
        SocialManager.On_FriendAdded += id => told.Add("+" + id);
        SocialManager.AddFriend("c", () => told.Add("added"));
        TextWindow.ShowWindow("Challenge", "Ida challenges you", priority: WindowPriority.Alert);
        Tell("{}");
        // Listeners of the event hear of the friend before the caller's own callback does.
        Assert.Equal(["+c", "added"], told);
        Step(1.0);
        Tap("Close");
        StepUntil(static () => WindowManager.CurrentWindow is TextWindow { WindowData.Arguments: TextWindow.Message { Headline: "Challenge" } }, 5, "the challenge shows");
        Assert.Empty(WindowManager.Instance!.WaitingRequests);
    }

    [Fact]
    public void Who_has_found_friends_on_another_computer_has_earned_it_here_and_takes_them_with_him()
    {
        BAASManager.Instance.Init(null, static () => { });
        Tell("""{"profileId":"p1","friendIds":["a","b"]}""");
        Assert.Equal(["a", "b"], FriendsList.FriendIds);
        // No friend was added here by hand, so the achievement has to follow from the ids that
        // came with the login.
        AchievementsManager.Reconcile();
        Assert.Contains(AchievementType.Wardroom, AchievementsManager.Earned);
        BAASManager.Instance.LeaveAccount(static () => { });
        Assert.False(FriendsList.HasAnyFriend);
        RestartProcess(saves: true);
        // Leaving must also empty what is stored, or a and b would be back after the restart.
        Assert.False(FriendsList.HasAnyFriend);
    }

    [Fact]
    public void Whom_the_server_does_not_take_becomes_no_friend()
    {
        SocialManager.On_FriendAdded += static id => Assert.Fail(id + " was refused.");
        SocialManager.AddFriend("c");
        server.Refuse(Reason.Failed);
        Step();
        Assert.False(FriendsList.HasAnyFriend);
        Assert.IsType<TextWindow>(WindowManager.CurrentWindow);
    }

    void Tell(string answer)
    {
        server.Tell(answer);
        Step();
    }

    static void Fail(ErrorDetails error) => Assert.Fail(ErrorWindow.GetRawErrorMessage(error));
}
