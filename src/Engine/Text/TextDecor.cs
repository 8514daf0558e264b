namespace Brinewake.Engine;

/// <summary>What lifts a text off its ground.</summary>
readonly record struct TextDecor(Rgba? Shadow, Rgba? Outline, Rgba? Glow, float Size)
{
    public const float ShadowDrop = 1.5f;
    const float Width = 1.5f;

    /// <summary>As a part of the letters' size.</summary>
    const float GlowReach = 0.6f;

    public float OutlineWidth => Outline is null ? 0 : Width;

    /// <summary>How far all of it reaches beyond the lines.</summary>
    public float Reach => Glow is null ? OutlineWidth : Size * GlowReach;
    public bool IsNone => Shadow is null && Outline is null && Glow is null;
}
