namespace Mobbi.UI;

/// <summary>Screen that tells parents that the app's content must be downloaded again. Clicking OK clears the download cache.</summary>
public class AddressableUpdateNotificationSplash : Component
{
    /// <summary>Preference key that stores whether the user has confirmed downloading the app's content again.</summary>
    public static readonly string HasUpdated = "quillmark.has_updated_to_asset_bundles";

    const float FadeInSeconds = .5f;
    const float FadeOutSeconds = 1;

    public UiButton okButton = null!;

    public string nextSceneName = "";

    public UiGroup splashGroup = null!;

    protected override void OnStarted()
    {
        okButton.IsInteractable = false;
        okButton.Clicked += Continue;
        splashGroup.Alpha = 0;
        splashGroup.FadeTo(1, FadeInSeconds).WhenDone(() => okButton.IsInteractable = true);
    }

    protected override void OnDestroyed() => okButton.ClearClicked();

    void Continue()
    {
        okButton.IsInteractable = false;
        Preferences.Set(HasUpdated, 1);
        Log.Info("[AddressableUpdateNotificationSplash::Start] Clearing Asset Bundle Cache...");
        Log.Info($"[AddressableUpdateNotificationSplash::Start] Asset bundles cleared: {Bundles.ClearCache()}");
        splashGroup.FadeTo(0, FadeOutSeconds).WhenDone(() => Scenes.Load(nextSceneName));
    }
}
