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
            if (touched is not null && NeedsFeedback(touched)) RunCoroutine(new Touch(pointer, touched).GiveFeedback());
        }
    }

    bool NeedsFeedback(SceneObject touched) => touched.IsAlive && touched.Scene == Object.Scene && !Pointers.IsBackdrop(touched);

    /// <summary>Feedback for a single touch: nudges the object, and plays a sound if the object does not make one itself.</summary>
    sealed class Touch(PointerEvent pointer, SceneObject touched)
    {
        readonly IGreeter? greeter = touched.Get<IGreeter>();

        // Buttons have their own press animation. Controls and water make a sound when they are tapped, but not when a pointer slides over
        // them.
        readonly bool isProp = touched.Get<UiControl>() is null && touched.GetInChildren<Renderer>() is { Role: not RenderRole.Water };
        readonly double soundsSince = Sound.Now - AudioLead;
        float remainingSilence;
        bool isPickedUp;

        float InitialSilence => greeter is null ? MaxSilence : MaxSilenceOfGreeter;

        bool IsSlidOver => !isProp && pointer.IsDragging;

        bool IsFeedbackUnnecessary =>
            !touched.IsActiveInHierarchy || IsSlidOver || Sound.HasStartedSince(touched.Transform, soundsSince);

        public IEnumerator<Wait> GiveFeedback()
        {
            if (isProp) touched.Transform.Nudge();
            remainingSilence = InitialSilence;
            while (remainingSilence > 0)
            {
                if (IsFeedbackUnnecessary) yield break;
                ExtendSilenceUntilRelease();
                yield return Wait.NextFrame;
                remainingSilence -= Time.Delta;
            }
            if (greeter?.Greet() != true) Sound.Play(TapSound, touched.Transform);
        }

        // The time only starts when the pointer is released, unless the object has been picked up.
        void ExtendSilenceUntilRelease()
        {
            isPickedUp |= pointer.IsDragging && Pointers.CanBeDragged(touched);
            if (isPickedUp) return;
            remainingSilence = pointer.IsDown ? InitialSilence : MathF.Min(remainingSilence, MaxSilence);
        }
    }
}
