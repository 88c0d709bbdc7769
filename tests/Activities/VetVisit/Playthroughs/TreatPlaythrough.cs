using Toybox.Toys.Practices;

namespace Mobbi.AtTheVet.Tests;

/// <summary>
/// Automated playthrough of the vet's treatment: treats every symptom of a pet with the matching remedy, and collects the star and the
/// treat.
/// </summary>
sealed class TreatPlaythrough() : Playthrough("VetVisit/Treat")
{
    TreatItSceneController controller = null!;

    protected override void Play()
    {
        controller = Require<TreatItSceneController>();
        WaitUntil("a pet is there", () => controller.IsTreating || controller.reward.IsStarWaiting);
        var pet = controller.CurrentPatient;
        TakeScreenshot("Something is wrong");
        RepeatUntil("a star comes", () => controller.reward.IsRunning, () =>
        {
            if (controller.IsTreating) TreatNextMark(pet);
        });
        Wait(.8f);
        TakeReward();
        WaitUntil("the next pet comes", () => controller.CurrentPatient != pet);
    }

    void TreatNextMark(Patient pet)
    {
        var remedy = controller.treatments.First(item => item.Id == pet.AilmentId);
        if (FindMarks(pet).FirstOrDefault() is { } mark)
            Drag(remedy, onto: Target.Point(() => mark.Transform.Position, $"the {mark.Name}"), holdSeconds: .5f);
        Wait(.5f);
        if (controller.hooverButton.IsInteractable && PickRandom(false, true)) Tap(controller.hooverButton);
    }

    // Returns the marks on a pet that still need treatment, such as spots or scrapes.
    static List<UiImage> FindMarks(Patient pet) => pet.AilmentId switch
    {
        Ailment.Eyes => pet.drops,
        Ailment.Spots => pet.spots.FindAll(spot => spot.IsShown() && spot.Alpha == 1),
        Ailment.Scrapes => pet.scrapes.FindAll(CanvasPictures.IsShown),
        Ailment.Breaks => pet.bandages,
        _ => pet.medicines,
    };

    void TakeReward()
    {
        RepeatUntil("the star is gone", () => !controller.reward.IsStarWaiting, () => Tap(controller.reward.celebrationStar));
        Wait(1.8f);
        WaitForReward("a treat", () => controller.reward.treats.Any(CanvasPictures.IsShown));
    }
}
