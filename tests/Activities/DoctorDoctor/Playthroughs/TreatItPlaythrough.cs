using Toybox.Toys.Practices;

namespace Mobbi.DoctorDoctor.Tests;

/// <summary>Automated playthrough of the treatment room: treats a patient with the matching remedies and collects the star.</summary>
sealed class TreatItPlaythrough() : Playthrough("DoctorDoctor/TreatIt")
{
    TreatItSceneController room = null!;

    protected override void Play()
    {
        room = Require<TreatItSceneController>();
        WaitUntil("a patient is there", () => room.IsTreating || room.reward.IsStarWaiting);
        var patient = room.CurrentPatient;
        TakeScreenshot("Something is wrong");
        Tap(room.tapCatcher);
        TakeScreenshot("Tickled, it laughs all the same");
        if (room.IsTreating) DragTreatment(Ailment.Eyes, patient.drops[0], "an eye");
        RepeatUntil("a star comes", () => room.reward.IsRunning, () => Treat(patient));
        Wait(.8f);
        RepeatUntil("the star is gone", () => !room.reward.IsStarWaiting, () => Tap(room.reward.celebrationStar));
        Wait(1.8f);
        WaitForReward("a treat", () => room.reward.treats.Any(CanvasPictures.IsShown));
        WaitUntil("the next child comes", () => room.CurrentPatient != patient);
    }

    // Drags the matching remedy to an injury that has not been treated yet.
    void Treat(Patient patient)
    {
        if (!room.IsTreating) return;
        var injuries = patient.AilmentId switch
        {
            Ailment.Spots => patient.spots.FindAll(spot => spot.IsShown() && spot.Alpha == 1),
            Ailment.Scrapes => patient.scrapes.FindAll(CanvasPictures.IsShown),
            Ailment.Breaks => patient.fractures.FindAll(CanvasPictures.IsShown),
            _ => [],
        };
        var target = injuries.Count > 0 ? injuries[0] : patient.medicines[0];
        DragTreatment(patient.AilmentId, target, $"the {target.Name}");
        Wait(.5f);
    }

    void DragTreatment(Ailment ailment, UiImage target, string targetName)
    {
        var treatment = room.treatments.First(treatment => treatment.Id == ailment);
        Drag(treatment, onto: Target.Point(() => target.Transform.Position, targetName), holdSeconds: .5f);
    }
}
