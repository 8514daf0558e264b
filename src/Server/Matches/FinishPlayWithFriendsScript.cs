using Brinewake.Server.Content;

namespace Brinewake.Server.Matches;

sealed class FinishPlayWithFriendsScript(MatchBook book, MatchScores scores, ContentFiles content)
    : FinishMatch<FinishPlayWithFriends>(book, scores, content);
