using System.IO.Hashing;
using System.Text;

namespace Quarvel.Corvane;

/// <summary>
/// The player's own pictures on the disk, so that he has his face without a server, too. Another picture has another address, so none grows
/// old. Works on any thread.
/// </summary>
sealed class KeptPortraits(string dataFolder)
{
    readonly DirectoryInfo folder = new(Path.Combine(dataFolder, "Portraits"));

    public byte[]? Find(string address) => File.Exists(PathOf(address)) ? File.ReadAllBytes(PathOf(address)) : null;

    /// <summary>The oldest make room.</summary>
    public void Keep(string address, byte[] content)
    {
        DurableFile.Write(PathOf(address), content);
        foreach (var old in folder.GetFiles().OrderByDescending(static file => file.LastWriteTimeUtc).Skip(PortraitFile.MostSlots))
            old.Delete();
    }

    string PathOf(string address) => Path.Combine(folder.FullName, Convert.ToHexString(XxHash128.Hash(Encoding.UTF8.GetBytes(address))) + ".png");
}
