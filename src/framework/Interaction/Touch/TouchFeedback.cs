namespace Mobbi;

/// <summary>
/// Touch feedback for all objects in a scene. A touched object is nudged. If it makes no sound of its own, it greets the player, or a soft
/// tap sound is played. For the end of a drag, see <see cref="DropFeedback"/>.
/// </summary>
public sealed class TouchFeedback : Component
{
    /// <summary>ID of the soft tap sound for objects that make no sound of their own.</summary>
    public const string TapSound = "brick_tap";

    // Delay before the tap sound is played for a touched object that makes no sound itself, in seconds.
    const float TapSoundDelay = .1f;

    // Delay before a character that makes no sound greets the player, in seconds. Longer than the delay of the tap sound, because a
    // character that is picked up only makes a sound when it hangs in the air or lands.
    const float GreetingDelay = .35f;

    /// <summary>Maximum time by which a sound can precede its touch, in seconds, because audio runs ahead of the frame.</summary>
    internal const float AudioLead = .05f;

    protected override void OnUpdate()
    {
        var pointers = Pointers.Fingers;
        for (int i = 0; i < pointers.Count; i++)
        {
            var pointer = pointers[i];
            if (!pointer.IsNew) continue;
            var touched = pointer.Pressed ?? pointer.Dragged;
            if (touched is null || !NeedsFeedback(touched)) continue;
            RunCoroutine(new Touch(pointer, touched).GiveFeedback());
            RunCoroutine(new DropFeedback(pointer).GiveFeedback());
        }
    }

    bool NeedsFeedback(SceneObject touched) => touched.IsAlive && touched.Scene == Object.Scene && !Pointers.IsBackdrop(touched);

    /// <summary>Feedback for a single touch: nudges the object, and plays a sound if the object makes none itself.</summary>
    sealed class Touch(PointerEvent pointer, SceneObject touched)
    {
        readonly IGreeter? greeter = touched.Get<IGreeter>();

        // Buttons have their own press animation. Controls and water make a sound when they are tapped, but not when a pointer slides over
        // them.
        readonly bool isProp = touched.Get<UiControl>() is null && touched.GetInChildren<Renderer>() is { Role: not RenderRole.Water };
        readonly double earliestSoundTime = Sound.Now - AudioLead;
        float remainingDelay;
        bool isPickedUp;

        float InitialDelay => greeter is null ? TapSoundDelay : GreetingDelay;

        bool IsSwipedOver => !isProp && pointer.IsDragging;

        bool IsFeedbackUnnecessary =>
            !touched.IsActiveInHierarchy || IsSwipedOver || Sound.HasStartedSince(touched.Transform, earliestSoundTime);

        public IEnumerator<Wait> GiveFeedback()
        {
            if (isProp) touched.Transform.Nudge();
            remainingDelay = InitialDelay;
            while (remainingDelay > 0)
            {
                if (IsFeedbackUnnecessary) yield break;
                RestartDelayUntilRelease();
                yield return Wait.NextFrame;
                remainingDelay -= Time.Delta;
            }
            if (greeter?.Greet() != true) Sound.Play(TapSound, touched.Transform);
        }

        // The delay only starts when the pointer is released, unless the object has been picked up.
        void RestartDelayUntilRelease()
        {
            isPickedUp |= pointer.IsDragging && Pointers.CanBeDragged(touched);
            if (isPickedUp) return;
            remainingDelay = pointer.IsDown ? InitialDelay : MathF.Min(remainingDelay, TapSoundDelay);
        }
    }
}
