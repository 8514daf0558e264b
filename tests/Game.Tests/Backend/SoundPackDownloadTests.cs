/*
 * Checks the download of a sound pack from a local web server that offers the pack, its manifest,
 * both or neither part of the pair. The callback must come once whether or not the pack is
 * accepted, and the stored versions show the outcome.
 */
using System.Text;

namespace Quarvel.Corvane.Tests.Backend;

public sealed class SoundPackDownloadTests : GameTest
{
    const string Pack = "sfx_military_german";

    [Theory]
    [InlineData("Feuer!", "Feuer!", true)]
    [InlineData("Feuer!", "Wasser", false)]
    [InlineData("Feuer!", null, false)]
    [InlineData(null, "Feuer!", false)]
    public void A_pack_is_here_when_both_its_files_came_and_belong_together(string? pack, string? toldByManifest, bool isHere)
    {
        var offered = new Dictionary<string, byte[]?>();
        if (pack is not null)
            offered["Android/v1/sfx/" + Pack] = Encoding.UTF8.GetBytes(pack);
        // The manifest is built from its own text. "Feuer!" and "Wasser" are both six bytes long,
        // so length alone cannot reveal that they differ.
        if (toldByManifest is not null)
            offered[$"Android/v1/sfx/{Pack}.manifest"] = Encoding.UTF8.GetBytes(Forms.Write(ContentFile.Of(Pack, Pack, Encoding.UTF8.GetBytes(toldByManifest))));
        using var server = new WebServer(offered);
        AssetBundleDownloadManager.UrlAssets = server.Address;
        (DownloadSoundResourcesManager.AssetVersion, DownloadSoundResourcesManager.ServerAssetVersion) = (2, 5);

        var answers = 0;
        DownloadSoundResourcesManager.Instance.DownloadAssetBundle(Pack, 3, () => answers++);
        Step(seconds: 0.1);
        StepWhileWorking(() => answers > 0);
        Step(seconds: 1);
        Assert.Equal((1, isHere, false), (answers, SoundPacks.HasDownloadedPack(Pack), WindowManager.CurrentWindow is not null));
        // Success raises the asset version from 2 to the server's 5 and records the pack with its
        // own version 3; failure leaves both untouched.
        Assert.Equal(
            isHere ? (5, """{"sfx_military_german":{"v":3,"fn":"sfx_military_german"}}""") : (2, "{}"),
            (DownloadSoundResourcesManager.AssetVersion, Json.Write(DownloadSoundResourcesManager.InstalledUpdates)));
    }
}
