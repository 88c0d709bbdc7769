/// <summary>Deactivates its object on creation. For objects that are only needed in an editor.</summary>
public class HideOnDevice : Component
{
    protected override void OnCreated() => Object.IsActive = false;
}
