using System.Text.RegularExpressions;

namespace Brinewake.Wire;

/// <summary>Adornments as they stand in a file: those of the program, or what a server adds to them.</summary>
public sealed partial class AdornmentList
{
    /// <summary>The name of the server's file, without its ending.</summary>
    public const string Name = "adornments";

    /// <summary>Gold and blueprints know ten prices.</summary>
    const int HighestTier = 10;
    static readonly Lazy<AdornmentList> builtIn = new(Read);

    public static AdornmentList BuiltIn => builtIn.Value;
    public AdornmentDesign[] Adornments { get; set; } = [];

    /// <summary>
    /// What games can take of an added list. Whoever wrote it hears of each other line, and why it is left out: one wrong price would
    /// otherwise end the shop of every player.
    /// </summary>
    public AdornmentDesign[] Check(Action<string>? report = null)
    {
        var taken = BuiltIn.Adornments.Select(static design => (design.Kind, design.Id)).ToHashSet();
        return Array.FindAll(Adornments, design =>
        {
            if (design is null)
            {
                report?.Invoke("An empty entry is left out.");
                return false;
            }
            var fault = FindFault(design) ?? (taken.Add((design.Kind, design.Id)) ? null : "there is another one with this number");
            if (fault is not null)
                report?.Invoke($"{design.Kind} {design.Id} ({design.Name}) is left out: {fault}.");
            return fault is null;
        });
    }

    static string? FindFault(AdornmentDesign design) => design switch
    {
        { Kind: not (AdornmentDesign.Emblem or AdornmentDesign.Frame or AdornmentDesign.OuterFrame or AdornmentDesign.NamePlate) } =>
            "only Emblem, Frame, OuterFrame and Nameplate can be added",
        { Id: < 1 } => "its number must be above 0",
        { Name: "" } => "it has no name",
        { Tier: < 1 or > HighestTier } => "its tier must lie between 1 and 10",
        { Picture: null or "" } => "it has no picture",
        { Tint: { } tint } when !Color().IsMatch(tint) => "its tint is no colour such as #F0A040",
        _ => null,
    };

    static AdornmentList Read()
    {
        using var text = new StreamReader(typeof(AdornmentList).Assembly.GetManifestResourceStream("Adornments.json")!);
        return Forms.Read<AdornmentList>(text.ReadToEnd());
    }

    [GeneratedRegex(@"\A#[0-9A-Fa-f]{6}\z")]
    private static partial Regex Color();
}
