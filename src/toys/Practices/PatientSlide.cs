namespace Toybox.Toys.Practices;

/// <summary>Movement of the patients, who slide through the treatment room one after another.</summary>
sealed class PatientSlide
{
    static readonly Vector2 entrance = new(-1800, 0);
    static readonly Vector2 exit = new(1200, 0);

    readonly Component owner;
    readonly UiRect patients;
    Coroutine? movement;

    /// <summary>Creates the movement, and hides the patients behind the exit.</summary>
    /// <param name="owner">Component whose deactivation ends the movement.</param>
    /// <param name="patients">Rectangle that contains all patients.</param>
    public PatientSlide(Component owner, UiRect patients)
    {
        this.owner = owner;
        this.patients = patients;
        patients.AnchoredPosition = exit;
    }

    /// <summary>Whether a patient has slid in or out, and the movement is over.</summary>
    public bool HasEnded => movement is { IsRunning: false };

    /// <summary>Makes a patient slide to the middle of the screen, as soon as all images of the patient are loaded.</summary>
    /// <param name="onStart">Called when the patient starts to move.</param>
    /// <param name="onArrival">Called when the patient has stopped.</param>
    public void SlideIn(AbstractPatient patient, Action onStart, Action onArrival)
    {
        patients.AnchoredPosition = entrance;
        owner.Restart(ref movement, MoveIn());

        IEnumerator<Wait> MoveIn()
        {
            // Otherwise, the injuries would appear before the patient does.
            while (patient.GetAllInChildren<UiImage>().Exists(static image => image.IsPending)) yield return Wait.NextFrame;
            onStart();
            yield return Wait.For(patients.Sway(to: default, arc: default, seconds: .6f, onArrival));
        }
    }

    public void SlideOut() => owner.Restart(ref movement, patients.Sway(exit, arc: default, seconds: .3f));

    public void Stop() => movement?.Stop();
}
