namespace Quarvel.Corvane;

/// <summary>An adornment in its catalogue. Number 0 stands for none.</summary>
public sealed class DecorationData(AdornmentDesign design)
{
    const string Folder = "Textures/Adornments/";

    public int Id => design.Id;

    public string LocalizedName => NameOf(design);
    public bool IsPurchasable => design.IsForSale;

    /// <summary>In universal blueprints, or as much gold.</summary>
    public int Cost => CustomizationCost.GetCustomizationCostInBlueprints(design.Tier);

    /// <summary>Its picture takes this colour wherever it shows.</summary>
    public Rgba Tint => design.Tint is { } tint ? Rgba.Parse(tint) : Rgba.White;

    /// <summary>Whether a frame shows the portrait as a disc.</summary>
    public bool IsRound => design.IsRound;

    public static DecorationData CreateNoneDecorationData() => new(new AdornmentDesign("", 0, "", IsForSale: false));

    /// <summary>Answers once, with none when there is no such picture. Whoever asks again lets it be tried again.</summary>
    public void LoadMainSprite(Action<Image?> onComplete) =>
        AssetBundleManager.LoadContentAsset(KeyOf(design), asset => onComplete(asset as Image), AssetType.Sprite);

    /// <summary>Its English name stands in the catalogue, since an adornment may come later than the program and its texts.</summary>
    internal static string NameOf(AdornmentDesign design) =>
        string.Join(' ', new[] { Localization.Current.Find("Adornments/" + design.Name) ?? design.Name, design.Suffix }.OfType<string>());

    internal static string KeyOf(AdornmentDesign design) =>
        design.Picture is { } file ? Path.GetFileNameWithoutExtension(file) : FormattableString.Invariant($"{Folder}{design.Kind}_{design.Id}");
}
