namespace Quarvel.Corvane.Interface;

public enum EliminationMatchCategory
{
    None = 0,
    Public = 1,
    Private = 2,
}
