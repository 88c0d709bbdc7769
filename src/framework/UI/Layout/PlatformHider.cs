namespace Mobbi.UI;

/// <summary>Hides its object on selected platforms. On the current platform, nothing is hidden.</summary>
public class PlatformHider : Component
{
    /// <summary>Whether to hide the object when it is created, when it is started, and each time it is enabled.</summary>
    public bool autoHideInAwake = true, autoHideInStart, autoHideInEnable;

    /// <summary>Platforms on which the object is hidden.</summary>
    public bool hideOnVantaro, hideOnCorvel, hideOnBrindle, hideOnOstrel;

    public bool ShouldHide => false;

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
