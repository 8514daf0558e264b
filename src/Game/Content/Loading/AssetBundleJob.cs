namespace Quarvel.Corvane;

/// <summary>
/// An object that somebody wants out of a bundle file. Nothing in the game asks for one; <see cref="AssetBundleManager.LoadContentAsset"/> does
/// this by a key.
/// </summary>
public sealed record AssetBundleJob(string AssetPath, string? AssetObjectName, AssetType AssetType, Action<object?>? CompleteAction);
