namespace Toybox.Toys;

/// <summary>Answers a finger at once, with a movement and a sound: the living call or wave, things wobble.</summary>
public sealed class TapResponse : Component, IPointerDown
{
    /// <summary>None is empty.</summary>
    public string sound = "";

    /// <summary>What it does in place of the usual: see <see cref="ThingMoves"/>.</summary>
    public string? movement;

    /// <summary>For whatever else the scene lets happen.</summary>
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
