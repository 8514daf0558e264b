using System.Reflection;
using Brinewake.Gallery.Halls;

namespace Brinewake.Gallery;

/// <summary>A screen of the gallery, known by its name.</summary>
public sealed class Exhibit
{
    readonly MethodInfo show;

    Exhibit(Hall hall, MethodInfo show) => (Hall, this.show) = (hall, show);

    public static IReadOnlyList<Exhibit> All { get; } =
    [
        .. from type in typeof(Hall).Assembly.GetTypes()
        where type.IsSubclassOf(typeof(Hall)) && !type.IsAbstract
        orderby type.Name
        let hall = (Hall)Activator.CreateInstance(type)!
        from show in type.GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
        select new Exhibit(hall, show),
    ];

    /// <summary>Those of the game itself, without the parts of which screens are made.</summary>
    public static IEnumerable<Exhibit> Screens => All.Where(static exhibit => exhibit.Hall is not (KitParts or StandardWindows));

    public string Name => show.Name;

    /// <summary>The name as words.</summary>
    public string Title => string.Concat(Name.Select(static (letter, i) =>
        i > 0 && char.IsUpper(letter) ? $" {char.ToLowerInvariant(letter)}" : $"{letter}"));
    public Hall Hall { get; }

    public static Exhibit? Find(string name) =>
        All.FirstOrDefault(exhibit => exhibit.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>Shows the screen, once its hall stands.</summary>
    internal IEnumerator<Wait>? Show() => show.Invoke(Hall, BindingFlags.DoNotWrapExceptions, null, null, null) as IEnumerator<Wait>;
}
