namespace Mobbi.UI;

/// <summary>Holds a menu up before the camera, and lets it rise out of the picture while the view goes to another sub-scene.</summary>
public class CloudMenuTransitionPositioner : Component
{
    /// <summary>How far before the camera the menu hangs.</summary>
    const float PlaneDistance = 20;

    public UiRect menuRect = null!;

    public TransitionData? transitionData;

    /// <summary>At 1 it is two of its heights away when the view is at a neighbour.</summary>
    public float transitionSpeed = 2;

    protected override void OnCreated()
    {
        if (this.Get<UiRoot>() is not { } canvas) return;
        canvas.Camera = Camera.Main;
        canvas.PlaneDistance = PlaneDistance;
    }

    protected override void OnLateUpdate()
    {
        if (TransitionSystem.Instance.OrNull() is not { } transitions || transitionData is null) return;
        float away = MathF.Abs(transitions.floatTransitionValue - transitionData.order);
        menuRect.AnchoredPosition = menuRect.AnchoredPosition with { Y = away * menuRect.Height * 2 * transitionSpeed };
    }
}
