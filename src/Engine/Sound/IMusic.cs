namespace Brinewake.Engine;

/// <summary>Music that is made while it plays. It has no end: whoever started it stops it.</summary>
public interface IMusic
{
    /// <summary>Adds its next part to a stereo stream, left and right in turn. The device's thread calls it.</summary>
    void MixInto(Span<float> stereo);
}
