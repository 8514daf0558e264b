namespace Quarvel.Corvane.UserEvents;

/// <summary>What the system offers to send something to others.</summary>
public interface IShareSheet
{
    /// <summary>The callback hears whether it was really sent. The picture's file lasts until then.</summary>
    void Share(string subject, string message, string? pictureFile, Action<bool> onClosed);
}
