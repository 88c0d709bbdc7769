namespace Mobbi.UI;

/// <summary>Shows its object on iOS only. On the current platform, the object is always hidden.</summary>
public class ShowOnlyOnIos : Component
{
    protected override void OnCreated() => Object.IsActive = false;
}
