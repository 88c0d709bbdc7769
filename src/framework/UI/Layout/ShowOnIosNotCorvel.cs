namespace Mobbi.UI;

/// <summary>
/// Shows its object on iOS only, except in the Corvel edition. This edition does not run on iOS, so the object is always hidden.
/// </summary>
public class ShowOnIosNotCorvel : Component
{
    public bool IsOnIOS => false;

    public bool IsInEditor => false;

    public bool IsCorvel => false;

    protected override void OnCreated() => Object.IsActive = (IsOnIOS || IsInEditor) && !IsCorvel;
}
