namespace Quarvel.Corvane.Interface;

/// <summary>The shapes of screens, by their longer and their shorter side.</summary>
public enum Aspect
{
    Unknown = 0,
    Aspect_19dot5_9 = 1,
    Aspect_18dot5_9 = 2,
    Aspect_16_9 = 3,
    Aspect_16_10 = 4,
    Aspect_3_2 = 5,
    Aspect_4_3 = 6,
    Aspect_2_1 = 7,
    Aspect_21_9 = 8,
    Aspect_22_9 = 9,
}
