using System.Runtime.CompilerServices;

namespace Brinewake.Engine.Desktop;

/// <summary>What the graphics card holds for objects of ours. It is given back when nobody holds the object any more.</summary>
sealed class DeviceTwins<TObject, TTwin>(Func<TObject, TTwin> make, Action<TTwin> release) : IDisposable
    where TObject : class
    where TTwin : class
{
    readonly ConditionalWeakTable<TObject, TTwin> known = [];
    readonly List<(WeakReference<TObject> Of, TTwin Twin)> all = [];

    public bool Has(TObject of) => known.TryGetValue(of, out _);

    public TTwin Get(TObject of)
    {
        if (known.TryGetValue(of, out var twin))
            return twin;
        twin = make(of);
        known.Add(of, twin);
        all.Add((new WeakReference<TObject>(of), twin));
        return twin;
    }

    /// <summary>Releases what belonged to objects that are gone.</summary>
    public void Sweep() => all.RemoveAll(pair =>
    {
        if (pair.Of.TryGetTarget(out _))
            return false;
        release(pair.Twin);
        return true;
    });

    public void Dispose()
    {
        foreach (var (_, twin) in all)
            release(twin);
        all.Clear();
        known.Clear();
    }
}
