namespace Brinewake.Engine;

/// <summary>A component that the mouse wheel moves while the pointer is over it.</summary>
public interface IWheelReceiver
{
    /// <summary>Returns false when it has nowhere to go, so that the one around it may.</summary>
    bool Wheel(float pixels);
}
