/*
 * Tells at which call of Routines.Resume a waiting routine may go on.
 */
namespace Brinewake.Engine;

enum WaitKind
{
    Frame,
    Tick,
    EndOfFrame,
}
