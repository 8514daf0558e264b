using System.Text.Json;

namespace Brinewake.Engine;

/// <summary>
/// Texts that nobody else may read, such as a password. They are in the system's keyring. What it refuses stands in a file that
/// only this user may open, but that is not encrypted.
/// </summary>
public sealed class Secrets
{
    const string FileName = "secrets-not-encrypted.json";
    readonly Dictionary<string, string?> known = [];
    readonly HashSet<string> refused = [];
    readonly string? path;
    readonly string? folder;

    internal Secrets(string? folder) => (this.folder, path) = (folder, folder is null ? null : Path.Combine(folder, FileName));

    /// <summary>The text of this name, or none. The first question may take a while, since the system may ask the player for leave.</summary>
    public string? Get(string name) => TryGet(name, out var secret) ? secret : null;

    /// <summary>False when the keyring has not opened, so that there may be such a text. It stays so until <see cref="AskAgain"/>.</summary>
    public bool TryGet(string name, out string? secret)
    {
        if (!known.TryGetValue(name, out secret))
        {
            // The file only holds what the keyring has refused, so that it is never the older one.
            if (!ReadFile().TryGetValue(name, out secret) && !Host.Current.Platform.Keyring.TryFind(InKeyring(name), out secret))
                refused.Add(name);
            known[name] = secret;
        }
        return !refused.Contains(name);
    }

    /// <summary>The player may open the keyring now. Each question can hold up the game for long, so only he causes another one.</summary>
    public void AskAgain()
    {
        foreach (var name in refused)
            known.Remove(name);
        refused.Clear();
    }

    /// <summary>Keeps the text from now on; none deletes it.</summary>
    public void Set(string name, string? secret)
    {
        known[name] = secret;
        refused.Remove(name);
        var keyring = Host.Current.Platform.Keyring;
        if (secret is null)
            keyring.Forget(InKeyring(name));
        var isKept = secret is null || keyring.TryKeep(InKeyring(name), secret);
        var file = ReadFile();
        if (!isKept)
            file[name] = secret!;
        else if (!file.Remove(name))
            return;
        WriteFile(file);
    }

    /// <summary>The keyring is one for all data folders, and each of those is a player.</summary>
    string InKeyring(string name) => $"{name} {folder}";

    Dictionary<string, string> ReadFile()
    {
        try
        {
            return File.Exists(path) ? JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(path)) ?? [] : [];
        }
        catch (Exception exception) when (exception is JsonException or IOException or UnauthorizedAccessException)
        {
            DurableFile.SetAside(path!, exception.Message);
            return [];
        }
    }

    void WriteFile(Dictionary<string, string> secrets)
    {
        if (path is null)
            return;
        try
        {
            if (secrets.Count == 0)
                File.Delete(path);
            else
                DurableFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(secrets), isPrivate: true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Host.Current.Log.Error($"The secrets could not be saved: {exception.Message}");
        }
    }
}
