namespace Quarvel.Corvane;

/// <summary>An object that somebody wants out of a bundle file.</summary>
public sealed record AssetBundleJob(string AssetPath, string? AssetObjectName, AssetType AssetType, Action<object?>? CompleteAction);
