using Toybox.Toys.Practices;

namespace Mobbi.DoctorDoctor.Tests;

/// <summary>Automated playthrough of the treatment room: treats a patient with the matching remedies and collects the star.</summary>
sealed class TreatItRound() : Round("DoctorDoctor/TreatIt")
{
    protected override void Play()
    {
        var room = Require<TreatItSceneController>();
        WaitUntil("a patient is there", () => room.IsTreating || room.reward.isStarShowing);
        var patient = room.CurrentPatient;
        Show("Something is wrong");
        Tap(room.tapCatcher);
        Show("Tickled, it laughs all the same");
        if (room.IsTreating)
        {
            var eyeDrops = room.treatments.First(static item => item.Id == Ailment.Eyes);
            Drag(eyeDrops, onto: Target.Point(() => patient.drops[0].Transform.Position, "an eye"), holdFor: .5f);
        }
        Until("a star comes", () => room.reward.IsRunning, () =>
        {
            if (!room.IsTreating) return;
            var marks = patient.AilmentId switch
            {
                Ailment.Spots => patient.spots.FindAll(spot => spot.IsShown() && spot.Alpha == 1),
                Ailment.Scrapes => patient.scrapes.FindAll(CanvasPictures.IsShown),
                Ailment.Breaks => patient.breaks.FindAll(CanvasPictures.IsShown),
                _ => [],
            };
            var mark = marks.FirstOrDefault(patient.medicines[0]);
            Drag(room.treatments.First(item => item.Id == patient.AilmentId),
                onto: Target.Point(() => mark.Transform.Position, $"the {mark.Name}"), holdFor: .5f);
            Wait(.5f);
        });
        Wait(.8f);
        Until("the star is gone", () => !room.reward.isStarShowing, () => Tap(room.reward.celebrationStar));
        Wait(1.8f);
        Reward("a treat", () => room.reward.treats.Any(CanvasPictures.IsShown));
        WaitUntil("the next child comes", () => room.CurrentPatient != patient);
    }
}
