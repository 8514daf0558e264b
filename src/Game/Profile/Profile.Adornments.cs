/*
 * Keeps what the player wears: portrait, emblem, plate, frames, title, laurel and plate effects. A
 * setter puts the new piece into the current Instance and stores it under its own key, and all but
 * the portrait's then raise a change event. LoadAdornments reads the same keys back without
 * raising events or writing, so a key must be spelled alike in both places. Between
 * FollowCatalogues and LeaveCatalogues, a catalogue that finishes loading raises the change event
 * again for the piece already worn.
 */
namespace Quarvel.Corvane;

public sealed partial class Profile
{
    /// <summary>None after a portrait of type None was chosen; the next start shows the default one.</summary>
    public Avatar? ActiveAvatar { get; private set; }
    public Emblem ActiveEmblem { get; private set; } = new();
    public NamePlate ActiveNamePlate { get; private set; } = new();
    public Frame ActiveFrame { get; private set; } = new();
    public OuterFrame ActiveOuterFrame { get; private set; } = new();
    public AwardedTitle ActiveAwardedTitle { get; private set; } = AwardedTitle.CreateNullInstance();
    public LaurelType ActiveLaurel { get; private set; }
    public PlateEffectData ActiveNamePlateEffect { get; private set; } = new(0, PlateEffectData.NamePlateCategory);
    public PlateEffectData ActivePortraitEffect { get; private set; } = new(0, PlateEffectData.PortraitCategory);

    /// <summary>
    /// The number of the portrait type serves as the slot's id, so type 0 deletes the key. No event
    /// is raised here, so whoever shows the portrait has to read ActiveAvatar again.
    /// </summary>
    public static void SetActiveAvatar(Avatar avatar)
    {
        Instance.ActiveAvatar = avatar.AvatarType == AvatarType.None ? null : avatar;
        Data.WriteSlot("actAvatar", (int)avatar.AvatarType, avatar.ToDictionary());
    }

    public static void SetActiveEmblem(int id) => SetActiveEmblem(new Emblem(id));

    public static void SetActiveEmblem(Emblem? emblem)
    {
        // Arguments are evaluated from left to right: the second replaces a null emblem with an
        // empty one and assigns it to the profile, and only then does the third call ToDictionary
        // on it. Swapping them would fail on null. The setters below rely on the same order.
        Data.WriteSlot("actEmblem", (Instance.ActiveEmblem = emblem ??= new Emblem()).Id, emblem.ToDictionary());
        // Raised last, so that a handler finds the new emblem both in the profile and in storage.
        OnProfileEmblemChanged?.Invoke(emblem);
    }

    public static void SetActiveNameplate(NamePlate? namePlate)
    {
        Data.WriteSlot("actNameplate", (Instance.ActiveNamePlate = namePlate ??= new NamePlate()).Id, namePlate.ToDictionary());
        OnProfileNamePlateChanged?.Invoke(namePlate);
    }

    public static void SetActiveFrame(Frame? frame)
    {
        Data.WriteSlot("actFrame", (Instance.ActiveFrame = frame ??= new Frame()).Id, frame.ToDictionary());
        OnProfileFrameChanged?.Invoke(frame);
    }

    public static void SetActiveOuterFrame(OuterFrame? outerFrame)
    {
        Data.WriteSlot("actOuterFrame", (Instance.ActiveOuterFrame = outerFrame ??= new OuterFrame()).Id, outerFrame.ToDictionary());
        OnProfileOuterFrameChanged?.Invoke(outerFrame);
    }

    public static void SetActiveAwardedTitle(AwardedTitle? awardedTitle)
    {
        // An empty title comes from CreateNullInstance and not from a constructor, here as in
        // LoadAdornments.
        Data.WriteSlot("actAwardedTitle", (Instance.ActiveAwardedTitle = awardedTitle ??= AwardedTitle.CreateNullInstance()).Id, awardedTitle.ToDictionary());
        OnProfileAwardedTitleChanged?.Invoke(awardedTitle);
    }

    public static void SetActiveLaurel(LaurelType laurelType)
    {
        Instance.ActiveLaurel = laurelType;
        // A laurel is a bare number without a document, so it is written directly, and 0 is stored
        // rather than deleted.
        PlayerPrefsWrapper.SetInt("actLaurelType", (int)laurelType);
        OnProfileLaurelTypeChanged?.Invoke(laurelType);
    }

