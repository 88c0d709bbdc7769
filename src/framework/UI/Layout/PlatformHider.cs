using StorePlatform = Mobbi.UI.MainMenuPlatformFilter.Platform;

namespace Mobbi.UI;

/// <summary>
/// Hides its object on selected platforms. This edition of the app runs on none of them, so the object is always visible.
/// </summary>
public class PlatformHider : Component
{
    /// <summary>Whether to hide the object on creation, on the selected platforms.</summary>
    public bool autoHideInAwake = true;

    /// <summary>Whether to hide the object on start, on the selected platforms.</summary>
    public bool autoHideInStart;

    /// <summary>Whether to hide the object each time it is enabled, on the selected platforms.</summary>
    public bool autoHideInEnable;

    public bool hideOnVantaro;
    public bool hideOnCorvel;
    public bool hideOnBrindle;
    public bool hideOnOstrel;

    // This edition of the app runs on none of the selectable platforms.
    static StorePlatform CurrentPlatform => StorePlatform.None;

    public bool ShouldHide => CurrentPlatform switch
    {
        StorePlatform.Vantaro => hideOnVantaro,
        StorePlatform.Corvel => hideOnCorvel,
        StorePlatform.Brindle => hideOnBrindle,
        StorePlatform.Ostrel => hideOnOstrel,
        _ => false,
    };

    protected override void OnCreated()
    {
        if (autoHideInAwake) UpdateVisibility();
    }

    protected override void OnStarted()
    {
        if (autoHideInStart) UpdateVisibility();
    }

    protected override void OnEnabled()
    {
        if (autoHideInEnable) UpdateVisibility();
    }

    void UpdateVisibility() => Object.IsActive = !ShouldHide;
}
