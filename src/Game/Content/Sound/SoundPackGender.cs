namespace Quarvel.Corvane;

/// <summary>Whose voice a pack has.</summary>
public enum SoundPackGender
{
    Male = 0,
    Female = 1,
    Robot = 2,
}
