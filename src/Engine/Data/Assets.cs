namespace Brinewake.Engine;

/// <summary>Templates, pictures and data by key. What is missing is none, and said once.</summary>
public sealed class Assets
{
    readonly Dictionary<(Type, string), Func<object>> makers = [];
    readonly Dictionary<(Type, string), object> made = [];

    /// <summary>Registers how to make an asset. It is made when it is first asked for, and kept.</summary>
    public void Register<T>(string key, Func<T> make) where T : class => makers[(typeof(T), key)] = make;

    public bool Has<T>(string key) where T : class => makers.ContainsKey((typeof(T), key));

    /// <summary>The asset of this key; made now when nobody has yet.</summary>
    public T GetOrMake<T>(string key, Func<T> make) where T : class
    {
        if (made.TryGetValue((typeof(T), key), out var known))
            return (T)known;
        var asset = make();
        made[(typeof(T), key)] = asset;
        return asset;
    }

    public T? Load<T>(string key) where T : class
    {
        if (made.TryGetValue((typeof(T), key), out var known))
            return (T)known;
        if (!makers.TryGetValue((typeof(T), key), out var make))
        {
            Host.Current.Log.WarnOnce($"There is no {typeof(T).Name} \"{key}\".");
            return null;
        }
        var asset = (T)make();
        made[(typeof(T), key)] = asset;
        return asset;
    }
}
