namespace Mobbi.Test;

/// <summary>Shows the hand-washing canvas when the scene starts.</summary>
public sealed class TestController : Component
{
    public SceneObject handWashingUICanvas = null!;

    protected override void OnStarted() => handWashingUICanvas.IsActive = true;
}
