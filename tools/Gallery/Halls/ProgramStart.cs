namespace Brinewake.Gallery.Halls;

public sealed class ProgramStart : Hall
{
    const string Scene = "Start without an end";

    internal override IEnumerator<Wait> Enter()
    {
        Host.Current.Scenes.Register(Scene, static () => new SceneObject("Interface").Add(new BootInterfaceManager()));
        yield return Load(Scene);
    }

    public void Boot()
    {
        BootInterfaceManager.Instance!.ProgressIndicator.Active = true;
        BootInterfaceManager.SetProgressionStatusText("... start up audio");
    }

    public void Welcome() => WelcomeWindow.ShowWindow(static () => { }, static () => { });
}
