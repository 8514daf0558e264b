/*
 * Checks how the game waits for the phone's sign-in at its start, with a played phone that answers
 * after set delays. The manager's callback must come once, with an id or with null, and the static
 * sign-in state may still change after it. Time is that of the host's clock, which the test steps
 * forward.
 */
namespace Quarvel.Corvane.Tests.Backend;

public sealed class PhoneGamesTests : GameTest
{
    /// <summary>When the phone tells who plays, and when it proves that (never: 0); when the game goes on, and with whom.</summary>
    [Theory]
    [InlineData(AuthenticationType.SGN, false, 3, 1, 4, "4711")]
    [InlineData(AuthenticationType.SGN, false, 12, 1, 10, null)]
    [InlineData(AuthenticationType.SGN, false, 3, 0, 10, null)]
    [InlineData(AuthenticationType.Anonymous, true, 3, 1, 1, null)]
    [InlineData(AuthenticationType.Unauthenticated, true, 3, 1, 4, "4711")]
    public void The_game_goes_on_once_and_a_late_answer_still_counts(
        AuthenticationType known, bool isGameCenter, double identified, double proven, double expected, string? expectedId)
    {
        BAASManager.StoredAuthType = known;
        var phone = new PlayedPhone { SecondsToTell = identified, SecondsToProve = proven };
        var manager = new SceneObject().Add<SGNManager>(isGameCenter ? new GameCenterManager(phone) : new GooglePlayManager(phone));
        var began = Host.Clock.Time;
        List<(double Seconds, string? Id)> ends = [];
        manager.Init(id => ends.Add((Math.Round((Host.Clock.Time - began).TotalSeconds), id)));
        // Twenty seconds outlast the slowest answer: told at 12, proven at 13. The callback has by
        // then come at 10 with null, yet the id is registered. With 3 and 1 it comes at 4, and the
        // anonymous player goes on after 1 without waiting.
        Step(seconds: 20);
        Assert.Equal([(expected, expectedId)], ends);
        Assert.True(SGNManager.IsConnected);
        Assert.Equal("4711", SGNManager.RegisteredSGNId);
        Assert.Equal(proven > 0 ? "proof of 4711" : null, manager.GetUserToken());
    }

    [Fact]
    public void A_phone_that_signs_nobody_in_says_so_at_once()
    {
        var manager = new SceneObject().Add(new GooglePlayManager(new PlayedPhone { Id = null }));
        var answers = new List<string?>();
        manager.Init(answers.Add);
        Assert.Equal([null], answers);
        Assert.False(SGNManager.IsConnected || SGNManager.HasLinkedAccount);
    }
}
