namespace Quarvel.Corvane.Interface;

/// <summary>What players are chosen for, which decides who can be.</summary>
public enum FriendListType
{
    Default = 0,
    EliminationMatch = 1,
}
