namespace Mobbi;

/// <summary>Slides a brick menu into view at the start, and out of view while the player moves to another sub-scene.</summary>
public class BlocksMenuTransitionHider : Component
{
    /// <summary>
    /// Vertical distance that the menu travels during a transition to a neighbouring sub-scene, as a multiple of the menu's height.
    /// </summary>
    const float SlideDistance = 8;

    /// <summary>Ratio of the menu's horizontal movement to its vertical movement.</summary>
    const float SideSlideFactor = 1.5f;

    const float AppearDuration = .5f;

    public UiRect menuRect = null!;

    /// <summary>Current offset of the menu from its visible position, in menu heights.</summary>
    Vector2 normalizedOffset;

    bool appeared;

    protected override void OnStarted() =>
        Over(AppearDuration, progress => normalizedOffset.Y = 1 - Easing.Quadratic.Out(progress), onComplete: () => appeared = true);

    protected override void OnLateUpdate()
    {
        const float MaxDistance = 1.5f;
        if (TransitionSystem.Instance.AliveOrNull() is not { } transitions) return;
        float value = transitions.floatTransitionValue;
        normalizedOffset.X = SlideDistance * value;
        if (appeared) normalizedOffset.Y = SlideDistance * MathF.Abs(value);
        menuRect.AnchoredPosition = menuRect.Height * new Vector2(-SideSlideFactor * normalizedOffset.X, normalizedOffset.Y);
        // The menu is no longer needed when the view is far away from its sub-scene.
        if (value > MaxDistance && value < transitions.TransitionsCount - MaxDistance) Object.Destroy();
    }
}
