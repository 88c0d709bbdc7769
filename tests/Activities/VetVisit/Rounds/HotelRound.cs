namespace Mobbi.AtTheVet.Tests;

sealed class HotelRound() : Round("VetVisit/Hotel")
{
    protected override void Play()
    {
        var hall = Require<PickSceneController>();
        Until("somebody wishes for a pet", () => hall.IsInPlay, () =>
        {
            if (hall.petHotel.petBoxes.All(static box => box.door.isOpen)) Show("Who is where?");
            Wait(.2f);
        });
        var owner = hall.Owner!;
        var pet = hall.WishedPet!;
        Show("Where was that one?");
        // Some have forgotten it and ask, and some carry it over.
        bool asks = AnyOf(true, false);
        bool carries = AnyOf(true, false);
        if (!asks && All<PickProp>().Find(static prop => prop.IsTouchable) is { } surprise) LookAt(surprise, hall);
        Until("it is on its way", () => !hall.IsInPlay, () =>
        {
            var box = hall.petHotel.petBoxes.FirstOrDefault(box => box.Pet == pet);
            if (asks && box is { door.isOpen: false })
            {
                if (owner.speechBubble.IsGrown) Tap(owner.speechBubble);
                else if (!owner.speechBubble.IsShown) Tap(owner);
            }
            else if (box is { door.isOpen: true } && carries && CanTouch(pet)) Drag(pet, onto: owner);
            else if (box is null || box.door.isOpen && CanTouch(pet)) Tap(pet);
            else if (!box.door.isOpen) Tap(box.door);
            // The wish itself may hide it.
            else if (owner.speechBubble.IsGrown) Tap(owner.speechBubble);
            Wait(.8f);
            if (box is { door.isOpen: true }) Show("There it is");
        });
        Reward("they spin", () => pet.IsSwinging);
        Wait(.8f);
        Show("Together again");
        WaitUntil("the next owner comes", () => hall.Owner is not null && hall.Owner != owner);
        Wait(.4f);
    }

    void LookAt(PickProp surprise, PickSceneController hall)
    {
        var box = hall.petHotel.petBoxes.First(box => ReferenceEquals(box.attachPoint.Attached, surprise));
        if (!box.door.isOpen) Tap(box.door);
        Wait(.8f);
        if (CanTouch(surprise)) Tap(surprise);
        Show("That is no pet");
    }
}
