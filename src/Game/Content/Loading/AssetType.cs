namespace Quarvel.Corvane;

/// <summary>As what an asset is read.</summary>
public enum AssetType
{
    /// <summary>An <see cref="ObjectTemplate"/> of which the caller makes objects.</summary>
    Template = 0,

    /// <summary>An <see cref="Image"/>.</summary>
    Sprite = 1,

    /// <summary>Data: a <see cref="Record"/> from a file, any object from the built-in content.</summary>
    Asset = 2,
}
