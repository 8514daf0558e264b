/*
 * Tells LocalizeHelper whether to build a name key or a description key.
 */
namespace Quarvel.Corvane;

public enum LocalizeType
{
    Name = 0,
    Descripton = 1,
}
