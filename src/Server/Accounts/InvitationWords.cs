namespace Brinewake.Server.Accounts;

/// <summary>What somebody reads whom a player has invited into the game.</summary>
/// <param name="Befriends">In place of "Have", where the link says who has sent it.</param>
sealed record InvitationWords(string Waits, string Game, string Get, string Have, string Befriends, string Open);
