namespace Mobbi.RescueAdventure;

/// <summary>Jail cell with a barred door. Tapping it opens the door, and the prisoner escapes.</summary>
public sealed class Jail : Component, IPointerDown
{
    /// <summary>Rotation of the open cell door, in degrees.</summary>
    const float OpenAngle = -120;

    /// <summary>Maximum rotation of the cell door when a prisoner rattles it, in degrees.</summary>
    const float RattleAngle = -20;

    /// <summary>Half the width of the jail cell, in units.</summary>
    const float HalfWidth = 1.2f;

    /// <summary>Duration of a fast swing of the cell door between open and closed, in seconds.</summary>
    const float QuickSwingTime = .5f;

    /// <summary>Duration of a slow swing of the cell door between open and closed, in seconds.</summary>
    const float GentleSwingTime = 1.1f;

    /// <summary>Maximum distance from the hinge at which the opening cell door would hit a character, in units.</summary>
    const float DoorReach = 2.3f;

    /// <summary>How long the cell door stays open after a tap, in seconds.</summary>
    const float OpenSecondsAfterTap = 2.5f;

    /// <summary>How long the cell door stays open after an escape, in seconds.</summary>
    const float OpenSecondsAfterEscape = 1;

    public Transform doorTransform = null!;

    /// <summary>Snap peg for the prisoner inside the cell.</summary>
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
            CloseAfter(OpenSecondsAfterTap);
        }
    }

    /// <summary>Opens the cell door, and lets the prisoner escape.</summary>
    public void OpenDoor()
    {
        IsDoorOpen = true;
        Swing(OpenAngle, QuickSwingTime);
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

    /// <summary>Locks a character in the cell, if the player has dropped the character right in front of it.</summary>
    public void PushIn(Animal animal)
    {
        bool isInFront = MathF.Abs(animal.Transform.Position.X - jailPeg.Transform.Position.X) <= HalfWidth;
        if (!isInFront || !animal.CanSitOn(jailPeg)) return;
        doorTransform.LocalRotation = Angle.Euler(0, OpenAngle, 0);
        animal.SitOn(jailPeg);
        ShutDoor();
    }

    /// <summary>Whether the cell door is swinging open and would hit a character at the given position.</summary>
    public bool IsDoorSwingingAt(Vector3 position)
    {
        bool isOpening = IsDoorOpen && swinging is { IsRunning: true };
        return isOpening && (position - doorTransform.Position).With(y: 0).Length() < DoorReach;
    }

    /// <summary>Closes the cell door slowly, after a short delay for the escaped character to get out of the way.</summary>
    public void CloseAfterEscape() => CloseAfter(OpenSecondsAfterEscape);

    /// <summary>Shakes the closed cell door with a rattling sound.</summary>
    /// <param name="magnitude">Strength of the shake, from 0 to 1.</param>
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

    /// <summary>Swings the cell door to a target angle.</summary>
    /// <param name="angle">Target angle, in degrees. 0 is closed.</param>
    /// <param name="seconds">Duration of a full swing between open and closed, in seconds. Shorter swings take proportionally less
    /// time.</param>
    void Swing(float angle, float seconds)
    {
        var targetRotation = Angle.Euler(0, angle, 0);
        float duration = seconds * (Angle.Between(doorTransform.LocalRotation, targetRotation) / MathF.Abs(OpenAngle));
        Restart(ref swinging, Hinge.Swing(doorTransform, targetRotation, duration, SelectEasing(angle, duration)));
    }

    static Func<float, float> SelectEasing(float angle, float duration)
    {
        bool isSlow = duration > 1;
        if (isSlow) return Easing.Quadratic.InOut;
        return angle == 0 ? Easing.Bounce.Out : Easing.Back.Out;
    }
}
