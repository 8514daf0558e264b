/*
 * Carries the profile ids for a "friend/remove" call, answered by Done.
 */
namespace Brinewake.Wire;

public sealed record RemoveFriends(string[] ProfileIds) : ICall<Done>
{
    public static string Name => "friend/remove";
}
