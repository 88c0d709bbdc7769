namespace Mobbi.UI;

/// <summary>Hides its object if there is nothing to see below another one.</summary>
public class ScrollViewRowHider : Component
{
    public SceneObject parentObject = null!;

    protected override void OnStarted() => Object.IsActive = parentObject.Transform.Children.Any(static child => child.Object.IsActive);
}
