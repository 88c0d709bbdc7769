namespace Mobbi.AtTheVet.Tests;

sealed class HotelRound() : Round("VetVisit/Hotel")
{
    protected override void Play()
    {
        var hall = The<PickSceneController>();
        WaitUntil("somebody wishes for a pet", () => hall.IsInPlay);
        var (owner, pet) = (hall.Owner!, hall.WishedPet!);
        Show("Where was that one?");
        Until("it is on its way", () => !hall.IsInPlay, () =>
        {
            var box = hall.petHotel.petBoxes.FirstOrDefault(box => box.Pet == pet);
            if (box is null || box.door.isOpen && CanTouch(pet)) Tap(pet);
            else if (!box.door.isOpen) Tap(box.door);
            // The wish itself may hide it.
            else if (owner.speechBubble.IsGrown) Tap(owner.speechBubble);
            Wait(.8f);
            Show("There it is");
        });
        Reward("they spin", () => pet.IsSwinging);
        Wait(.8f);
        Show("Together again");
        WaitUntil("the next owner comes", () => hall.Owner is not null && hall.Owner != owner);
        Wait(.4f);
    }
}
