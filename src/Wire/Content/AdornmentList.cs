namespace Brinewake.Wire;

/// <summary>Adornments as they stand in a file: those of the program, or what a server adds to them.</summary>
public sealed class AdornmentList
{
    /// <summary>The name of the server's file, without its ending.</summary>
    public const string Name = "adornments";
    static readonly Lazy<AdornmentList> builtIn = new(Read);

    public static AdornmentList BuiltIn => builtIn.Value;
    public AdornmentDesign[] Adornments { get; set; } = [];

    static AdornmentList Read()
    {
        using var text = new StreamReader(typeof(AdornmentList).Assembly.GetManifestResourceStream("Adornments.json")!);
        return Forms.Read<AdornmentList>(text.ReadToEnd());
    }
}
