namespace Mobbi.AtTheVet.Tests;

sealed class CalmRound() : Round("VetVisit/Calm")
{
    protected override void Play()
    {
        var room = Require<SceneController_CALM>();
        WaitUntil("a pet sits on the table", () => room.PetReady);
        var pet = room.CurrentPet;
        Show("It is afraid");
        // Also down there it can be comforted.
        if (AnyOf(false, true) && pet is not null && CanTouch(pet)) Drag(pet, onto: Target.InPicture(.62f, .12f));
        int next = 0;
        Until("it has all its hearts", () => room.HeartCount == room.maxHearts, () =>
        {
            if (!room.PetReady) return;
            int before = room.HeartCount;
            Tap(room.props[next++ % room.props.Length]);
            Wait(1.9f);
            Show("That feels good");
            WaitUntil("it is back on the table", () => room.PetReady || room.HeartCount > before);
        });
        Reward("the vet is glad with it", () => room.doctor.CurrentState is Tottle.States.CelebratingState);
        WaitUntil("the next pet comes", () => room.CurrentPet != pet);
    }
}
