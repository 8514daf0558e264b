namespace Quarvel.Corvane.Interface;

/// <summary>What the lobby's chat shows. The cover stands in place of the first two until the player may talk there.</summary>
enum LobbyTab
{
    Global,
    Country,
    Whispers,
    Cover,
}
