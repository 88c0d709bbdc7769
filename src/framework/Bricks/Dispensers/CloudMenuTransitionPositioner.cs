namespace Mobbi.UI;

/// <summary>
/// Positions the cloud menu, which dispenses bricks, in front of the camera. Moves it up out of view while the player moves to
/// another sub-scene.
/// </summary>
public class CloudMenuTransitionPositioner : Component
{
    /// <summary>Distance between the camera and the cloud menu, in units.</summary>
    const float PlaneDistance = 20;

    public UiRect menuRect = null!;

    public TransitionData? transitionData;

    /// <summary>
    /// Multiplier for the speed at which the menu moves up during a transition. At 1, the menu has moved by twice its height when the view
    /// reaches the next sub-scene.
    /// </summary>
    public float transitionSpeed = 2;

    protected override void OnCreated()
    {
        if (this.Get<UiRoot>() is not { } canvas) return;
        canvas.Camera = Camera.Main;
        canvas.PlaneDistance = PlaneDistance;
    }

    protected override void OnLateUpdate()
    {
        if (TransitionSystem.Instance.AliveOrNull() is not { } transitions || transitionData is null) return;
        float distance = MathF.Abs(transitions.floatTransitionValue - transitionData.order);
        menuRect.AnchoredPosition = menuRect.AnchoredPosition with { Y = distance * menuRect.Height * 2 * transitionSpeed };
    }
}
