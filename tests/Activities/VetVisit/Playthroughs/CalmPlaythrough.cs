namespace Mobbi.AtTheVet.Tests;

/// <summary>
/// Automated playthrough of the calming game: comforts a frightened pet with one tool after another until it has all its hearts.
/// </summary>
sealed class CalmPlaythrough() : Playthrough("VetVisit/Calm")
{
    protected override void Play()
    {
        var controller = Require<SceneController_CALM>();
        WaitUntil("a pet sits on the table", () => controller.PetReady);
        var pet = controller.CurrentPet;
        TakeScreenshot("It is afraid");
        // A pet on the floor can be comforted as well.
        if (PickRandom(false, true) && pet is not null && CanTouch(pet)) Drag(pet, onto: Target.OnScreen(.62f, .12f));
        int nextProp = 0;
        RepeatUntil("it has all its hearts", () => controller.HeartCount == controller.maxHearts, () =>
        {
            if (!controller.PetReady) return;
            int heartsBefore = controller.HeartCount;
            Tap(controller.props[nextProp % controller.props.Length]);
            nextProp++;
            Wait(1.9f);
            TakeScreenshot("That feels good");
            WaitUntil("it feels better", () => controller.PetReady || controller.HeartCount > heartsBefore);
        });
        WaitForReward("the vet is glad with it", () => controller.doctor.CurrentState is Tottle.States.CelebratingState);
        WaitUntil("the next pet comes", () => controller.CurrentPet != pet);
    }
}
