using System.Text;

namespace Quarvel.Corvane;

/// <summary>The adornments of one kind by their numbers: those of the program, and those that the server has added.</summary>
public abstract class DecorationIndex<T>(string kind) : Catalogue<T> where T : DecorationIndex<T>, new()
{
    OrderedDictionary<int, DecorationData>? decorationResources;

    string Kind => kind;

    public IEnumerable<DecorationData> All => decorationResources?.Values ?? Enumerable.Empty<DecorationData>();

    public bool HasData(int id) => decorationResources?.ContainsKey(id) ?? false;

    /// <summary>Nothing, without a word, for what other players wear and this program does not know yet.</summary>
    public DecorationData? Find(int id) => decorationResources?.GetValueOrDefault(id);

    public DecorationData? GetData(int id)
    {
        if (decorationResources is null)
            Host.Current.Log.Info("Error: Decoration resources is null!");
        else if (decorationResources.TryGetValue(id, out var data))
            return data;
        Host.Current.Log.Warning($"Id {id} not found in DecorationResources!");
        return null;
    }

    /// <summary>Files an adornment; the first of a number stays.</summary>
    public void AddDecorationData(DecorationData data)
    {
        decorationResources ??= [];
        if (!decorationResources.TryAdd(data.Id, data))
            Host.Current.Log.Error($"{data.Id} already exists in Decoration Resources!");
    }

    internal static T Make()
    {
        var index = new T();
        foreach (var design in AdornmentList.BuiltIn.Adornments.Concat(ReadAdded()).Where(design => design.Kind == index.Kind))
            index.AddDecorationData(new DecorationData(design));
        return index;
    }

    static AdornmentDesign[] ReadAdded()
    {
        try
        {
            return ContentStore.Current.Find(AdornmentList.Name + ".json") is { } path
                ? Forms.Read<AdornmentList>(File.ReadAllText(path, Encoding.UTF8)).Check() : [];
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or FormatException)
        {
            Host.Current.Log.Warning($"What the server adds to the adornments is not readable: {exception.Message}");
            return [];
        }
    }
}
