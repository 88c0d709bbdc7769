namespace Mobbi.RescueAdventure;

/// <summary>A cell with a barred door. A tap opens it, and whoever was locked up is off.</summary>
public sealed class Jail : Component, IPointerDown
{
    /// <summary>Degrees.⧉2</summary>
    const float Open = -120;
    const float RattleAngle = -20;

    /// <summary>Of the cell.</summary>
    const float HalfWidth = 1.2f;

    /// <summary>Seconds for a whole swing, quick and gentle.⧉2</summary>
    const float QuickSwingTime = .5f;
    const float GentleSwingTime = 1.1f;

    /// <summary>Seconds until it closes by itself behind nobody, and behind somebody.⧉2</summary>
    const float CloseAfterTap = 2.5f;
    const float CloseAfterEscape = 1;

    public Transform doorTransform = null!;

    public JailSnapPeg jailPeg = null!;

    public SoundSource aSource = null!;

    public SoundClip rattleClip = null!;
    public SoundClip openClip = null!;
    public SoundClip closeClip = null!;

    Coroutine? closing;
    Coroutine? swinging;

    public bool IsDoorOpen { get; private set; }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (IsDoorOpen) ShutDoor();
        else
        {
            OpenDoor();
            CloseAfter(CloseAfterTap);
        }
    }

    public void OpenDoor()
    {
        IsDoorOpen = true;
        Swing(Open, QuickSwingTime);
        aSource.PlayOneShot(openClip);
        if (jailPeg.AttachedItemAsAnimal is { IsDragged: false } animal and IPrisoner prisoner) prisoner.BreakFree(this);
    }

    public void ShutDoor()
    {
        closing?.Stop();
        IsDoorOpen = false;
        Swing(0, QuickSwingTime);
        aSource.PlayOneShot(closeClip);
    }

    /// <summary>Somebody was put down. If that was right before the cell, it is as good as inside.</summary>
    public void PushIn(Animal animal)
    {
        if (MathF.Abs(animal.Transform.Position.X - jailPeg.Transform.Position.X) > HalfWidth || !animal.CanSitOn(jailPeg)) return;
        doorTransform.LocalRotation = Angle.Euler(0, Open, 0);
        animal.SitOn(jailPeg);
        ShutDoor();
    }

    /// <summary>Closes softly, when whoever came out is out of the way.</summary>
    public void CloseBehind() => CloseAfter(CloseAfterEscape);

    /// <summary>Somebody inside shakes it.</summary>
    /// <param name="magnitude">Up to 1.</param>
    public void RattleDoor(float magnitude)
    {
        if (IsDoorOpen) return;
        aSource.PlayOneShot(rattleClip, magnitude);
        doorTransform.LocalRotation = Angle.Euler(0, RattleAngle * magnitude, 0);
        Swing(0, GentleSwingTime);
    }

    void CloseAfter(float seconds) => After(ref closing, seconds, () =>
    {
        IsDoorOpen = false;
        Swing(0, GentleSwingTime);
    });

    /// <param name="seconds">For all the way from shut to open.</param>
    void Swing(float angle, float seconds)
    {
        var to = Angle.Euler(0, angle, 0);
        seconds *= Angle.Between(doorTransform.LocalRotation, to) / MathF.Abs(Open);
        Func<float, float> ease = seconds > 1 ? Easing.Quadratic.InOut : angle == 0 ? Easing.Bounce.Out : Easing.Back.Out;
        Restart(ref swinging, Hinge.Swing(doorTransform, to, seconds, ease));
    }
}
