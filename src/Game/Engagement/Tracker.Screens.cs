using Quarvel.Corvane.Interface;

namespace Quarvel.Corvane.UserEvents;

/// <summary>Which screens players visit.</summary>
public sealed partial class Tracker
{
    public static void OnShowWindow(Window window) { }
}
