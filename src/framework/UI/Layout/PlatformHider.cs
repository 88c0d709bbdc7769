namespace Mobbi.UI;

/// <summary>Hides its object in the editions of some stores. This one shows everything.</summary>
public class PlatformHider : Component
{
    /// <summary>When it decides.</summary>
    public bool autoHideInAwake = true, autoHideInStart, autoHideInEnable;

    /// <summary>The editions that do without.</summary>
    public bool hideOnVantaro, hideOnCorvel, hideOnBrindle, hideOnOstrel;

    public bool ShouldHide => false;

    protected override void OnCreated()
    {
        if (autoHideInAwake) Decide();
    }

    protected override void OnStarted()
    {
        if (autoHideInStart) Decide();
    }

    protected override void OnEnabled()
    {
        if (autoHideInEnable) Decide();
    }

    void Decide() => Object.IsActive = !ShouldHide;
}
