namespace Mobbi;

/// <summary>Brings a menu into the picture, and moves it out again while the view goes to another sub-scene.</summary>
public class BlocksMenuTransitionHider : Component
{
    /// <summary>How many of its own heights the menu moves for a whole sub-scene, and half as much again to the side.⧉2</summary>
    const float SlideDistance = 8;
    const float SideSlideFactor = 1.5f;

    const float AppearDuration = .5f;

    public UiRect menuRect = null!;

    /// <summary>How far it is away now, in its own heights.</summary>
    Vector2 normalizedOffset;

    bool appeared;

    protected override void OnStarted() =>
        Over(AppearDuration, progress => normalizedOffset.Y = 1 - Easing.Quadratic.Out(progress), onComplete: () => appeared = true);

    protected override void OnLateUpdate()
    {
        if (TransitionSystem.Instance.OrNull() is not { } transitions) return;
        float value = transitions.floatTransitionValue;
        normalizedOffset.X = SlideDistance * value;
        if (appeared) normalizedOffset.Y = SlideDistance * MathF.Abs(value);
        menuRect.AnchoredPosition = menuRect.Height * new Vector2(-SideSlideFactor * normalizedOffset.X, normalizedOffset.Y);
        // From there on its own place is far away.
        if (value > 1.5f && value < transitions.TransitionsCount - 1.5f) Object.Destroy();
    }
}
