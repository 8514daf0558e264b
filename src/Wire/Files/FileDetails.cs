namespace Brinewake.Wire;

/// <summary>A file that the server has taken.</summary>
public sealed record FileDetails(string UploadId, string CloudFilename);
