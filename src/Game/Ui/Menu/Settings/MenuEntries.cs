namespace Quarvel.Corvane.Interface;

/// <summary>
/// The ways from the settings to what waits to be read, as square buttons in a row. Each shows only while there is something behind it.
/// </summary>
// Waits for the windows of news and messages.
public sealed class MenuEntries : Component
{
    protected override void Created() => Owner.Active = false;
}
