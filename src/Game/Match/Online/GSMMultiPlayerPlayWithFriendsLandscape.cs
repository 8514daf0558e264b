namespace Quarvel.Corvane;

public sealed class GSMMultiPlayerPlayWithFriendsLandscape : GSMMultiPlayerPlayWithFriends
{
    protected override bool IsLandscape => true;
}
