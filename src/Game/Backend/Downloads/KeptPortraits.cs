using System.IO.Hashing;
using System.Text;

namespace Quarvel.Corvane;

/// <summary>
/// The player's own pictures on the disk, so that he has his face without a server, too. Another picture has another address, so none grows
/// old. Works on any thread. A disk that refuses costs nothing but a line in the log.
/// </summary>
sealed class KeptPortraits(string dataFolder, Log log)
{
    readonly DirectoryInfo folder = new(Path.Combine(dataFolder, "Portraits"));

    /// <summary>None for a run that keeps nothing.</summary>
    public static KeptPortraits? Current => Host.Current.Settings.DataFolder is { } folder ? new(folder, Host.Current.Log) : null;

    public byte[]? Find(string address) => File.Exists(PathOf(address)) ? File.ReadAllBytes(PathOf(address)) : null;

    /// <summary>The oldest make room.</summary>
    public void Keep(string address, byte[] content) => Try(() =>
    {
        DurableFile.Write(PathOf(address), content);
        foreach (var old in folder.GetFiles().OrderByDescending(static file => file.LastWriteTimeUtc).Skip(PortraitFile.MostSlots))
            old.Delete();
    });

    public void Forget() => Try(() =>
    {
        if (Directory.Exists(folder.FullName))
            folder.Delete(recursive: true);
    });

    void Try(Action change)
    {
        try
        {
            change();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            log.Info($"The disk refuses the player's portraits: {exception.Message}");
        }
    }

    string PathOf(string address) => Path.Combine(folder.FullName, Convert.ToHexString(XxHash128.Hash(Encoding.UTF8.GetBytes(address))) + ".png");
}
