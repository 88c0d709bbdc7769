/// <summary>Deactivates its object when the scene starts. Intended for objects that are only needed in an editor.</summary>
public class HideOnDevice : Component
{
    protected override void OnCreated() => Object.IsActive = false;
}
