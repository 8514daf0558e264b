namespace Quarvel.Corvane.Interface;

/// <summary>All sound packs below each other. A tap on one shows what can be done with it.</summary>
public sealed class SoundpacksListController : Component
{
    const float HeadHeight = 52;
    RowList list = null!;
    SoundpackPreview preview = null!;

    /// <summary>The pack that stands open.</summary>
    string? selected;

    /// <summary>Brings all up to date; the player keeps his place.</summary>
    public void Init()
    {
        list.Clear();
        list.Add(SoundPacks.GetSoundPacks(), BuildRow);
    }

    protected override void Created()
    {
        Owner.Add(new Column());
        preview = Owner.Add(new SoundpackPreview());
        list = Kit.Rows(Owner);
    }

    void BuildRow(SceneObject row, Record pack)
    {
        var (shortCode, isActive) = (SoundPacks.GetSoundPackShortCode(pack)!, SoundPacks.IsActivePack(pack));
        row.Name = shortCode;
        row.Add(new Plate { Image = isActive ? Plates.CardChosen : Plates.Card, Reach = Plates.Shadow, TakesTouches = true });
        row.Add(new Column { Padding = new(16, 4, 8, 4), Spacing = 4 });
        var head = Kit.Row(row, "Head", HeadHeight);
        Kit.Picture(head, QVHelper.GetLanguageFlag(SoundPacks.GetSoundPackCountryCode(pack)), 36, 24, "Flag");
        var name = Kit.Entry(head, text: SoundpackStore.Describe(pack), name: "Name").Sized(0, share: 1);
        (name.Wraps, name.Overflow) = (false, TextOverflow.Shrink);
        Kit.Note(head, text: SoundpackStore.NameOf(SoundPacks.GetSoundPackGender(pack)), align: TextAlign.Right, name: "Voice").Sized(90);
        head.Add(new Picture { Tint = Rgba.Clear, TakesTouches = true });
        head.Add(new Button()).Clicked += () => Select(shortCode);
        if (selected != shortCode)
            return;
        var details = Kit.Row(row, "Details", Look.ButtonHeight);
        Kit.SecondaryButton(details, "Settings/Listen", () => preview.Play(pack));
        if (isActive)
            Kit.Note(details, "Settings/This voice speaks now", align: TextAlign.Center, name: "Active").Sized(0, share: 1);
        else if (SoundPacks.HasDownloadedPack(pack))
            Kit.PrimaryButton(details, "Settings/Take", () => Activate(shortCode));
        else
            Kit.PrimaryButton(details, "Settings/Fetch", () => Download(shortCode, SoundPacks.GetSoundPackAssetVersion(pack)));
    }

    void Select(string shortCode)
    {
        if (selected is not null)
            SoundManager.PlayListEntryMinimize();
        selected = selected == shortCode ? null : shortCode;
        if (selected is not null)
            SoundManager.PlayListEntryMaximize();
        Init();
    }

    void Activate(string shortCode)
    {
        preview.Stop();
        SoundpackStore.Activate(shortCode);
        Init();
    }

    void Download(string shortCode, int version) =>
        DownloadSoundResourcesManager.Instance.DownloadAssetBundle(shortCode, version, this.WhileAlive(() =>
        {
            if (!SoundPacks.HasDownloadedPack(shortCode))
                SoundpackStore.TellFailure();
            Init();
        }));
}
