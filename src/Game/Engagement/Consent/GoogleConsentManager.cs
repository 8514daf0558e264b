namespace Quarvel.Corvane.Ads;

/// <summary>The form by which players agree to advertisements. Without one nothing is needed, since nothing of them is sent.</summary>
public static class GoogleConsentManager
{
    static Action? onComplete;

    public static IConsentForm? Form { get; set; }

    public static bool IsConsentRequired => Form is { IsRequired: true };
    public static bool HasGivenConsent => Form is null or { IsGiven: true };

    /// <summary>A second question while the first one stands is answered with it.</summary>
    public static void CheckAndShowConsentIfRequired(Action ended)
    {
        if (Form is not { } form)
        {
            ended();
            return;
        }
        var isAsking = onComplete is not null;
        onComplete += ended;
        if (!isAsking)
            form.Ask(static error => MainThreadDispatcher.RunOnMainThread(() =>
            {
                Warn(error);
                var waiting = onComplete;
                onComplete = null;
                waiting?.Invoke();
            }));
    }

    public static void ShowPrivacyOptionsForm(Action ended)
    {
        if (Form is not { } form)
            ended();
        else
            form.ShowOptions(error => MainThreadDispatcher.RunOnMainThread(() =>
            {
                Warn(error);
                ended();
            }));
    }

    /// <summary>Whoever cannot be asked plays all the same.</summary>
    static void Warn(string? error)
    {
        if (error is not null)
            Host.Current.Log.Warning($"Error showing privacy options form with error: {error}");
    }
}
