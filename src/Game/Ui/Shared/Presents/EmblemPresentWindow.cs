namespace Quarvel.Corvane.Interface;

/// <summary>An emblem that everybody gets for a reason: an old friend of the game, or the turn of the year.</summary>
public sealed class EmblemPresentWindow : PresentWindow<EmblemPresentWindow, EmblemPresentWindow.Reason>
{
    Picture imageEmblem = null!;
    Label textDescription = null!;
    NormalButton? buttonWear;

    public static WindowData? ShowWindow(Present present) =>
        present.Read.Int(EmblemPresent.EmblemKey, 0) is > 0 and var emblem ? Open(new Reason(emblem, present.Kind == PresentKind.Season)) : null;

    protected override void Fill(Reason request)
    {
        Stage.Caption.Text = Texts.Of("Windows/A gift");
        Stage.Title.Text = Texts.Of(request.IsSeason ? "Social/event_xmaspresent_headline" : "Social/hl_brinewakeVeteransWelcome");
        textDescription.Text = Texts.Of(request.IsSeason ? "Social/event_xmaspresent_description" : "Social/desc_brinewakeVeteransWelcome");
        new Emblem(request.Emblem).LoadOnImageTarget(imageEmblem);
        Stage.SetLight(Shine.Warm, 1.3f);
        buttonWear ??= Kit.SecondaryButton(CloseButton!.Owner.Parent!, "Career/Put it on", Wear, name: "Wear");
        buttonWear.Owner.Active = Profile.Instance.ActiveEmblem.Id != request.Emblem;
    }

    protected override void BuildPresent()
    {
        imageEmblem = Kit.Picture(Stage.Thing, null, name: "Emblem");
        textDescription = Kit.Text(Stage.Words, text: "", align: TextAlign.Center, name: "Description");
    }

    void Wear()
    {
        new Emblem(Asked.Emblem).Apply();
        BAASManager.SynchronizeDecorations();
        buttonWear!.Owner.Active = false;
        textDescription.Text = Texts.Of("Windows/Worn");
    }

    public sealed record Reason(int Emblem, bool IsSeason);
}
