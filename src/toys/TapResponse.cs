namespace Toybox.Toys;

/// <summary>
/// Makes an object respond to a tap with an animation and a sound. By default, animals call, people wave and other objects wobble.
/// </summary>
public sealed class TapResponse : Component, IPointerDown
{
    /// <summary>Name of the sound to play when the object is tapped. Empty for none.</summary>
    public string sound = "";

    /// <summary>
    /// Animator trigger to set when the object is tapped, for example one from <see cref="ObjectControllers.Default"/>. Null for the
    /// default animation.
    /// </summary>
    public string? movement;

    /// <summary>Raised when the object is tapped.</summary>
    public event Action? Tapped;

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (sound != "") Sound.Restart(sound, Transform);
        PlayMovement();
        Tapped?.Invoke();
    }

    void PlayMovement()
    {
        if (movement is not null || this.Get<ProceduralAnimation>() is null || this.Get<Animator>() is not { } animator)
            Object.TriggerAnimation(movement ?? "Wobble");
        else if (animator.HasParameter("Wave")) animator.SetTrigger("Wave");
        else animator.Play(AnimalClips.Calling);
    }
}
