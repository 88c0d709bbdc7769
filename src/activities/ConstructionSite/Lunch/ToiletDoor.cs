namespace Mobbi.ConstructionSite;

/// <summary>Animates the portable toilet's door as it opens and closes.</summary>
sealed class ToiletDoor(Toilet toilet)
{
    /// <summary>Rotation speed of the toilet door, in degrees per second.</summary>
    const float DoorSpeed = 140;

    /// <summary>Minimum rotation for a movement of the toilet door to play a sound, in degrees.</summary>
    const float MinAudibleSwing = 20;

    static readonly Quaternion fullyOpenRotation = Angle.Euler(0, -150, 0);

    /// <summary>Whether the toilet door is open or opening.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>Opens the door.</summary>
    /// <param name="onMoved">Called in each frame with the eased progress of the movement, from 0 to 1.</param>
    public Coroutine Open(Action<float> onMoved)
    {
        IsOpen = true;
        return Swing(fullyOpenRotation, toilet.openClip, Easing.Back.Out, onMoved);
    }

    public Coroutine Close()
    {
        IsOpen = false;
        return Swing(Quaternion.Identity, toilet.closeClip, Easing.Bounce.Out);
    }

    Coroutine Swing(Quaternion targetRotation, string sound, Func<float, float> ease, Action<float>? onMoved = null)
    {
        var startRotation = toilet.doorTransform.LocalRotation;
        float angle = Angle.Between(startRotation, targetRotation);
        if (angle > MinAudibleSwing) toilet.Play(sound);
        return toilet.Over(angle / DoorSpeed, progress =>
        {
            float easedProgress = ease(progress);
            toilet.doorTransform.LocalRotation = Blend.LerpUnclamped(startRotation, targetRotation, easedProgress);
            onMoved?.Invoke(easedProgress);
        });
    }
}
