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
    readonly string? path;
    readonly string? folder;

    internal Secrets(string? folder) => (this.folder, path) = (folder, folder is null ? null : Path.Combine(folder, FileName));

    /// <summary>The text of this name, or none. The first question may take a while, since the system may ask the player for leave.</summary>
    public string? Get(string name)
    {
        if (known.TryGetValue(name, out var secret))
            return secret;
        // The file only holds what the keyring has refused, so that it is never the older one.
        return known[name] = ReadFile().GetValueOrDefault(name) ?? Host.Current.Platform.Keyring.Find(InKeyring(name));
    }

    /// <summary>Keeps the text from now on; none deletes it.</summary>
    public void Set(string name, string? secret)
    {
        known[name] = secret;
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
