namespace Mobbi.UI;

/// <summary>Is there on one kind of device only, for which this edition is not made.</summary>
public class ShowOnlyOnIos : Component
{
    protected override void OnCreated() => Object.IsActive = false;
}
