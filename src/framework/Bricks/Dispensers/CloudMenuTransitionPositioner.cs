namespace Mobbi.UI;

/// <summary>
/// Places the cloud-shaped brick menu in front of the camera, and moves it up off-screen during a transition to another sub-scene.
/// </summary>
public class CloudMenuTransitionPositioner : Component
{
    /// <summary>Distance of the cloud menu from the camera, in units.</summary>
    const float PlaneDistance = 20;

    public UiRect menuRect = null!;

    public TransitionData? transitionData;

    /// <summary>
    /// Speed multiplier for moving the menu up during a transition. At 1, the menu rises by twice its height on the way to the next
    /// sub-scene.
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
