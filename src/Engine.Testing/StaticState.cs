using System.Reflection;
using System.Runtime.CompilerServices;

namespace Brinewake.Engine.Testing;

/// <summary>The writable static fields of the engine, the game and the tests, as they were at one moment.</summary>
sealed class StaticState
{
    static List<FieldInfo>? fields;
    readonly object?[] values;

    StaticState(object?[] values) => this.values = values;

    public static StaticState Take() => new([.. Fields().Select(static field => field.GetValue(null))]);

    public void PutBack()
    {
        var all = Fields();
        for (var i = 0; i < all.Count; i++)
        {
            var now = all[i].GetValue(null);
            if (now is ValueType ? !now.Equals(values[i]) : !ReferenceEquals(now, values[i]))
                all[i].SetValue(null, values[i]);
        }
    }

    /// <summary>The static events that still hold a destroyed component, or the same method twice.</summary>
    public static List<string> FindForgottenSubscribers()
    {
        var forgotten = new List<string>();
        foreach (var field in Fields())
        {
            if (!typeof(Delegate).IsAssignableFrom(field.FieldType) || field.GetValue(null) is not Delegate receivers)
                continue;
            var known = new HashSet<Delegate>();
            foreach (var receiver in receivers.GetInvocationList())
            {
                var listener = ComponentOf(receiver.Target);
                var handler = $"{field.DeclaringType!.Name}.{field.Name} by {(listener?.GetType() ?? receiver.Method.DeclaringType!).Name}.{receiver.Method.Name}";
                if (listener is { IsDestroyed: true })
                    forgotten.Add(handler);
                else if (!known.Add(receiver))
                    forgotten.Add($"{handler}, once more");
            }
        }
        return forgotten;
    }

    /// <summary>Who listens. A lambda that uses local variables stands in a class of the compiler's, which holds its component.</summary>
    static Component? ComponentOf(object? receiver)
    {
        if (receiver is null or Component || !receiver.GetType().IsDefined(typeof(CompilerGeneratedAttribute)))
            return receiver as Component;
        return receiver.GetType().GetFields().Select(field => field.GetValue(receiver)).OfType<Component>().FirstOrDefault();
    }

    static List<FieldInfo> Fields()
    {
        if (fields is not null)
            return fields;
        var ours = AppDomain.CurrentDomain.GetAssemblies().Concat(LoadReferenced()).Distinct()
            .Where(static assembly => assembly.GetName().Name is "Brinewake.Engine" or "Quarvel.Corvane" || assembly.GetName().Name!.EndsWith(".Tests", StringComparison.Ordinal));
        return fields = [.. ours.SelectMany(static assembly => assembly.GetTypes())
            .Where(static type => !type.ContainsGenericParameters && !type.IsDefined(typeof(CompilerGeneratedAttribute)))
            .SelectMany(WithGenericBase).Distinct()
            .SelectMany(static type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            .Where(static field => !field.IsInitOnly && !field.IsLiteral)];
    }

    /// <summary>A generic class has static fields for each class that derives from it.</summary>
    static IEnumerable<Type> WithGenericBase(Type type) =>
        type.BaseType is { IsConstructedGenericType: true, ContainsGenericParameters: false } kind && kind.Assembly == type.Assembly
        ? WithGenericBase(kind).Append(type) : [type];

    /// <summary>The game's assembly may not have been touched yet when the first test begins.</summary>
    static IEnumerable<Assembly> LoadReferenced()
    {
        foreach (var file in Directory.EnumerateFiles(AppContext.BaseDirectory, "Quarvel.Corvane.dll"))
            yield return Assembly.Load(AssemblyName.GetAssemblyName(file));
    }
}
