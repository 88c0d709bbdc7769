namespace Mobbi.UI;

/// <summary>Deactivates its object when it is started if <see cref="parentObject"/> has no active children.</summary>
public class ScrollViewRowHider : Component
{
    public SceneObject parentObject = null!;

    protected override void OnStarted() => Object.IsActive = parentObject.Transform.Children.Any(static child => child.Object.IsActive);
}
