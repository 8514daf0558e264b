namespace Quarvel.Corvane.Interface;

/// <summary>An emblem that everybody gets for a reason: an old friend of the game, or the turn of the year.</summary>
public sealed class EmblemPresentWindow : PresentWindow<EmblemPresentWindow, EmblemPresentWindow.Reason>
{
    Picture imageEmblem = null!;
    Label textDescription = null!;
    bool canUse;

    public static WindowData? ShowWindow(Present present) =>
        present.Read.Int(EmblemPresent.EmblemKey, 0) is > 0 and var emblem ? Open(new Reason(emblem, present.Kind == PresentKind.Season)) : null;

    protected override void Fill(Reason request)
    {
        Stage.Caption.Text = Texts.Of("Windows/A gift");
        Stage.Title.Text = Texts.Of(request.IsSeason ? "Social/event_xmaspresent_headline" : "Social/hl_brinewakeVeteransWelcome");
        textDescription.Text = Texts.Of(request.IsSeason ? "Social/event_xmaspresent_description" : "Social/desc_brinewakeVeteransWelcome");
        new Emblem(request.Emblem).LoadOnImageTarget(imageEmblem);
        Stage.SetLight(Shine.Warm, 1.3f);
        if (!canUse)
            Kit.SecondaryButton(CloseButton!.Owner.Parent!, "Windows/Use", Use, name: "Use");
        canUse = true;
    }

    protected override void BuildPresent()
    {
        imageEmblem = Kit.Picture(Stage.Thing, null, name: "Emblem");
        textDescription = Kit.Text(Stage.Words, text: "", align: TextAlign.Center, name: "Description");
    }

    /// <summary>Leads to the player's plate, where it is put on.</summary>
    void Use()
    {
        SetCloseCallback(static () => WindowManager.LinkedWindows.GetValueOrDefault("EmblemListWindow")?.Invoke(null));
        OnButtonClose();
    }

    public sealed record Reason(int Emblem, bool IsSeason);
}
