namespace Brinewake.Wire;

/// <summary>The answer to <see cref="UploadFile"/>.</summary>
public sealed record UploadedFile(FileDetails FileDetails);
