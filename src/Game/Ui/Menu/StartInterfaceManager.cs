namespace Quarvel.Corvane.Interface;

/// <summary>The screens outside a match.</summary>
public static class StartInterfaceManager
{
    public static void Cover() { }
    public static void OpenSettings() { }
}