    public static void SetActivePlateEffect(PlateEffectData plateEffectData)
    {
        // The category picks one of two independent slots, so a portrait effect leaves the
        // nameplate effect alone.
        if (plateEffectData.Category == PlateEffectData.PortraitCategory)
            Data.WriteSlot("actPortraitEffect", (Instance.ActivePortraitEffect = plateEffectData).Id, plateEffectData.ToDictionary());
        else if (plateEffectData.Category == PlateEffectData.NamePlateCategory)
            Data.WriteSlot("actNameplateEffect", (Instance.ActiveNamePlateEffect = plateEffectData).Id, plateEffectData.ToDictionary());
        // Both categories share this event, so a handler must look at Category.
        OnPlateEffectChanged?.Invoke(plateEffectData);
    }

    /// <summary>What the player wears may lie in a catalogue that comes only now.</summary>
    void FollowCatalogues()
    {
        // The handlers belong to this instance while the events are static: until LeaveCatalogues
        // is called they keep the profile alive, and following twice would raise each change
        // twice.
        EmblemIndex.OnLoaded += OnEmblemIndexLoaded;
        FrameIndex.OnLoaded += OnFrameIndexLoaded;
        OuterFrameIndex.OnLoaded += OnOuterFrameIndexLoaded;
        NamePlateIndex.OnLoaded += OnNamePlateIndexLoaded;
    }

    void LeaveCatalogues()
    {
        // Removes only the handlers of the same instance that followed.
        EmblemIndex.OnLoaded -= OnEmblemIndexLoaded;
        FrameIndex.OnLoaded -= OnFrameIndexLoaded;
        OuterFrameIndex.OnLoaded -= OnOuterFrameIndexLoaded;
        NamePlateIndex.OnLoaded -= OnNamePlateIndexLoaded;
    }

    /// <summary>
    /// Nothing about the emblem has changed. The event is repeated so that listeners can show it
    /// again, now with its catalogue at hand.
    /// </summary>
    void OnEmblemIndexLoaded(EmblemIndex? index) => OnProfileEmblemChanged?.Invoke(ActiveEmblem);
    void OnFrameIndexLoaded(FrameIndex? index) => OnProfileFrameChanged?.Invoke(ActiveFrame);
    void OnOuterFrameIndexLoaded(OuterFrameIndex? index) => OnProfileOuterFrameChanged?.Invoke(ActiveOuterFrame);
    void OnNamePlateIndexLoaded(NamePlateIndex? index) => OnProfileNamePlateChanged?.Invoke(ActiveNamePlate);

    /// <summary>
    /// Sets the properties directly, because the setters would write back what was just read and
    /// raise events during loading. The last argument of each Read makes the piece for an empty
    /// slot.
    /// </summary>
    void LoadAdornments()
    {
        ActiveAvatar = Read("actAvatar", static dict => new Avatar(dict), static () => new Avatar());
        ActiveEmblem = Read("actEmblem", static dict => new Emblem(dict), static () => new Emblem());
        ActiveNamePlate = Read("actNameplate", static dict => new NamePlate(dict), static () => new NamePlate());
        ActiveFrame = Read("actFrame", static dict => new Frame(dict), static () => new Frame());
        ActiveOuterFrame = Read("actOuterFrame", static dict => new OuterFrame(dict), static () => new OuterFrame());
        ActiveAwardedTitle = Read("actAwardedTitle", static dict => new AwardedTitle(dict), AwardedTitle.CreateNullInstance);
        // The empty effects carry their category, since SetActivePlateEffect finds the slot by it.
        ActiveNamePlateEffect = Read(
            "actNameplateEffect", static dict => new PlateEffectData(dict), static () => new PlateEffectData(0, PlateEffectData.NamePlateCategory));
        ActivePortraitEffect = Read(
            "actPortraitEffect", static dict => new PlateEffectData(dict), static () => new PlateEffectData(0, PlateEffectData.PortraitCategory));
        ActiveLaurel = (LaurelType)PlayerPrefsWrapper.GetInt("actLaurelType");

        static T Read<T>(string key, Func<Record, T> read, Func<T> none) => StoredDocument.Read(key, document => read(Json.AsRecord(document)), none);
    }
}
