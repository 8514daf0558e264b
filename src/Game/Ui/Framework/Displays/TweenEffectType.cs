namespace Quarvel.Corvane.Interface;

public enum TweenEffectType
{
    PunchRotation = 0,
    SlowScale = 1,
}
