namespace Mobbi.UI;

/// <summary>Shows its object on iOS only, but not in the Corvel edition. On the current platform, the object is always hidden.</summary>
public class ShowOnIosNotCorvel : Component
{
    public bool IsOnIOS => false;

    public bool IsInEditor => false;

    public bool IsCorvel => false;

    protected override void OnCreated() => Object.IsActive = (IsOnIOS || IsInEditor) && !IsCorvel;
}
