using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Brinewake.Server;
using Mono.Cecil;
using Mono.Cecil.Cil;
using Quarvel.Corvane;

namespace Brinewake.Tests;

public sealed partial class AreaTests
{
    public static TheoryData<string, string, Type> Houses => new()
    {
        { "src/Game", "src/Game/README.md", typeof(GameSetup) },
        { "src/Server", "src/Server/README.md", typeof(ServerProgram) },
    };

    [Theory, MemberData(nameof(Houses))]
    public void An_area_uses_only_what_stands_above_it_in_the_list(string folder, string page, Type inside)
    {
        var root = FindRoot();
        var levels = ReadOrder(File.ReadAllText(Path.Combine(root, page)), folder);
        var homes = FindHomes(Path.Combine(root, folder), levels);
        using var house = ModuleDefinition.ReadModule(inside.Assembly.Location);
        var upwards = new SortedSet<string>(StringComparer.Ordinal);
        foreach (var type in house.GetTypes())
        {
            if (FindName(type) is var name && !homes.TryGetValue(name, out var area))
                continue;
            foreach (var used in UsedBy(type).Where(used => used.Scope == house).Select(FindName))
            {
                if (homes.TryGetValue(used, out var other) && levels[other] > levels[area])
                    upwards.Add($"{name} ({area}) uses {used} ({other})");
            }
        }
        Assert.True(upwards.Count == 0, $"""
            {page} lists the areas of {folder} from the ground up, and these uses lead the other way:
              {string.Join("\n  ", upwards)}
            Let the lower area raise an event, hand it what it needs, or move the class or the operation to the area that knows both.
            """);
    }

    /// <summary>The indented lines below the folder begin with the names of areas; those on one line may use each other.</summary>
    static Dictionary<string, int> ReadOrder(string page, string folder)
    {
        var levels = new Dictionary<string, int>();
        foreach (var (line, level) in AreaLines().Matches(page)
            .Where(list => list.Groups["folder"].Value == folder).SelectMany(static list => list.Groups["area"].Captures)
            .Select(static (line, level) => (line.Value, level)))
        {
            foreach (var area in line.Split(' ', StringSplitOptions.RemoveEmptyEntries).TakeWhile(static word => char.IsUpper(word[0])))
                levels[area] = level;
        }
        Assert.True(levels.Count > 10, $"The areas of {folder} are no longer listed.");
        return levels;
    }

    [GeneratedRegex(@"^(?<folder>\S+)/.*\n(?:    (?<area>.*)\n)+", RegexOptions.Multiline)]
    private static partial Regex AreaLines();

    /// <summary>A file is named after its class, so its folder tells the area.</summary>
    static Dictionary<string, string> FindHomes(string folder, Dictionary<string, int> levels)
    {
        var homes = new Dictionary<string, string>();
        foreach (var file in Directory.EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories))
        {
            var path = Path.GetRelativePath(folder, file).Replace('\\', '/');
            if (!path.Contains('/') || path.StartsWith("obj/", StringComparison.Ordinal) || path.StartsWith("bin/", StringComparison.Ordinal))
                continue;
            var area = levels.Keys.FirstOrDefault(area => path.StartsWith(area + "/", StringComparison.Ordinal));
            Assert.True(area is not null, $"{path} is in no area that is listed: give it its place there.");
            var name = Path.GetFileName(path).Split('.', '{')[0];
            Assert.True(homes.TryAdd(name, area!) || homes[name] == area, $"{name} stands in {homes[name]} and in {area}: give one of them another name.");
        }
        return homes;
    }

    static IEnumerable<TypeReference> UsedBy(TypeDefinition type)
    {
        var seen = type.Fields.Select(static field => field.FieldType).Concat(type.Interfaces.Select(static made => made.InterfaceType));
        if (type.BaseType is not null)
            seen = seen.Append(type.BaseType);
        foreach (var method in type.Methods)
        {
            seen = seen.Concat(method.Parameters.Select(static parameter => parameter.ParameterType)).Append(method.ReturnType);
            if (method.HasBody)
                seen = seen.Concat(method.Body.Variables.Select(static local => local.VariableType))
                    .Concat(method.Body.Instructions.SelectMany(Operands));
        }
        return seen.SelectMany(Parts);
    }

    static IEnumerable<TypeReference> Operands(Instruction step) => step.Operand switch
    {
        TypeReference type => [type],
        GenericInstanceMethod method => [method.DeclaringType, method.ReturnType, .. method.GenericArguments],
        MethodReference method => [method.DeclaringType, method.ReturnType],
        FieldReference field => [field.DeclaringType, field.FieldType],
        _ => [],
    };

    static IEnumerable<TypeReference> Parts(TypeReference type) =>
        type is GenericInstanceType generic ? generic.GenericArguments.SelectMany(Parts).Append(generic.ElementType) : [type.GetElementType()];

    /// <summary>The class that its file is named after: the outermost one, without the number of its type parameters.</summary>
    static string FindName(TypeReference type)
    {
        while (type.DeclaringType is not null)
            type = type.DeclaringType;
        return type.Name.Split('`')[0];
    }

    static string FindRoot([CallerFilePath] string here = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(here)!, "..", ".."));
}
