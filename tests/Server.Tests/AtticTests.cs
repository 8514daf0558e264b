using Brinewake.Server.Channels;
using Brinewake.Server.Messages;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Tests;

/// <summary>What the server keeps for long, and what not for ever.</summary>
public class AtticTests : ServerTest
{
    const int LongerThanKept = 50;

    [Fact]
    public async Task What_was_said_once_is_not_said_again_after_many_newer_words()
    {
        var inbox = Get<IGrainFactory>().GetGrain<IInbox>("ida");
        for (var i = 0; i <= LongerThanKept; i++)
            await inbox.Say(null, $"{i}", $"{i}");
        await inbox.Say(null, "0", "0");
        Assert.EndsWith($"\"text\":\"{LongerThanKept}\"}}}}}}", (await inbox.Read(1)).Told[0].Data, StringComparison.Ordinal);
    }

    [Fact]
    public async Task First_answers_channels_and_seen_matches_outlive_a_year_of_silence_but_not_two()
    {
        var coin = new { currencies = new Record { ["Gold"] = 1 } };
        var line = await SignIn();
        var channel = Get<IGrainFactory>().GetGrain<IChannel>(ChannelName.Of("den"));
        await line.Call(new AttachIdentity(IdentityKind.Google, "1") { Token = "proof of 1" }); // or his account would end
        await line.Call("trial/Give", coin, "1");
        await line.Call(new PostToChannel(ChannelName.Of("den"), Listener.Write("ahoy")));
        await Get<Commits>().Store(database => database.Records.Add(
            new StoredRecord { Kind = "meeting", Id = "den/1", Version = 1, Text = "{}", At = Clock.GetUtcNow().ToUnixTimeMilliseconds() }));
        Clock.Move(TimeSpan.FromDays(370));
        Assert.Equal(1, (await line.Call("trial/Give", coin, "1")).Read<Give.Answer>().Currencies["Gold"]);
        Assert.Single((await channel.Read(1)).Told);

        Clock.Move(TimeSpan.FromDays(370));
        var stop = TestContext.Current.CancellationToken;
        await using var database = await Get<IDbContextFactory<ServerDatabase>>().CreateDbContextAsync(stop);
        for (var days = 0; await database.Bookings.AnyAsync(stop) || await IsAnyKept(database); days++)
        {
            Assert.InRange(days, 0, 100);
            Clock.Move(TimeSpan.FromDays(1));
            await Task.Delay(100, stop);
        }
        Assert.Empty((await channel.Read(1)).Told);

        Task<bool> IsAnyKept(ServerDatabase database) => database.Records.AnyAsync(static row => row.Kind == "channel" || row.Kind == "meeting", stop);
    }
}
