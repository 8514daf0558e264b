namespace Brinewake.Engine;

/// <summary>The course of a tween: 0 at its start, 1 at its end, free in between.</summary>
public delegate float Easing(float progress);
