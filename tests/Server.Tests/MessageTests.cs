/*
 * Tests what players say to each other: delivery at once, the inbox for those who are away,
 * blocking, limits on challenges and the thirty days a message is kept. Most tests send
 * SendMessage over a line and compare what a Listener hears; some write to or read the IInbox
 * grain of a player directly, to speak as the server or to count what is kept. Whisper makes the
 * text to send, and Read turns a heard message back into its words and the id of its sender. Time
 * passes only where a test moves the Clock.
 */
using Brinewake.Server.Messages;

namespace Brinewake.Server.Tests;

public class MessageTests : ServerTest
{
    [Fact]
    public async Task A_message_arrives_at_once_and_waits_for_who_is_away()
    {
        var ida = await Listener.Open(NewLine());
        // Kept, so that Bo can come back further down on a new line as the same player.
        var id = AnonymousId.New();
        var bo = await Listener.Open(NewLine(), id);
        var away = (await SignIn()).Line.ProfileId!;
        // One recipient is connected, one is away and one does not exist. The unknown one does not
        // spoil the call for the others.
        foreach (var text in new[] { "1", "2" })
            Assert.True((await ida.Call("message/send", new SendMessage([bo.Id, away, "nobody"], Whisper(text)), text)).IsGood);
        // The same message once more under the same third argument, "2". The inbox below has "2"
        // only once, so a repeated call is not delivered twice.
        await ida.Call("message/send", new SendMessage([bo.Id], Whisper("2")), "2");
        Assert.Equal([("1", ida.Id), ("2", ida.Id)], await bo.Hear(2, Read));

        // "3" is sent while Bo has no connection, so he can get it only from the inbox.
        await bo.DisposeAsync();
        await ida.Call(new SendMessage([bo.Id], Whisper("3")));
        var again = await Listener.Open(NewLine(), id);
        var found = (await again.Call("SubscribeToChannels", new { languageCode = "en", onlyMessages = true })).Read<Found>();
        Assert.Null(found.GlobalChannelId);
        // The inbox also holds the two messages that he has already heard, in the order in which
        // they were sent.
        Assert.Equal([("1", ida.Id), ("2", ida.Id), ("3", ida.Id)], found.Inbox.Select(static entry => Read(Json.AsRecord(Json.Read(entry.Text)))));
        await ida.Call(new SendMessage([bo.Id], Whisper("4")));
        Assert.Equal([("4", ida.Id)], await again.Hear(1, Read));
        // A message to nobody at all is refused, unlike one whose list merely contains an unknown
        // player.
        Assert.Equal(Reason.DamagedRequest, (await ida.Call(new SendMessage([], Whisper("5")))).Reason);
    }

    [Fact]
    public async Task The_server_itself_speaks_without_a_name()
    {
        var ida = await Listener.Open(NewLine());
        await Get<IGrainFactory>().GetGrain<IInbox>(ida.Id).Say(null, "1", "{}");
        var from = Assert.Single(await ida.Hear(1, static said => Json.AsRecord(Json.AsRecord(said["message"])["from"])));
        // The key must be there with null as its value. Reading it through TryGetValue tells that
        // from a missing key.
        Assert.True(from.TryGetValue("id", out var sender));
        Assert.Null(sender);
    }

    [Fact]
    public async Task Strangers_push_out_neither_friends_nor_the_server_and_who_is_blocked_is_not_heard()
    {
        var (line, friend) = (await SignIn(), (await SignIn()).Line.ProfileId!);
        var id = line.Line.ProfileId!;
        var inbox = Get<IGrainFactory>().GetGrain<IInbox>(id);
        await inbox.Say(null, "notice", "{}");
        await inbox.Say(friend, "0", "come and play");
        // 40 strangers with 10 messages of 16,000 characters each make 6.4 million characters, far
        // more than the inbox keeps.
        for (var stranger = 0; stranger < 40; stranger++)
        {
            for (var message = 0; message < 10; message++)
                await inbox.Say($"{stranger}", $"{stranger} {message}", new string('x', 16_000));
        }
        var told = (await inbox.Read(int.MaxValue)).Told;
        Assert.Contains("notice", told[0].Data, StringComparison.Ordinal);
        Assert.Contains("come and play", told[1].Data, StringComparison.Ordinal);
        // The notice and the friend's message take two places, so 18 to 38 messages of strangers
        // are left out of 400.
        Assert.InRange(told.Length, 20, 40); // each has his last words there, as far as there is room

        var other = await SignIn();
        var blocked = other.Line.ProfileId!;
        await line.Call(new UpdateBlacklist(new Document($$$"""{"{{{blocked}}}":{"name":"Bo"}}""")));
        // The blocked sender is told that his message is good, though it never reaches the inbox.
        // Only the answer to a challenge says that he is blocked.
        Assert.True((await other.Call(new SendMessage([id], Whisper("hey")))).IsGood);
        Assert.True((await other.Call(new SendPushNotificationChallenge(id))).Read<SendPushNotificationChallenge.Answer>().IsBlocked);
        Assert.DoesNotContain((await inbox.Read(int.MaxValue)).Told, said => said.Data.Contains(blocked, StringComparison.Ordinal));
    }

