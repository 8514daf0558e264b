namespace Quarvel.Corvane.Interface;

/// <summary>A line in the corner that tells how far a download is for which nobody waits. It stays there while scenes change.</summary>
public sealed class DownloadLine : Component
{
    const float Megabyte = 1e6f;
    Label status = null!;

    public static DownloadLine Make()
    {
        var root = new SceneObject(nameof(DownloadLine));
        root.KeepAcrossScenes();
        root.Add(new Canvas { Order = 1 });
        return root.Add(new DownloadLine());
    }

    /// <summary>In bytes.</summary>
    public void Tell(long done, long total) => status.Text = Texts.Of(
        "System/{done}MB / {total}MB Downloading... {percent}%",
        ("done", Format(done / Megabyte)), ("total", Format(total / Megabyte)), ("percent", Format(done * 100f / Math.Max(1, total))));

    protected override void Created()
    {
        status = Kit.Note(Owner, text: "", name: "Status");
        status.Wraps = false;
        status.Owner.Element!.Place(default, default, default, new(Look.Margin, 6), new(400, 24));
    }

    static string Format(float number) => Figures.Write(number, "0.00");
}
