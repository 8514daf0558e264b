/*
 * Opens the windows for choosing, listing and offering voices, the offer with the code "DE".
 */
namespace Brinewake.Gallery.Halls;

/// <summary>Who speaks on the bridge.</summary>
public sealed class Voices : EmptyHall
{
    public void VoiceChoice() => SelectSoundpackWindow.ShowWindow();
    public void AllVoices() => SoundpacksWindow.ShowWindow();
    public void VoiceOffer() => VoiceOverInfoWindow.ShowWindow("DE");
}
