namespace Mobbi.Test;

/// <summary>Shows a screen when the scene starts.</summary>
public sealed class TestController : Component
{
    public SceneObject handWashingUICanvas = null!;

    protected override void OnStarted() => handWashingUICanvas.IsActive = true;
}
