namespace Brinewake.Rival.Tests;

/// <summary>Whole programs play a tournament to its end, strangers as well as friends.</summary>
public sealed class TournamentTrial : ProcessTrial
{
    const int Players = 4;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Four_play_until_one_has_won(bool isPublic)
    {
        await using var server = await StartServer();
        var rivals = new List<RivalProcess>();
        try
        {
            for (var number = 0; number < Players; number++)
            {
                rivals.Add(Start($"{number}", server.Address));
                rivals[^1].Do("speed 8"); // faster, and they would not wait for each other
            }
            var ids = rivals[1..].ConvertAll(static guest => guest.Ask("id").Trim('"'));
            foreach (var guest in rivals[1..])
                guest.Say(isPublic ? "tournament four-streak" : "tournament");
            if (isPublic)
                rivals[0].Say("tournament four-streak");
            else
            {
                rivals[0].Do($"gather {string.Join(' ', ids)}");
                rivals[0].Say("tournament");
            }
            Assert.Equal(["\"out\"", "\"out\"", "\"out\"", "\"won\""], rivals.ConvertAll(static rival => rival.Listen()).Order());
        }
        finally
        {
            rivals.ForEach(static rival => rival.Dispose());
        }
    }
}
