namespace Toybox.Toys.Practices;

/// <summary>Slides patients into and out of the treatment room.</summary>
sealed class PatientSlide
{
    static readonly Vector2 patientIntroPosition = new(-1800, 0);
    static readonly Vector2 patientOutroPosition = new(1200, 0);

    readonly Component owner;
    readonly UiRect patients;
    Coroutine? movement;

    /// <summary>Creates the animation, and moves all patients off-screen.</summary>
    /// <param name="owner">Component whose deactivation stops the animation.</param>
    /// <param name="patients">UI element that contains all patients.</param>
    public PatientSlide(Component owner, UiRect patients)
    {
        this.owner = owner;
        this.patients = patients;
        patients.AnchoredPosition = patientOutroPosition;
    }

    /// <summary>Whether the last slide, in or out, is complete.</summary>
    public bool HasEnded => movement is { IsRunning: false };

    /// <summary>Slides a patient to the middle of the screen once all of the patient's images have loaded.</summary>
    /// <param name="onStart">Called when the patient starts to move.</param>
    /// <param name="onArrival">Called when the patient has stopped.</param>
    public void SlideIn(AbstractPatient patient, Action onStart, Action onArrival)
    {
        patients.AnchoredPosition = patientIntroPosition;
        owner.Restart(ref movement, MoveIn());

        IEnumerator<Wait> MoveIn()
        {
            // Without this delay, the injuries would be visible before the patient.
            while (patient.GetAllInChildren<UiImage>().Exists(static image => image.IsPending)) yield return Wait.NextFrame;
            onStart();
            yield return Wait.For(patients.Sway(to: default, arc: default, seconds: .6f, onArrival));
        }
    }

    public void SlideOut() => owner.Restart(ref movement, patients.Sway(patientOutroPosition, arc: default, seconds: .3f));

    public void Stop() => movement?.Stop();
}
