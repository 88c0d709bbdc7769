using Toybox.Toys.Practices;

namespace Mobbi.AtTheVet.Tests;

/// <summary>
/// Automated playthrough of the vet's treatment: treats every symptom of a pet with the matching remedy, and collects the star and the
/// treat.
/// </summary>
sealed class TreatRound() : Round("VetVisit/Treat")
{
    protected override void Play()
    {
        var room = Require<TreatItSceneController>();
        WaitUntil("a pet is there", () => room.IsTreating || room.reward.isStarShowing);
        var pet = room.CurrentPatient;
        Show("Something is wrong");
        Until("a star comes", () => room.reward.IsRunning, () =>
        {
            if (!room.IsTreating) return;
            var marks = pet.AilmentId switch
            {
                Ailment.Eyes => pet.drops,
                Ailment.Spots => pet.spots.FindAll(spot => spot.IsShown() && spot.Alpha == 1),
                Ailment.Scrapes => pet.scrapes.FindAll(CanvasPictures.IsShown),
                Ailment.Breaks => pet.bandages,
                _ => pet.medicines,
            };
            var cure = room.treatments.First(item => item.Id == pet.AilmentId);
            if (marks.FirstOrDefault() is { } mark)
                Drag(cure, onto: Target.Point(() => mark.Transform.Position, $"the {mark.Name}"), holdFor: .5f);
            Wait(.5f);
            if (room.hooverButton.IsInteractable && AnyOf(false, true)) Tap(room.hooverButton);
        });
        Wait(.8f);
        Until("the star is gone", () => !room.reward.isStarShowing, () => Tap(room.reward.celebrationStar));
        Wait(1.8f);
        Reward("a treat", () => room.reward.treats.Any(CanvasPictures.IsShown));
        WaitUntil("the next pet comes", () => room.CurrentPatient != pet);
    }
}
