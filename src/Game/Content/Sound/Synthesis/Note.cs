namespace Quarvel.Corvane;

/// <summary>A tone that plays by itself until it is over.</summary>
abstract class Note
{
    /// <summary>Adds its next part to one channel; false when nothing more comes.</summary>
    public abstract bool MixInto(Span<float> samples);

    /// <summary>The pitch of a key of the piano; 69 is the A of 440 Hz.</summary>
    public static float Pitch(float key) => 440 * MathF.Pow(2, (key - 69) / 12);
}
