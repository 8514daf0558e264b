namespace Brinewake.Engine;

/// <summary>Templates, pictures and data by key. What is missing is none, and said once.</summary>
public sealed class Assets
{
    readonly Dictionary<(Type, string), Func<object>> makers = [];
    readonly Dictionary<(Type, string), object> made = [];

    /// <summary>What earlier scenes have used. It is there as long as somebody holds it or nobody needs the memory.</summary>
    readonly Dictionary<(Type, string), WeakReference<object>> left = [];

    /// <summary>Registers how to make an asset. It is made when it is first asked for, and kept.</summary>
    public void Register<T>(string key, Func<T> make) where T : class => makers[(typeof(T), key)] = make;

    /// <summary>Puts another asset before the one of this key, also when that is in use. If it cannot be made, that one stays.</summary>
    public void Override<T>(string key, Func<T> make) where T : class
    {
        Forget<T>(key);
        var before = makers.GetValueOrDefault((typeof(T), key));
        makers[(typeof(T), key)] = before is null ? make : () =>
        {
            try
            {
                return make();
            }
            catch (Exception exception)
            {
                Host.Current.Log.Warning($"The new {typeof(T).Name} \"{key}\" cannot be had: {exception.Message}");
                return before();
            }
        };
    }

    public bool Has<T>(string key) where T : class => makers.ContainsKey((typeof(T), key));

    /// <summary>The asset of this key; made now when nobody has yet.</summary>
    public T GetOrMake<T>(string key, Func<T> make) where T : class => (T)(Find((typeof(T), key)) ?? Keep((typeof(T), key), make()));

    public T? Load<T>(string key) where T : class
    {
        if (Find((typeof(T), key)) is { } known)
            return (T)known;
        if (makers.TryGetValue((typeof(T), key), out var make))
            return (T)Keep((typeof(T), key), make());
        Host.Current.Log.Missing($"There is no {typeof(T).Name} \"{key}\".");
        return null;
    }

    /// <summary>Whoever asks next gets it made anew.</summary>
    public void Forget<T>(string key) where T : class
    {
        made.Remove((typeof(T), key));
        left.Remove((typeof(T), key));
    }

    /// <summary>From now on only what somebody holds, or asks for again, stays in memory.</summary>
    public void ForgetUnused()
    {
        // Whoever plays for a week asks for ever new ships and faces; their names would stay.
        foreach (var (key, earlier) in left)
        {
            if (!earlier.TryGetTarget(out _))
                left.Remove(key);
        }
        foreach (var (key, asset) in made)
            left[key] = new WeakReference<object>(asset);
        made.Clear();
    }

    object? Find((Type, string) key)
    {
        if (made.TryGetValue(key, out var known))
            return known;
        return left.Remove(key, out var earlier) && earlier.TryGetTarget(out var asset) ? Keep(key, asset) : null;
    }

    object Keep((Type, string) key, object asset) => made[key] = asset;
}
