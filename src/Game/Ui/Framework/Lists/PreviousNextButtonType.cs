/*
 * Tells a PreviousNextButton which way to turn and which end stops it.
 */
namespace Quarvel.Corvane.Interface;

public enum PreviousNextButtonType
{
    Previous = 0,
    Next = 1,
}
