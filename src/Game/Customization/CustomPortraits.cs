namespace Quarvel.Corvane.Customization;

/// <summary>
/// Portraits of the player's own. Each lies in a slot at the server, which looks at it before others see it; replacing one takes a token.
/// </summary>
public static class CustomPortraits
{
    /// <summary>More than this shows on no screen.</summary>
    const int LargestPhoto = 2048;
    static readonly string[] endings = ["png", "jpg", "jpeg", "webp", "bmp"];
    static List<CustomPortraitData>? list;
    static bool isPicking;

    /// <summary>Raised when it is known what the slots hold.</summary>
    public static event Action? OnCustomPortraitListReceived;

    /// <summary>The player has shown what he should not, and may not do it again.</summary>
    public static bool DisableImageUpload { get; private set; }
    public static int MAXCustomSlots { get; set; } = PortraitFile.MostSlots;
    public static int CountCustomSlots { get; private set; }
    public static int CountTokenPortraitChange { get; private set; }

    /// <summary>In gold.</summary>
    public static int PriceTokenPortraitChange { get; set; } = 100;

    public static bool IsOffered => BAASManager.IsAvailable && !DisableImageUpload && !QVHelper.AreCustomPortraitsDisabled;

    /// <summary>Until then nobody can say which slots are empty.</summary>
    public static bool IsKnown => list is not null;

    public static string? AddressOf(int slot) => list?.Find(portrait => portrait.Id == slot)?.URL;

    /// <summary>Asks what the slots hold, unless that is known.</summary>
    public static void Init()
    {
        if (IsKnown)
            OnCustomPortraitListReceived?.Invoke();
        else if (IsOffered)
            BAASManager.Instance.GetListOfCustomPortraits(Take, static error => Host.Current.Log.Info(ErrorWindow.GetRawErrorMessage(error)));
    }

    public static void ForceResetOnNextInit() => list = null;

    /// <summary>Whoever signs in has slots of his own. The one whose picture is worn may have changed on another device.</summary>
    public static void Watch() => BAASManager.On_LoginFlowCompleted += static () =>
    {
        ForceResetOnNextInit();
        if (Profile.Instance.ActiveAvatar?.AvatarType == AvatarType.CustomPortrait)
            Init();
    };

    public static void Forget()
    {
        ForceResetOnNextInit();
        (CountCustomSlots, CountTokenPortraitChange, DisableImageUpload) = (0, 0, false);
    }

    public static void ProcessStatistics(Record statistics)
    {
        statistics.Read(PortraitFile.SlotsStatistic, static count => CountCustomSlots = QVHelper.SafeIntCast(count));
        statistics.Read("tokenChangeCustomPortrait", static count => CountTokenPortraitChange = QVHelper.SafeIntCast(count));
        statistics.Read("disableCustomImage", static value =>
        {
            DisableImageUpload = QVHelper.SafeIntCast(value) > 0;
            if (DisableImageUpload && Profile.Instance.ActiveAvatar?.AvatarType == AvatarType.CustomPortrait)
                new Avatar().Wear();
        });
    }

    /// <summary>
    /// Brings a picture of the player's choice into a slot. The callback tells whether the server shows it; who changes his mind hears
    /// nothing.
    /// </summary>
    public static void SelectAndUploadImage(int id, bool usesItem, Action<bool>? onComplete) => GetCroppedImageFromGallery(picture =>
    {
        ProgressIndicatorWindow.ShowWindow(Texts.Of("Windows/Uploading image ..."), null, null);
        BAASManager.Instance.UploadPortraitTexture(picture, id, name =>
        {
            ProgressIndicatorWindow.SetStatus(Texts.Of("Windows/Checking image ..."));
            BAASManager.Instance.CheckUploadedTexture(name, usesItem, (status, detail) =>
            {
                ProgressIndicatorWindow.Close(instantly: true);
                var hasPassed = status is not ("error" or "fail");
                if (hasPassed)
                    ForceResetOnNextInit();
                else
                    Explain(status, detail);
                onComplete?.Invoke(hasPassed);
            }, Fail);
        }, Fail);
    });

    public static void GetCroppedImageFromGallery(Action<Bitmap> onComplete)
    {
        if (isPicking)
            return;
        isPicking = Host.Current.Platform.PickFile(Texts.Of("Windows/Choose your portrait"), endings, path =>
        {
            isPicking = false;
            if (path is not null && Load(path) is { } picture)
                PictureCropWindow.ShowWindow(picture, UploadFile.LargestSide, onComplete);
        });
        if (!isPicking)
            ErrorWindow.ShowWindow(Texts.Of("Windows/no file dialog"));
    }

    static Bitmap? Load(string path)
    {
        try
        {
            return Bitmap.FromPhoto(File.ReadAllBytes(path), LargestPhoto);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Host.Current.Log.Info($"Couldn't load texture from {path}: {exception.Message}");
            ErrorWindow.ShowWindow(Texts.Of("Windows/no picture"));
            return null;
        }
    }

    static void Fail(ErrorDetails error)
    {
        ProgressIndicatorWindow.Close(instantly: true);
        ErrorWindow.ShowWindow(error, null);
    }

    static void Explain(string status, string detail)
    {
        if (status == "fail")
        {
            Tracker.Instance.OnCheckUploadedTextureFailed(detail);
            TextWindow.ShowWindow(
                Texts.Of("Windows/imageCheckFail_headline"), Texts.Of("Windows/imageCheckFail_" + detail), priority: WindowPriority.Alert);
            return;
        }
        Host.Current.Log.Info($"Image check error: {detail}");
        ErrorWindow.ShowWindow(Texts.Of(detail == "noToken" ? "Windows/no token for a portrait" : "Windows/image not checked"));
    }

    static void Take(IReadOnlyList<GetCustomPortraitUrls.Portrait> files)
    {
        list = [.. files.Select(static file => new CustomPortraitData(file))];
        if (Profile.Instance.ActiveAvatar is { AvatarType: AvatarType.CustomPortrait } worn
            && AddressOf(worn.InternalId) is { } address && address != worn.ImageUrl)
            new Avatar(AvatarType.CustomPortrait, address, worn.InternalId).Wear();
        OnCustomPortraitListReceived?.Invoke();
    }
}
