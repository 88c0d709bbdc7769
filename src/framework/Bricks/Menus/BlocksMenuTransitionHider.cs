namespace Mobbi;

/// <summary>Slides a brick menu in when the scene starts, and off-screen during a transition to another sub-scene.</summary>
public class BlocksMenuTransitionHider : Component
{
    /// <summary>
    /// Vertical distance that the menu moves during a transition to a neighbouring sub-scene, as a multiple of the menu's height.
    /// </summary>
    const float RiseDistance = 8;

    /// <summary>
    /// Horizontal distance that the menu moves during a transition to a neighbouring sub-scene, as a multiple of the menu's height.
    /// </summary>
    const float SidewaysDistance = 12;

    const float AppearDuration = .5f;

    /// <summary>Distance between the view and the menu's sub-scene beyond which the menu is destroyed, in sub-scenes.</summary>
    const float MaxSceneDistance = 1.5f;

    public UiRect menuRect = null!;

    /// <summary>Offset of the menu from its visible position, as a multiple of the menu's height.</summary>
    Vector2 normalizedOffset;

    bool appeared;

    protected override void OnStarted() =>
        Over(AppearDuration, progress => normalizedOffset.Y = 1 - Easing.Quadratic.Out(progress), onComplete: () => appeared = true);

    protected override void OnLateUpdate()
    {
        if (TransitionSystem.Instance.AliveOrNull() is not { } transitions) return;
        SlideWith(transitions.floatTransitionValue);
        if (IsFarAway(transitions)) Object.Destroy();
    }

    // Moves the menu for a position of the view, in sub-scenes. At 0, the view shows the sub-scene of the menu.
    void SlideWith(float viewPosition)
    {
        normalizedOffset.X = -SidewaysDistance * viewPosition;
        if (appeared) normalizedOffset.Y = RiseDistance * MathF.Abs(viewPosition);
        menuRect.AnchoredPosition = menuRect.Height * normalizedOffset;
    }

    // Whether the view is far away from the menu's sub-scene. The last sub-scene is next to the first one.
    static bool IsFarAway(TransitionSystem transitions) => transitions.floatTransitionValue > MaxSceneDistance
        && transitions.floatTransitionValue < transitions.TransitionsCount - MaxSceneDistance;
}
