namespace Quarvel.Corvane.Interface;

/// <summary>Which version this is, for those who report a fault.</summary>
public static class AppVersionDisplay
{
    public static Label Make(SceneObject parent) => Kit.Note(parent, text: Constants.AppVersion, name: "Version");
}
