namespace Mobbi.AtTheVet.Tests;

/// <summary>Automated playthrough of the pet hotel: finds the pet that an owner wishes for, and brings the two together.</summary>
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
        // In some runs, asks the owner again which pet is wanted, or drags the pet instead of tapping it.
        bool asksAgain = AnyOf(true, false);
        bool dragsPet = AnyOf(true, false);
        if (!asksAgain && All<PickProp>().Find(static prop => prop.IsTouchable) is { } surprise) LookAt(surprise, hall);
        Until("it is on its way", () => !hall.IsInPlay, () =>
        {
            var box = hall.petHotel.petBoxes.FirstOrDefault(box => box.Pet == pet);
            if (asksAgain && box is { door.isOpen: false })
            {
                if (owner.speechBubble.IsGrown) Tap(owner.speechBubble);
                else if (!owner.speechBubble.IsShown) Tap(owner);
            }
            else if (box is { door.isOpen: true } && dragsPet && CanTouch(pet)) Drag(pet, onto: owner);
            else if (box is null || box.door.isOpen && CanTouch(pet)) Tap(pet);
            else if (!box.door.isOpen) Tap(box.door);
            // The speech bubble may cover the pet.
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

    /// <summary>Opens the box of an object that is not a pet, and taps the object.</summary>
    void LookAt(PickProp surprise, PickSceneController hall)
    {
        var box = hall.petHotel.petBoxes.First(box => ReferenceEquals(box.attachPoint.Attached, surprise));
        if (!box.door.isOpen) Tap(box.door);
        Wait(.8f);
        if (CanTouch(surprise)) Tap(surprise);
        Show("That is no pet");
    }
}
