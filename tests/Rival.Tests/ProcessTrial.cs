using Brinewake.Server.Tests;

namespace Brinewake.Rival.Tests;

/// <summary>Whole programs, each a process with a folder of its own. Whoever starts again on the same folder is the same player.</summary>
public abstract class ProcessTrial : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brinewake-trial-");

    protected string Folder(string name) => folder.CreateSubdirectory(name).FullName;

    /// <summary>Whoever starts it again at its old address finds all that it knew.</summary>
    private protected Task<ServerProcess> StartServer(string? address = null) => ServerProcess.Start(Folder("server"), address);
    private protected RivalProcess Start(string name, string address) => new(Folder(name), "--server", address);

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        folder.Delete(recursive: true);
    }
}
