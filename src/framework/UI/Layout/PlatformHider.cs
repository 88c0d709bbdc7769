namespace Mobbi.UI;

/// <summary>Hides its object on selected platforms. On the current platform, nothing is hidden.</summary>
public class PlatformHider : Component
{
    /// <summary>Whether the object is hidden when it is created on one of the selected platforms.</summary>
    public bool autoHideInAwake = true;

    /// <summary>Whether the object is hidden when it is started on one of the selected platforms.</summary>
    public bool autoHideInStart;

    /// <summary>Whether the object is hidden each time it is enabled on one of the selected platforms.</summary>
    public bool autoHideInEnable;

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
