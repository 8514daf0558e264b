namespace Quarvel.Corvane.Tests.Ui;

/// <summary>Keeps what the player sends.</summary>
sealed class PlayedSheet : IShareSheet
{
    public List<(string Message, string? Picture, Action<bool> Close)> Sent { get; } = [];

    public void Share(string subject, string message, string? pictureFile, Action<bool> onClosed) => Sent.Add((message, pictureFile, onClosed));
}
