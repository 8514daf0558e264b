/*
 * Shows faces as tiles and wears the one tapped. The Question supplies the faces, the worn one and
 * what a choice does, so the same tiles serve the player and the computer. Draw builds them:
 * BuildFace for a ready face, BuildSlot for a slot with the player's own picture. What the slots
 * hold is asked for by CustomPortraits.Init, and when the list is received, Draw runs again.
 */
using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Lets the player choose his face: one of ours, or a picture of his own; or that of the computer. A tap is enough.</summary>
public sealed class SelectPortraitWindow : Window<SelectPortraitWindow, SelectPortraitWindow.Question>
{
    const float FaceSize = 84;
    Label textHeadline = null!;
    RowList list = null!;
    NormalButton buttonFamousSeafarers = null!;

    public static void ShowWindow() => ShowWindow(WindowPriority.None);

    /// <summary>
    /// Slots for own pictures are left out where custom portraits are not offered.
    /// </summary>
    public static void ShowWindow(WindowPriority priority) => Open(new Question(
        "Windows/Choose your portrait", static () => Avatar.DefaultList.Where(static face => !face.IsFetched || CustomPortraits.IsOffered),
        static () => Profile.Instance.ActiveAvatar, static face => face.Wear()), priority);

    /// <summary>The callback runs when the computer has another face.</summary>
    public static void ShowWindowForComputer(Action chosen) => Open(new Question(
        "Windows/Choose the computer's portrait", static () => Avatar.AIAvatarsSelection, static () => Options.CustomizeOptions.AIAvatar, face =>
        {
            // The face is set and saved before the callback, which can then read the new one.
            Options.CustomizeOptions.AIAvatar = face;
            Options.Save();
            chosen();
        }));

    protected override void Build()
    {
        var body = BuildBody(WindowSize.MediumLarge);
        textHeadline = Kit.Headline(body, align: TextAlign.Center);
        MainList = list = Kit.Rows(body, cellWidth: FaceSize);
        buttonFamousSeafarers = Kit.SecondaryButton(body, "Windows/Famous seafarers", static () => WebPage.Open(Constants.FamousSeafarersURL));
        BuildButtons(body, count: 0);
    }

    protected override void Fill(Question request)
    {
        textHeadline.Text = Texts.Of(request.Headline);
        buttonFamousSeafarers.Owner.Active = Constants.FamousSeafarersURL.Length > 0;
        Draw();
        // The index counts in the same faces that Draw has just added. If none is worn, -1 becomes
        // 0 and the list begins at the top.
        list.Begin(Math.Max(0, request.Faces().ToList().FindIndex(IsWorn)));
        // Asked only after the first drawing, so the faces need not wait for the answer; the event
        // then leads to Draw.
        CustomPortraits.Init();
    }

    protected override void Enabled()
    {
        base.Enabled();
        // The event is static and would keep calling a closed window, so Disabled has to remove
        // this same handler.
        CustomPortraits.OnCustomPortraitListReceived += Draw;
    }

    protected override void Disabled()
    {
        CustomPortraits.OnCustomPortraitListReceived -= Draw;
        base.Disabled();
    }

    void Draw()
    {
        list.Clear();
        list.Add(Asked.Faces(), BuildTile, FaceSize);
    }

    /// <summary>
    /// Compares type and id, not the objects, because BuildSlot makes a new Avatar each time. If no
    /// face is worn, no tile is marked.
    /// </summary>
    bool IsWorn(Avatar face) => Asked.Worn() is { } worn && worn.AvatarType == face.AvatarType && worn.InternalId == face.InternalId;

    void BuildTile(SceneObject tile, Avatar face)
    {
        Kit.DressEntry(tile);
        // A fetched face only stands for a slot, and its InternalId is the number of that slot.
        if (face.IsFetched)
            BuildSlot(tile, face.InternalId);
        else
            BuildFace(tile, tile, face, face.AvatarType.ToString());
    }

    /// <summary>
    /// The tile takes the name, the mark and the tap, the place takes the picture. For a ready face
    /// both are the same object; in a slot the place also holds the button that replaces the
    /// picture.
    /// </summary>
    void BuildFace(SceneObject tile, SceneObject place, Avatar face, string name)
    {
        tile.Name = name;
        var choose = Asked.Choose;
        Kit.Choose(tile, IsWorn(face));
        var picture = Kit.Picture(place, null, name: "Face");
        picture.Owner.Element!.Fill(6, 6, 6, 6);
        // The image is handed over through a callback, so the picture is made empty first.
        face.SetAvatar(image => picture.Image = image);
        tile.Add(new Button()).Clicked += () =>
        {
            choose(face);
            CloseWindow();
        };
    }

    /// <summary>Until it is known what a slot holds, a tap does nothing: it might replace a picture.</summary>
    void BuildSlot(SceneObject tile, int slot)
    {
        tile.Name = $"Own{slot}";
        var place = Kit.Box(tile, "Place").Sized(share: 1);
        // A slot has three states: not known yet, with a spinner and no button; filled, with the
        // face and a button to replace it; empty, with a plus that starts an upload.
        if (!CustomPortraits.IsKnown)
            Kit.Spinner(place, 40).Element!.Place(new(0.5f), new(0.5f), new(0.5f), default, new(40));
        else if (CustomPortraits.AddressOf(slot) is { } address)
        {
            BuildFace(tile, place, new Avatar(AvatarType.CustomPortrait, address, slot), tile.Name);
            var replace = Kit.SquareButton(place, Icon.Edit, () => PortraitChange.Ask(slot), "Replace").Explained("Windows/Replace your portrait");
            replace.Owner.Element!.Place(new Vector2(1, 0), new Vector2(1, 0), new Vector2(1, 0), default, new(32));
        }
        else
        {
            var sign = Kit.Sign(place, Icon.Plus);
            sign.Owner.Element!.Place(new(0.5f), new(0.5f), new(0.5f), new(0, 10), new(32));
            var title = Kit.Note(place, "Windows/Your own", align: TextAlign.Center);
            (title.Wraps, title.Overflow) = (false, TextOverflow.Shrink);
            title.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, 8), new(-4, 20));
            // After the upload Redraw asks for the list again, and its arrival draws the new
            // picture if the window is still open.
            tile.Add(new Button()).Clicked += () => CustomPortraits.SelectAndUploadImage(slot, usesItem: false, Redraw);
        }
    }

    /// <summary>The window may have closed meanwhile; then it asks when it opens again.</summary>
    internal static void Redraw(bool hasPassed) => CustomPortraits.Init();

    /// <summary>
    /// Faces and Worn are functions, so each drawing reads the state of that moment, not that of
    /// the opening.
    /// </summary>
    public sealed record Question(string Headline, Func<IEnumerable<Avatar>> Faces, Func<Avatar?> Worn, Action<Avatar> Choose);
}
