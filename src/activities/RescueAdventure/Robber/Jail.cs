namespace Mobbi.RescueAdventure;

/// <summary>Component for a jail cell with a barred door. A tap opens the door, and the prisoner in the cell escapes.</summary>
public sealed class Jail : Component, IPointerDown
{
    /// <summary>Rotation of the jail cell's open door, in degrees.</summary>
    const float OpenAngle = -120;

    /// <summary>Maximum rotation of the jail cell's door when a prisoner rattles it, in degrees.</summary>
    const float RattleAngle = -20;

    /// <summary>Half the width of the jail cell, in units.</summary>
    const float HalfWidth = 1.2f;

    /// <summary>Time that the jail cell's door takes to open or close quickly, in seconds.</summary>
    const float QuickSwingTime = .5f;

    /// <summary>Time that the jail cell's door takes to open or close slowly, in seconds.</summary>
    const float GentleSwingTime = 1.1f;

    /// <summary>Time that the jail cell's door stays open after a tap, in seconds.</summary>
    const float OpenSecondsAfterTap = 2.5f;

    /// <summary>Time that the jail cell's door stays open after a character has escaped, in seconds.</summary>
    const float OpenSecondsAfterEscape = 1;

    public Transform doorTransform = null!;

    /// <summary>Peg (<see cref="BaseSnapPeg"/>) inside the jail cell, to which a prisoner is attached.</summary>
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

    /// <summary>Opens the door of the jail cell. A prisoner in the cell escapes.</summary>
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

    /// <summary>Puts a character into the jail cell if the player has released the character directly in front of the door.</summary>
    public void PushIn(Animal animal)
    {
        bool isInFront = MathF.Abs(animal.Transform.Position.X - jailPeg.Transform.Position.X) <= HalfWidth;
        if (!isInFront || !animal.CanSitOn(jailPeg)) return;
        doorTransform.LocalRotation = Angle.Euler(0, OpenAngle, 0);
        animal.SitOn(jailPeg);
        ShutDoor();
    }

    /// <summary>Closes the door of the jail cell slowly, after a delay in which the escaped character gets out of the way.</summary>
    public void CloseAfterEscape() => CloseAfter(OpenSecondsAfterEscape);

    /// <summary>Shakes the closed door of the jail cell with a sound. Called when a prisoner rattles it.</summary>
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

    /// <summary>Rotates the door of the jail cell to an angle in degrees.</summary>
    /// <param name="seconds">Duration of the full movement between open and closed, in seconds. A shorter movement takes proportionally
    /// less time.</param>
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
