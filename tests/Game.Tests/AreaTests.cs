/*
 * Guards the layering of the game: a class may use classes of its own level or below, not above.
 * The levels come from ARCHITECTURE.md, the area of a class from the folder of its source file,
 * and the uses from the compiled assembly, read with Mono.Cecil. The test joins the three by the
 * simple name of the outermost class and lists the uses that lead upwards.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Mono.Cecil;
using Mono.Cecil.Cil;

namespace Quarvel.Corvane.Tests;

public sealed partial class AreaTests
{
    [Fact]
    public void An_area_uses_only_what_stands_below_it()
    {
        var root = FindRoot();
        var levels = ReadOrder(File.ReadAllText(Path.Combine(root, "ARCHITECTURE.md")));
        var homes = FindHomes(Path.Combine(root, "src", "Game"), levels);
        using var game = ModuleDefinition.ReadModule(typeof(GameSetup).Assembly.Location);
        var upwards = new SortedSet<string>(StringComparer.Ordinal);
        foreach (var type in game.GetTypes())
        {
            // Classes without a home, such as those of files directly in src/Game, are not
            // checked.
            if (!homes.TryGetValue(Outermost(type).Name, out var area))
                continue;
            foreach (var used in UsedBy(type).Select(Outermost))
            {
                if (used.Module == game && homes.TryGetValue(used.Name, out var other) && levels[other] > levels[area])
                    upwards.Add($"{Outermost(type).Name} ({area}) uses {used.Name} ({other})");
            }
        }
        Assert.True(upwards.Count == 0, $"""
            ARCHITECTURE.md lists the areas of src/Game from the ground up, and these uses lead upwards:
              {string.Join("\n  ", upwards)}
            Let the lower area raise an event, hand it what it needs, or move the class or the operation to the area that knows both.
            """);
    }

    /// <summary>The indented lines below src/Game begin with the names of areas; those on one line may use each other.</summary>
    static Dictionary<string, int> ReadOrder(string architecture)
    {
        var levels = new Dictionary<string, int>();
        // .NET keeps each capture of a repeated group, so the index of a line is its level, 0 for
        // the lowest. Without a match there are no captures, and the assertion below reports it.
        foreach (var (line, level) in AreaLines().Match(architecture).Groups["area"].Captures.Select(static (line, level) => (line.Value, level)))
        {
            // Names end at the first word that has no capital: "Sea Wind move the ships" gives Sea
            // and Wind.
            foreach (var area in line.Split(' ', StringSplitOptions.RemoveEmptyEntries).TakeWhile(static word => char.IsUpper(word[0])))
                levels[area] = level;
        }
        Assert.True(levels.Count > 10, "ARCHITECTURE.md no longer lists the areas of src/Game.");
        return levels;
    }

    /// <summary>
    /// Takes the unbroken run of lines indented by four spaces after the src/Game/ line; each must
    /// end in a line break.
    /// </summary>
    [GeneratedRegex(@"^src/Game/.*\n(?:    (?<area>.*)\n)+", RegexOptions.Multiline)]
    private static partial Regex AreaLines();

    /// <summary>A file is named after its class, so its folder tells the area.</summary>
    static Dictionary<string, string> FindHomes(string game, Dictionary<string, int> levels)
    {
        var homes = new Dictionary<string, string>();
        foreach (var file in Directory.EnumerateFiles(game, "*.cs", SearchOption.AllDirectories))
        {
            var path = Path.GetRelativePath(game, file).Replace('\\', '/');
            if (!path.Contains('/') || path.StartsWith("obj/", StringComparison.Ordinal) || path.StartsWith("bin/", StringComparison.Ordinal))
                continue;
            // The slash keeps an area Sea from claiming a folder Seabed.
            var area = levels.Keys.FirstOrDefault(area => path.StartsWith(area + "/", StringComparison.Ordinal));
            Assert.True(area is not null, $"{path} is in no area that ARCHITECTURE.md lists: give it its place there.");
            // Cut at the first dot or brace, so Ship.cs and Ship.Guns.cs both give Ship.
            homes[Path.GetFileName(path).Split('.', '{')[0]] = area!;
        }
        return homes;
    }

    /// <summary>
    /// The query is lazy: it runs while the caller loops, so the module must still be open then.
    /// </summary>
    static IEnumerable<TypeReference> UsedBy(TypeDefinition type)
    {
        var seen = type.Fields.Select(static field => field.FieldType).Concat(type.Interfaces.Select(static made => made.InterfaceType));
        if (type.BaseType is not null)
            seen = seen.Append(type.BaseType);
        foreach (var method in type.Methods)
        {
            seen = seen.Concat(method.Parameters.Select(static parameter => parameter.ParameterType)).Append(method.ReturnType);
            if (method.HasBody)
                seen = seen.Concat(method.Body.Variables.Select(static local => local.VariableType)).Concat(method.Body.Instructions.SelectMany(Operands));
        }
        return seen.SelectMany(Parts);
    }

    /// <summary>
    /// The generic case stands before its base MethodReference to add the type arguments; an
    /// operand that is no type, method or field, or is missing, gives nothing.
    /// </summary>
    static IEnumerable<TypeReference> Operands(Instruction step) => step.Operand switch
    {
        TypeReference type => [type],
        GenericInstanceMethod method => [method.DeclaringType, method.ReturnType, .. method.GenericArguments],
        MethodReference method => [method.DeclaringType, method.ReturnType],
        FieldReference field => [field.DeclaringType, field.FieldType],
        _ => [],
    };

    /// <summary>
    /// Takes types apart: List&lt;Dictionary&lt;string, Ship&gt;&gt; gives string, Ship, Dictionary
    /// and List; Ship[] gives Ship.
    /// </summary>
    static IEnumerable<TypeReference> Parts(TypeReference type) =>
        type is GenericInstanceType generic ? generic.GenericArguments.SelectMany(Parts).Append(generic.ElementType) : [type.GetElementType()];

    static TypeReference Outermost(TypeReference type)
    {
        while (type.DeclaringType is not null)
            type = type.DeclaringType;
        return type;
    }

    /// <summary>
    /// The compiler fills in the path of this source file, whose folder is two below the root, so
    /// the test needs the sources to stay where they were built.
    /// </summary>
    static string FindRoot([CallerFilePath] string here = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(here)!, "..", ".."));
}
