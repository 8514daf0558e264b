/*
 * Checks how AssetBundleManager delivers content, both from the host's registered assets and from
 * bundle files. Built-in content and missing files are answered within the call, whereas jobs on
 * an existing bundle wait in a queue. Such tests therefore call Pack, then Ask, then Finish, and
 * compare the answers list, whose order shows the order of delivery.
 */
using System.IO.Compression;

namespace Quarvel.Corvane.Tests.Content;

public sealed class AssetBundleTests : GameTest
{
    readonly List<string> answers = [];

    string Bundle => Path.Combine(DataFolder, "silhouettes.bundle");

    [Fact]
    public void Built_in_content_comes_within_the_call()
    {
        var picture = new PixelImage(new Bitmap(1, 1));
        Host.Assets.Register<Image>("sloop", () => picture);
        // The same key is registered twice; the AssetType of the request decides which of the two
        // comes.
        Host.Assets.Register<object>("sloop", static () => "data");
        var got = new List<object?>();
        AssetBundleManager.LoadContentAsset("sloop", got.Add, AssetType.Sprite);
        AssetBundleManager.LoadContentAsset("sloop", got.Add, AssetType.Asset);
        // A request without a callback is allowed and adds nothing to the list.
        AssetBundleManager.LoadContentAsset("sloop", null, AssetType.Sprite);
        Assert.Equal([picture, "data"], got);
    }

    [Fact]
    public void Content_that_fails_is_reported_and_tried_again()
    {
        var tries = 0;
        // Only the first try throws, so the second request succeeds only if the failure was not
        // remembered.
        Host.Assets.Register<Image>("frigate", () => ++tries == 1
            ? throw new InvalidDataException("torn", new IOException("wet"))
            : new PixelImage(new Bitmap(1, 1)));
        // An inner exception follows on a line of its own, indented by two spaces.
        ExpectError("key=\"frigate\"\n[InvalidDataException] torn\n  [IOException] wet\n");
        ExpectError("key=\"galley\" (no exception details)");
        ExpectError("There is no Image \"galley\"");
        foreach (var key in new[] { "frigate", "frigate", "galley" })
            AssetBundleManager.LoadContentAsset(key, asset => answers.Add(asset is null ? "none" : key), AssetType.Sprite);
        Assert.Equal(["none", "frigate", "none"], answers);
    }

    [Fact]
    public void Pictures_and_data_come_out_of_a_bundle_file()
    {
        Pack();
        var got = new Dictionary<string, object?>();
        foreach (var (name, type) in new[] { ("hull", AssetType.Sprite), ("hull", AssetType.Asset), ("hull", AssetType.Template), ("torn", AssetType.Sprite) })
            AssetBundleManager.Instance.LoadAsset(Bundle, name, asset => got[$"{name} {type}"] = asset, type);
        Finish();
        Assert.Equal(3, Assert.IsType<PixelImage>(got["hull Sprite"]).Width);
        Assert.Equal("""{"length":5}""", Json.Write(got["hull Asset"]));
        // Neither a type that the bundle lacks for this name nor a damaged picture raises an
        // error; both are answered with null.
        Assert.Equal((null, null), (got["hull Template"], got["torn Sprite"]));
    }

    [Fact]
    public void A_missing_file_is_answered_within_the_call()
    {
        Ask("lost", path: Path.Combine(DataFolder, "lost.bundle"));
        Assert.Equal(["lost: none"], answers);
        Assert.False(AssetBundleManager.Instance.AssetLoadingInProgress);
    }

    [Fact]
    public void Urgent_jobs_overtake_those_that_wait()
    {
        Pack();
        Ask("hull");
        Ask("a");
        Ask("b");
        Ask("first urgent", AssetLoadPriority.High);
        Ask("second urgent", AssetLoadPriority.High);
        Finish();
        // hull was asked for first and keeps its turn. Each urgent job goes to the very front, so
        // the second overtakes the first, while normal jobs keep their order.
        Assert.Equal(["hull: there", "second urgent: none", "first urgent: none", "a: none", "b: none"], answers);
    }

    [Fact]
    public void Files_are_closed_when_memory_runs_low_but_not_under_a_job()
    {
        Pack();
        Ask("hull");
        Ask("hull");
        // Memory runs low while both jobs are still open, and they must be served nevertheless.
        Host.ReportLowMemory();
        Finish();
        File.Delete(Bundle);
        // Answered without Finish, as the file is gone. Were the bundle still held open, hull
        // could still be found.
        Ask("hull");
        Assert.Equal(["hull: there", "hull: there", "hull: none"], answers);
    }

    [Fact]
    public void One_who_fails_with_his_answer_does_not_stop_the_next()
    {
        Pack();
        ExpectError("hull could not be taken over");
        AssetBundleManager.Instance.LoadAsset(Bundle, "hull", static _ => throw new InvalidOperationException("busy"), AssetType.Sprite);
        // Queued behind the job whose callback throws; the exception must end up as a reported
        // error and not stop the queue.
        Ask("hull");
        Finish();
        Assert.Equal(["hull: there"], answers);
    }

    void Ask(string name, AssetLoadPriority priority = AssetLoadPriority.Normal, string? path = null) => AssetBundleManager.Instance.LoadAsset(
        path ?? Bundle, name, asset => answers.Add($"{name}: {(asset is null ? "none" : "there")}"), AssetType.Sprite, priority);

    void Finish() => StepWhileWorking(static () => !AssetBundleManager.Instance.AssetLoadingInProgress);

    /// <summary>
    /// Writes hull as a picture of 3 x 2 and as data, and torn as three bytes that are no picture.
    /// </summary>
    void Pack()
    {
        using var archive = ZipFile.Open(Bundle, ZipArchiveMode.Create);
        Add("hull.png", new Bitmap(3, 2).ToPng());
        Add("hull.json", """{"length":5}"""u8.ToArray());
        Add("torn.png", [1, 2, 3]);

        void Add(string name, byte[] content)
        {
            // The entry must be closed before the next one is created, since an archive in Create
            // mode allows only one open at a time.
            using var entry = archive.CreateEntry(name).Open();
            entry.Write(content);
        }
    }
}
