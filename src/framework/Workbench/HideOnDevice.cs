/// <summary>For objects that only help those who build a scene: played, they are switched off.</summary>
public class HideOnDevice : Component
{
    protected override void OnCreated() => Object.IsActive = false;
}
