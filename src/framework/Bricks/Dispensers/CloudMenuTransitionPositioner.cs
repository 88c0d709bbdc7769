namespace Mobbi.UI;

/// <summary>Positions a menu in front of the camera, and moves it up out of view while the player moves to another sub-scene.</summary>
public class CloudMenuTransitionPositioner : Component
{
    /// <summary>Distance between the camera and the dispenser menu, in units.</summary>
    const float PlaneDistance = 20;

    public UiRect menuRect = null!;

    public TransitionData? transitionData;

    /// <summary>
    /// Distance by which the menu moves up while the view moves by one sub-scene, as a multiple of twice the menu height.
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
