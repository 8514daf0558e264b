namespace Brinewake.Engine;

/// <summary>A component that is touched through the elements on its object and below it.</summary>
public interface ITouchReceiver
{
    bool AcceptsTouches => true;
    void TouchStarted(Touch touch) { }

    /// <summary>The finger was lifted, or somebody above took it for a drag: then it is no click.</summary>
    void TouchEnded(Touch touch, bool isClick) { }
}