    [Fact]
    public async Task Who_has_blocked_a_challenger_lets_him_not_wait()
    {
        var ida = await Listener.Open(NewLine());
        var bo = await SignIn();
        var blocker = bo.Line.ProfileId!;
        await bo.Call(new UpdateBlacklist(new Document($$$"""{"{{{ida.Id}}}":{"name":"Ida"}}""")));
        // Bo sends nothing himself after blocking Ida. The refusal that she hears is made for him
        // and bears his id.
        await ida.Call(new SendMessage([blocker], Listener.Write("", ChatMessageType.ChallengeInvitation)));
        var answer = Assert.Single(await ida.Hear(1, static said => Json.AsRecord(said["message"])));
        Assert.Equal(blocker, Json.AsRecord(answer["from"])["id"]);
        Assert.Equal(ChatMessageType.ChallengeInvitationDeclinedByBlock, Listener.Read(answer).ChatMessageType);
    }

    [Fact]
    public async Task Nobody_covers_the_screen_of_another_with_questions()
    {
        await using var ida = await Listener.Open(NewLine());
        var (bo, cy) = ((await SignIn()).Line.ProfileId!, (await SignIn()).Line.ProfileId!);
        var challenge = Listener.Write("", ChatMessageType.ChallengeInvitation);
        var invitation = Listener.Write("""{"GameRules":{"ruleType":"salvo","fleetSetupType":"classic"}}""", ChatMessageType.EliminationMatchInvitation);
        // The limit counts for each pair of players: the second challenge to Bo comes too soon,
        // while the first one to Cy passes.
        foreach (var (to, reason) in new[] { (bo, Reason.None), (bo, Reason.TooMuchSaid), (cy, Reason.None) })
            Assert.Equal(reason, (await ida.Call(new SendMessage([to], challenge))).Reason);
        Clock.Move(TimeSpan.FromSeconds(10));
        Assert.True((await ida.Call(new SendMessage([bo], challenge))).IsGood);

        // Bo was challenged just now, so the invitation does not reach him, though it is of
        // another type. With several recipients the call is still good, and the refusal comes as a
        // message from Bo.
        Assert.True((await ida.Call(new SendMessage([bo, cy], invitation))).IsGood);
        var answer = Assert.Single(await ida.Hear(1, static said => Json.AsRecord(said["message"])));
        Assert.Equal((bo, "You invited this player a moment ago."), (Json.AsRecord(answer["from"])["id"], Listener.Text(answer)));
        // Bo has his two accepted challenges, Cy one challenge and the invitation.
        Assert.Equal((2, 2), (await Count(bo), await Count(cy)));

        async Task<int> Count(string player) => (await Get<IGrainFactory>().GetGrain<IInbox>(player).Read(int.MaxValue)).Told.Length;
    }

    [Fact]
    public async Task Who_has_challenged_while_the_clock_went_wrong_can_do_it_again()
    {
        var (ida, bo, challenges) = (await SignIn(), NewLine(), 0);
        // Attached before Bo arrives, so that no notice can come unheard.
        bo.Line.Noticed += notice => challenges += notice.Kind == NoticeKind.Challenge ? 1 : 0;
        await bo.Arrive();
        // The second challenge is sent five hours before the first by the clock. A wait reckoned
        // from the first one must not hold it back.
        foreach (var hours in (int[])[5, -5])
        {
            Clock.Move(TimeSpan.FromHours(hours));
            Assert.True((await ida.Call(new SendPushNotificationChallenge(bo.Line.ProfileId!))).IsGood);
        }
        await bo.Until(() => challenges == 2, () => $"{challenges} have come");
    }

    [Fact]
    public async Task A_message_waits_for_thirty_days()
    {
        var (ida, bo) = (await SignIn(), (await SignIn()).Line.ProfileId!);
        await ida.Call(new SendMessage([bo], Whisper("come soon")));
        var inbox = Get<IGrainFactory>().GetGrain<IInbox>(bo);
        Clock.Move(TimeSpan.FromDays(29));
        Assert.Single((await inbox.Read(int.MaxValue)).Told);
        // 29 and 2 make 31 days, past the limit.
        Clock.Move(TimeSpan.FromDays(2));
        Assert.Empty((await inbox.Read(int.MaxValue)).Told);
    }

    static string Whisper(string words) => Listener.Write(words, ChatMessageType.WhisperMessage);

    /// <summary>
    /// Gives the words and the id of the sender, in the shape in which the tests list what they
    /// expect.
    /// </summary>
    static (string, string) Read(Record said)
    {
        var message = Json.AsRecord(said["message"]);
        return (Listener.Text(message), (string)Json.AsRecord(message["from"])["id"]!);
    }

    sealed record Found(Document[] Inbox, string? GlobalChannelId = null);
}
