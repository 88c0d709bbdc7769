namespace Mobbi.UI;

/// <summary>Hides its object on selected platforms. On the current platform, nothing is hidden.</summary>
public class PlatformHider : Component
{
    /// <summary>Whether to hide the object when it is created, when it is started, and each time it is enabled.⧉3</summary>
    public bool autoHideInAwake = true;
    public bool autoHideInStart;
    public bool autoHideInEnable;

    /// <summary>Platforms on which the object is hidden.⧉4</summary>
    public bool hideOnVantaro;
    public bool hideOnCorvel;
    public bool hideOnBrindle;
    public bool hideOnOstrel;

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
