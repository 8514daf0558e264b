using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>An uploaded portrait as the server lists it.</summary>
public sealed class CustomPortraitData
{
    public CustomPortraitData(GetCustomPortraitUrls.Portrait file)
    {
        URL = file.DownloadUrl;
        var parts = file.CloudFilename.Split('_');
        if (parts.Length > 1)
            Id = int.Parse(parts[1], NumberStyles.None, CultureInfo.InvariantCulture);
    }

    public string URL { get; }

    /// <summary>The portrait's slot; 0 when the file does not say.</summary>
    public int Id { get; }
}
