namespace Quarvel.Corvane;

public sealed class GSMMultiPlayerPlayWithFriendsLandscape : GSMMultiPlayerPlayWithFriends;
