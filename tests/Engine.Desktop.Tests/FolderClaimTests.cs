namespace Brinewake.Engine.Desktop.Tests;

public sealed class FolderClaimTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brinewake-claim-");

    [Fact]
    public void A_folder_has_one_program_which_hears_of_the_next()
    {
        using (var first = FolderClaim.TryTake(folder.FullName)!)
        {
            Assert.False(first.TakeCall());
            Assert.Null(FolderClaim.TryTake(folder.FullName));
            Assert.Equal((true, false), (first.TakeCall(), first.TakeCall()));
            using var elsewhere = FolderClaim.TryTake(Path.Combine(folder.FullName, "other"));
            Assert.NotNull(elsewhere);
        }
        using var next = FolderClaim.TryTake(folder.FullName);
        Assert.NotNull(next);
    }

    public void Dispose() => folder.Delete(recursive: true);
}
