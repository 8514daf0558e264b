namespace Quarvel.Corvane;

/// <summary>An object that somebody wants out of a bundle file.</summary>
public sealed record AssetBundleJob(string assetPath, string? assetObjectName, AssetType assetType, Action<object?>? completeAction);
