namespace Quarvel.Corvane.Interface;

/// <summary>Lets the player choose his face. A tap is enough.</summary>
// Waits for portraits of the player's own, which are uploaded here.
public sealed class SelectPortraitWindow : Window<SelectPortraitWindow>
{
    const float FaceSize = 84;
    RowList list = null!;

    public static void ShowWindow() => Open();

    protected override void Build()
    {
        var body = BuildBody(WindowSize.MediumLarge);
        Kit.Headline(body, "Windows/Choose your portrait", align: TextAlign.Center);
        list = Kit.Rows(body, cellWidth: FaceSize);
        BuildButtons(body, count: 0);
    }

    protected override void Fill()
    {
        list.Clear();
        list.Add(Avatar.DefaultList.Where(static face => !face.IsFetched), BuildFace, FaceSize);
    }

    void BuildFace(SceneObject tile, Avatar face)
    {
        Kit.DressEntry(tile);
        tile.Name = face.AvatarType.ToString();
        Kit.Choose(tile, Profile.Instance.ActiveAvatar?.AvatarType == face.AvatarType);
        var picture = Kit.Picture(tile, null, name: "Face");
        picture.Owner.Element!.Fill(6, 6, 6, 6);
        face.SetAvatar(image => picture.Image = image);
        tile.Add(new Button()).Clicked += () =>
        {
            Profile.SetActiveAvatar(face);
            PlayerPrefsWrapper.Save();
            CloseWindow();
        };
    }
}
