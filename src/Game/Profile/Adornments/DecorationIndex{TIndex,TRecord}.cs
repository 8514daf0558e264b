using System.Text;

namespace Quarvel.Corvane;

/// <summary>
/// The adornments of one kind by their numbers: those of the program, and those that the server has added. The catalogue may come late:
/// until then there is an empty one, and whoever kept that looks again at the event of its kind.
/// </summary>
public abstract class DecorationIndex<TIndex, TRecord> where TIndex : DecorationIndex<TIndex, TRecord>, new() where TRecord : IDecoration
{
    static TIndex? instance;
    readonly string kind;
    readonly Func<int, TRecord> makeRecord;
    OrderedDictionary<int, DecorationData>? decorationResources;

    protected DecorationIndex(string kind, Func<int, TRecord> makeRecord) => (this.kind, this.makeRecord) = (kind, makeRecord);

    /// <summary>Raised after each load with the catalogue, or with none when it could not be had.</summary>
    public static event Action<TIndex?>? OnLoaded;

    public static TIndex Instance
    {
        get
        {
            Load();
            return instance!;
        }
    }

    public static void Load()
    {
        if (instance is not null)
            return;
        AssetBundleManager.LoadContentAsset(typeof(TIndex).Name, static asset =>
        {
            instance = asset as TIndex ?? new TIndex(); // whoever hears of it asks for it
            OnLoaded?.Invoke(asset as TIndex);
        }, AssetType.Asset);
    }

    /// <summary>Takes in what has come since the last load.</summary>
    public static void ForceLoad()
    {
        instance = null;
        Host.Current.Assets.Forget<object>(typeof(TIndex).Name);
        Load();
    }

    public IEnumerable<DecorationData> All => decorationResources?.Values ?? Enumerable.Empty<DecorationData>();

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

    internal static TIndex Make()
    {
        var index = new TIndex();
        foreach (var design in AdornmentList.BuiltIn.Adornments.Concat(ReadAdded()).Where(design => design.Kind == index.kind))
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
