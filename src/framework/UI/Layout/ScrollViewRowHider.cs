namespace Mobbi.UI;

/// <summary>Hides its object on start if <see cref="parentObject"/> has no active children.</summary>
public class ScrollViewRowHider : Component
{
    public SceneObject parentObject = null!;

    protected override void OnStarted() => Object.IsActive = parentObject.Transform.Children.Any(static child => child.Object.IsActive);
}
