/*
 * Masts a NationalStyle can choose; one that names none gets Pole, the zero value.
 */
namespace Quarvel.Corvane;

public enum MastKind
{
    Pole,
    Tripod,
    Pagoda,
    Tower,
}
