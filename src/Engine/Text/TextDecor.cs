namespace Brinewake.Engine;

/// <summary>What lifts a text off its ground.</summary>
readonly record struct TextDecor(Rgba? Shadow, Rgba? Outline)
{
    public const float ShadowDrop = 1.5f;
    const float Width = 1.5f;

    public float OutlineWidth => Outline is null ? 0 : Width;
    public bool IsNone => Shadow is null && Outline is null;
}
