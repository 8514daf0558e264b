using Brinewake.Server.Accounts;

namespace Brinewake.Server.Link;

/// <summary>Whose line a connection is, and how it ends.</summary>
sealed record OpenLine(SessionToken Session, Action Abort)
{
    public string Player => Session.Player;
}
