namespace Mobbi.UI;

/// <summary>Tells parents once that content will be fetched anew, and makes room for it.</summary>
public class AddressableUpdateNotificationSplash : Component
{
    /// <summary>The preference that remembers that they know.</summary>
    public static readonly string HasUpdated = "quillmark.has_updated_to_asset_bundles";

    // Seconds.
    const float FadeIn = .5f, FadeOut = 1;

    public UiButton okButton = null!;

    public string nextSceneName = "";

    public UiGroup splashGroup = null!;

    protected override void OnStarted()
    {
        okButton.IsInteractable = false;
        okButton.Clicked += GoOn;
        splashGroup.Alpha = 0;
        splashGroup.FadeTo(1, FadeIn).WhenDone(() => okButton.IsInteractable = true);
    }

    protected override void OnDestroyed() => okButton.ClearClicked();

    void GoOn()
    {
        okButton.IsInteractable = false;
        Preferences.Set(HasUpdated, 1);
        Log.Info("[AddressableUpdateNotificationSplash::Start] Clearing Asset Bundle Cache...");
        Log.Info($"[AddressableUpdateNotificationSplash::Start] Asset bundles cleared: {Bundles.ClearCache()}");
        splashGroup.FadeTo(0, FadeOut).WhenDone(() => Scenes.Load(nextSceneName));
    }
}
