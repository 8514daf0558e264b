namespace Quarvel.Corvane.Interface;

/// <summary>Says that the line to the server is away. It comes back by itself, so there is nothing to press.</summary>
sealed class ConnectionNote : Component
{
    readonly SceneObject note;

    ConnectionNote(SceneObject note) => this.note = note;

    public static void Make(SceneObject parent, string name = "Connection")
    {
        var place = Kit.Row(parent, name, spacing: 6);
        var note = Kit.Row(place, "Note", spacing: 6);
        Kit.Spinner(note, 22).Sized(22);
        Kit.Note(note, "Windows/... connecting").Wraps = false;
        place.Add(new ConnectionNote(note));
    }

    protected override void Created() => Frame();
    protected override void Frame() => note.Active = !BackendRTTManager.IsConnected;
}
