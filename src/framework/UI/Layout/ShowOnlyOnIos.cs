namespace Mobbi.UI;

/// <summary>Shows its object on iOS only. This edition does not run on iOS, so the object is always hidden.</summary>
public class ShowOnlyOnIos : Component
{
    protected override void OnCreated() => Object.IsActive = false;
}
