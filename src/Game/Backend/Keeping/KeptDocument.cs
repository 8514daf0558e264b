using System.Collections;

namespace Quarvel.Corvane;

/// <summary>A document in which the server keeps something of the player, so that he finds it on another device. Its parts are its rows.</summary>
/// <param name="name">Under which the server keeps it.</param>
/// <param name="call">What stores it, with the version of the player's data that this device knows.
/// Without one it is a document that only the player reads.</param>
/// <param name="unwrap">The content, from what the server keeps of it.</param>
/// <param name="onStored">Called when the server has stored it.</param>
public sealed class KeptDocument(
    string name, Func<Record, long, WrittenCall>? call = null, Func<Record, Record>? unwrap = null, Action? onStored = null)
    : IEnumerable<KeptPart>
{
    /// <summary>The player's name, which the server keeps in his record and tells at each login.</summary>
    public const string PlayerName = "PlayerName";
    readonly List<KeptPart> parts = [];

    public string Name => name;

    /// <summary>The call that brings it to the server.</summary>
    public WrittenCall Call(Record content, long version) => call?.Invoke(content, version)
        ?? WrittenCall.Of(new WriteEntity(name, Document.Of(content)) { DataVersion = version });

    public void ReportStored() => onStored?.Invoke();
    public Record ReadContent(Record kept) => unwrap?.Invoke(kept) ?? kept;

    public void Add(KeptPart part) => parts.Add(part);

    /// <summary>How it stands on this device, part by part.</summary>
    public Record Write() =>
        new(parts.Select(static part => KeyValuePair.Create(part.Key, part.Write())).Where(static part => part.Value is not null));

    /// <summary>The parts as they travel, beside what another version of the game has put there.</summary>
    public Record Pack(Record values, Record besides)
    {
        var packed = new Record(besides);
        foreach (var part in parts)
        {
            part.RemoveFrom(packed);
            if (values.TryGetValue(part.Key, out var value))
                part.Pack(packed, value);
        }
        return packed;
    }

    /// <summary>The parts of a document that travelled. A damaged one costs only itself.</summary>
    public Record Unpack(Record packed)
    {
        var values = new Record();
        foreach (var part in parts)
            Guard(part, () => values.AddOrReplace(part.Key, part.Unpack(packed)));
        return values;
    }

    /// <summary>
    /// Puts what came in the place of what is here, with the own gain since <paramref name="agreed"/>, and gives what both agree on now.
    /// </summary>
    public Record TakeUp(Record agreed, Record own, Record came)
    {
        var now = new Record();
        foreach (var part in parts)
        {
            if (!came.TryGetValue(part.Key, out var value))
                continue;
            Guard(part, () =>
            {
                var merged = part.Merging.Merge(agreed.GetValueOrDefault(part.Key), own.GetValueOrDefault(part.Key), value);
                part.Take(value);
                // Another version may write the same in another way; that is no gain.
                now.AddOrReplace(part.Key, WithoutOthers(part.Write(), value));
                if (!Merging.IsSame(merged, value))
                    part.Take(merged);
            });
        }
        return now;
    }

    /// <summary>How much it tells. An older copy has less.</summary>
    public long Weigh(Record values)
    {
        var weight = 0L;
        foreach (var part in parts)
            Guard(part, () => weight += part.Merging.Weigh(values.GetValueOrDefault(part.Key)));
        return weight;
    }

    public IEnumerator<KeptPart> GetEnumerator() => parts.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>What the server does not have yet stays here untouched, and has yet to go up.</summary>
    static object? WithoutOthers(object? written, object? came) => written is Record members && came is Record known
        ? new Record(members.Where(member => known.ContainsKey(member.Key))) : written;

    void Guard(KeptPart part, Action act)
    {
        try
        {
            act();
        }
        catch (Exception exception) when (Json.IsDamage(exception))
        {
            Host.Current.Log.Error($"The part {part.Key} of {name} is not readable: {exception.Message}");
        }
    }
}
