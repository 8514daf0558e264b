/*
 * Checks that ContentStore keeps files only under plain names and counts them only when whole.
 * Save takes a ContentFile description along with the bytes, and Holds is asked either by name or
 * by description.
 */
namespace Quarvel.Corvane.Tests.Content;

public sealed class ContentStoreTests : GameTest
{
    static ContentStore Store => ContentStore.Current;

    [Theory]
    [InlineData("../preferences.json")]
    [InlineData("/tmp/kraken")]
    [InlineData("C:kraken")]
    [InlineData("a\\kraken")]
    [InlineData("kraken\n")]
    [InlineData("kraken.manifest")]
    [InlineData("..")]
    [InlineData("")]
    public void A_name_that_leads_elsewhere_is_refused(string name)
    {
        var before = Directory.GetFileSystemEntries(DataFolder, "*", SearchOption.AllDirectories);
        // Description and bytes agree, so only the name can be the reason for the refusal.
        Assert.Throws<InvalidDataException>(() => Store.Save(ContentFile.Of(name, "", "!"u8), "!"u8.ToArray()));
        Assert.False(Store.Holds(name));
        Assert.Equal(before, Directory.GetFileSystemEntries(DataFolder, "*", SearchOption.AllDirectories));
    }

    [Fact]
    public void Only_a_whole_file_of_the_right_version_counts()
    {
        // All contents used here are eight bytes long, so a comparison of sizes could not tell
        // them apart.
        var (old, latest) = (ContentFile.Of("kraken.png", "", "six arms"u8), ContentFile.Of("kraken.png", "", "ten arms"u8));
        Store.Save(old, "six arms"u8.ToArray());
        Assert.Equal((true, true, false), (Store.Holds("kraken.png"), Store.Holds(old), Store.Holds(latest)));
        Assert.Throws<InvalidDataException>(() => Store.Save(latest, "two arms"u8.ToArray()));
        Assert.True(Store.Holds(old));
        // Write puts down the bytes alone, and without the rest of Save the file does not count.
        Store.Write("kraken.png", "ten arms"u8); // and here the game is killed
        Assert.False(Store.Holds("kraken.png"));
        Store.Save(latest, "ten arms"u8.ToArray());
        Assert.True(Store.Holds(latest));
        File.WriteAllBytes(Store.Find("kraken.png")!, "ten a?ms"u8); // a disk that forgets
        // One changed byte is enough, so Holds has to look at the content itself.
        Assert.False(Store.Holds(latest));
    }
}
