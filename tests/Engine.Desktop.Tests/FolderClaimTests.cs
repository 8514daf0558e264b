/*
 * Checks that FolderClaim lets one program at a time own a folder, and that a later one hands over
 * its message and gives up. The later TryTake waits until the owner answers through TakeCall or
 * lets go, so the tests run it on another thread while they play the owner.
 */
namespace Brinewake.Engine.Desktop.Tests;

public sealed class FolderClaimTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brinewake-claim-");

    [Fact]
    public async Task A_folder_has_one_program_which_hears_of_the_next()
    {
        using (var first = FolderClaim.TryTake(folder.FullName)!)
        {
            Assert.Null(first.TakeCall());
            // A call without words, one whose signs must arrive unchanged, and one that is too
            // long.
            foreach (var message in new[] { "", "brinewake:gift?giftcode=Ahoi%20Käpt'n", new string('x', 20_000) })
            {
                var second = Task.Run(() => FolderClaim.TryTake(folder.FullName, message));
                string? heard;
                // The owner asks again and again, and the second program may not give up before it
                // was heard.
                while ((heard = first.TakeCall()) is null)
                    Assert.False(second.IsCompleted);
                Assert.Null(await second);
                // The message of 20,000 characters is dropped but its call still counts, so "" is
                // heard and not null. Each call is told only once.
                Assert.Equal((message.Length > 10_000 ? "" : message, null), (heard, first.TakeCall()));
            }
            using var elsewhere = FolderClaim.TryTake(Path.Combine(folder.FullName, "other"));
            Assert.NotNull(elsewhere);
        }
        using var next = FolderClaim.TryTake(folder.FullName);
        Assert.NotNull(next);
    }

    /// <summary>Otherwise nothing at all would open for a player who closes the window and changes his mind.</summary>
    [Fact]
    public async Task Who_comes_while_the_last_program_ends_takes_its_place()
    {
        var last = FolderClaim.TryTake(folder.FullName)!;
        var next = Task.Run(() => FolderClaim.TryTake(folder.FullName));
        // The file shows that the next program is already waiting. Only then may the last one let
        // go, or the test would merely take a free folder.
        while (!File.Exists(Path.Combine(folder.FullName, "running.call")))
            Assert.False(next.IsCompleted);
        last.Dispose();
        using var claim = await next;
        Assert.NotNull(claim);
    }

    public void Dispose() => folder.Delete(recursive: true);
}
