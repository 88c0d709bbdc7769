namespace Mobbi.AtTheVet.Tests;

/// <summary>Automated playthrough of the pet hotel: finds the pet that an owner wishes for, and brings the two together.</summary>
sealed class HotelPlaythrough() : Playthrough("VetVisit/Hotel")
{
    protected override void Play()
    {
        var controller = Require<PickSceneController>();
        RepeatUntil("somebody wishes for a pet", () => controller.IsInPlay, () =>
        {
            if (controller.petHotel.petBoxes.All(static box => box.door.isOpen)) TakeScreenshot("Who is where?");
            Wait(.2f);
        });
        var owner = controller.Owner!;
        var pet = controller.WishedPet!;
        TakeScreenshot("Where was that one?");
        // Whether the playthrough asks the owner again which pet is wanted.
        bool asksAgain = PickRandom(true, false);
        bool dragsPet = PickRandom(true, false);
        if (!asksAgain && FindAll<PickProp>().Find(static prop => prop.IsTouchable) is { } surprise) LookAt(surprise, controller);
        RepeatUntil("it is on its way", () => !controller.IsInPlay, () =>
        {
            var box = controller.petHotel.petBoxes.FirstOrDefault(box => box.Pet == pet);
            if (box is null) Tap(pet);
            else if (box.door.isOpen) TakePetOut(pet, owner, dragsPet);
            else if (asksAgain) AskOwner(owner);
            else Tap(box.door);
            Wait(.8f);
            if (box is { door.isOpen: true }) TakeScreenshot("There it is");
        });
        WaitForReward("they spin", () => pet.IsSwinging);
        Wait(.8f);
        TakeScreenshot("Together again");
        WaitUntil("the next owner comes", () => controller.Owner is not null && controller.Owner != owner);
        Wait(.4f);
    }

    void AskOwner(PickTottle owner)
    {
        if (owner.speechBubble.IsFullyOpen) Tap(owner.speechBubble);
        else if (!owner.speechBubble.IsShown) Tap(owner);
    }

    void TakePetOut(PickPet pet, PickTottle owner, bool dragsPet)
    {
        if (!CanTouch(pet))
        {
            // The speech bubble may cover the pet.
            if (owner.speechBubble.IsFullyOpen) Tap(owner.speechBubble);
            return;
        }
        if (dragsPet) Drag(pet, onto: owner);
        else Tap(pet);
    }

    /// <summary>Opens the box of an object that is not a pet, and taps the object inside.</summary>
    void LookAt(PickProp surprise, PickSceneController controller)
    {
        var box = controller.petHotel.petBoxes.First(box => ReferenceEquals(box.attachPoint.Attached, surprise));
        if (!box.door.isOpen) Tap(box.door);
        Wait(.8f);
        if (CanTouch(surprise)) Tap(surprise);
        TakeScreenshot("That is no pet");
    }
}
