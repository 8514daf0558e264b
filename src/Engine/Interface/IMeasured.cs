namespace Brinewake.Engine;

/// <summary>A component that knows how large its element would like to be.</summary>
public interface IMeasured
{
    float MinWidth { get; }
    float PreferredWidth { get; }

    /// <summary>The height that it needs when it is this wide.</summary>
    float PreferredHeight(float width);
}
