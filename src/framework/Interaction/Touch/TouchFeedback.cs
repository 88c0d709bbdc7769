namespace Mobbi;

/// <summary>
/// Gives feedback for every touch in its scene: nudges the touched object and, if the object makes no sound, lets it greet the player or
/// plays a soft tap sound.
/// </summary>
public sealed class TouchFeedback : Component
{
    /// <summary>ID of the sound for a soft tap.</summary>
    public const string TapSound = "brick_tap";

    // How long a touched object has to play its own sound, in seconds. After that, a sound is played for it.
    const float MaxSilence = .1f;

    // How long a character that is picked up has to play its own sound, in seconds. Such a character only makes a sound when it hangs in
    // the air or lands.
    const float MaxSilenceOfGreeter = .35f;

    // Maximum time by which a sound can precede its touch, in seconds, because audio runs ahead of the frame.
    const float AudioLead = .05f;

    protected override void OnUpdate()
    {
        var pointers = Pointers.Fingers;
        for (int i = 0; i < pointers.Count; i++)
        {
            var pointer = pointers[i];
            if (!pointer.IsNew) continue;
            var touched = pointer.Pressed ?? pointer.Dragged;
            if (touched is not { IsAlive: true } || touched.Scene != Object.Scene || Pointers.IsBackdrop(touched)) continue;
            RunCoroutine(GiveFeedback(pointer, touched));
        }
    }

    static IEnumerator<Wait> GiveFeedback(PointerEvent pointer, SceneObject touched)
    {
        var transform = touched.Transform;
        // Buttons have their own press animation. Controls and water make a sound when they are tapped, but not when a pointer slides over
        // them.
        bool isProp = touched.Get<UiControl>() is null && touched.GetInChildren<Renderer>() is { Role: not RenderRole.Water };
        if (isProp) transform.Nudge();
        double soundsSince = Sound.Now - AudioLead;
        bool isPickedUp = false;
        var greeter = touched.Get<IGreeter>();
        float maxSilence = greeter is null ? MaxSilence : MaxSilenceOfGreeter;
        float remainingSeconds = maxSilence;
        while (remainingSeconds > 0)
        {
            if (IsFeedbackUnnecessary()) yield break;
            isPickedUp |= pointer.IsDragging && Pointers.CanBeDragged(touched);
            // The time only starts when the pointer is released, unless the object has been picked up.
            if (!isPickedUp) remainingSeconds = pointer.IsDown ? maxSilence : MathF.Min(remainingSeconds, MaxSilence);
            yield return Wait.NextFrame;
            remainingSeconds -= Time.Delta;
        }
        if (greeter?.Greet() != true) Sound.Play(TapSound, transform);

        bool IsFeedbackUnnecessary()
        {
            bool isSlidOver = !isProp && pointer.IsDragging;
            return !touched.IsActiveInHierarchy || isSlidOver || Sound.HasStartedSince(transform, soundsSince);
        }
    }
}
