namespace Quarvel.Corvane;

/// <summary>A part of a document, such as the record of the player's matches.</summary>
public sealed class KeptPart(string key, Func<object?> write, Action<object?> take)
{
    const string Zipped = "zpd_";

    /// <summary>Whether it travels zipped, under a longer key. Either form is read.</summary>
    public bool IsZipped { get; init; }

    /// <summary>What is the player's own gain when another device has changed this part, too.</summary>
    public Merging Merging { get; init; } = new();

    public string Key => key;

    /// <summary>How it stands on this device; none leaves it out.</summary>
    public object? Write() => write();

    /// <summary>Puts what came in the place of what is on this device.</summary>
    public void Take(object? value) => take(value);

    public void Pack(Record document, object? value)
    {
        if (IsZipped && QVZipper.IsEnabled)
            document[Zipped + key] = QVZipper.ZipObject(value);
        else
            document[key] = value;
    }

    /// <summary>None when the document has no such part.</summary>
    public object? Unpack(Record document) =>
        document.TryGetValue(Zipped + key, out var zipped) ? QVZipper.UnzipObject(zipped) : document.GetValueOrDefault(key);

    public void RemoveFrom(Record document)
    {
        document.Remove(key);
        document.Remove(Zipped + key);
    }
}
