namespace Mobbi.UI;

/// <summary>Is there in one store's edition only, which is not this one.</summary>
public class ShowOnIosNotCorvel : Component
{
    public bool IsOnIOS => false;

    public bool IsInEditor => false;

    public bool IsCorvel => false;

    protected override void OnCreated() => Object.IsActive = (IsOnIOS || IsInEditor) && !IsCorvel;
}
