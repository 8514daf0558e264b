namespace Quarvel.Corvane.Customization;

/// <summary>Which mark the player's hits wear. Each mark of his remembers the colors that he gave it last.</summary>
public static class HitMarkerChoice
{
    public static void Wear(int id)
    {
        if (Profile.Instance.HitMarkers.Get(id) is not { } marker)
            return;
        Options.CustomizeOptions.HitMarkerId = id;
        Options.CustomizeOptions.IndexHitpointActiveColor = marker.ActiveColorId;
        Options.CustomizeOptions.IndexHitpointInactiveColor = marker.InactiveColorId;
        Options.Save();
    }

    /// <param name="isActive">For a ship that still floats; else for one that has sunk.</param>
    public static void Paint(int color, bool isActive)
    {
        if (isActive)
            Options.CustomizeOptions.IndexHitpointActiveColor = color;
        else
            Options.CustomizeOptions.IndexHitpointInactiveColor = color;
        Options.Save();
        var markers = Profile.Instance.HitMarkers;
        if (markers.Get(Options.CustomizeOptions.HitMarkerId) is not { } marker)
            return;
        (marker.ActiveColorId, marker.InactiveColorId) =
            (Options.CustomizeOptions.IndexHitpointActiveColor, Options.CustomizeOptions.IndexHitpointInactiveColor);
        markers.Save();
    }
}
