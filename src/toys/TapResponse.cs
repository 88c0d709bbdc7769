namespace Toybox.Toys;

/// <summary>Responds to a tap with an animation and a sound. Animals call, people wave and things wobble.</summary>
public sealed class TapResponse : Component, IPointerDown
{
    /// <summary>Name of the sound, or empty for none.</summary>
    public string sound = "";

    /// <summary>Trigger of the animation, such as those of <see cref="ThingMoves"/>. Null for the usual one.</summary>
    public string? movement;

    /// <summary>Raised when the object is tapped.</summary>
    public event Action? Touched;

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (sound != "") Sound.Restart(sound, Transform);
        Move();
        Touched?.Invoke();
    }

    void Move()
    {
        if (movement is not null || this.Get<ProceduralAnimation>() is null || this.Get<Animator>() is not { } animator)
            Object.Animate(movement ?? "Wobble");
        else if (animator.HasParameter("Wave")) animator.SetTrigger("Wave");
        else animator.Play(AnimalClips.Calling);
    }
}
