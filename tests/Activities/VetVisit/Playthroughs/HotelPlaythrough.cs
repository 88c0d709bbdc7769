namespace Mobbi.AtTheVet.Tests;

/// <summary>Automated playthrough of the pet hotel: finds the pet that an owner wants, and brings the two together.</summary>
sealed class HotelPlaythrough() : Playthrough("VetVisit/Hotel")
{
    PickSceneController controller = null!;
    PickTottle owner = null!;
    PickPet pet = null!;

    protected override void Play()
    {
        controller = Require<PickSceneController>();
        RepeatUntil("somebody wishes for a pet", () => controller.IsSearching, () =>
        {
            if (controller.petHotel.petBoxes.All(static box => box.door.isOpen)) TakeScreenshot("Who is where?");
            Wait(.2f);
        });
        owner = controller.Owner!;
        pet = controller.DesiredPet!;
        TakeScreenshot("Where was that one?");
        // Whether the playthrough asks the owner again which pet is wanted.
        bool asksAgain = PickRandom(true, false);
        bool dragsPet = PickRandom(true, false);
        if (!asksAgain && FindAll<PickProp>().Find(static prop => prop.IsTouchable) is { } surprise) LookAt(surprise);
        ReunitePet(asksAgain, dragsPet);
        WaitForReward("they spin", () => pet.IsSwinging);
        Wait(.8f);
        TakeScreenshot("Together again");
        WaitUntil("the next owner comes", () => controller.Owner is not null && controller.Owner != owner);
        Wait(.4f);
    }

    void ReunitePet(bool asksAgain, bool dragsPet) => RepeatUntil("it is on its way", () => !controller.IsSearching, () =>
    {
        var box = controller.petHotel.petBoxes.FirstOrDefault(box => box.Pet == pet);
        if (box is null) Tap(pet);
        else if (box.door.isOpen) TakePetOut(dragsPet);
        else if (asksAgain) AskOwner();
        else Tap(box.door);
        Wait(.8f);
        if (box is { door.isOpen: true }) TakeScreenshot("There it is");
    });

    void AskOwner()
    {
        if (owner.speechBubble.IsShown) CloseSpeechBubble();
        else Tap(owner);
    }

    void TakePetOut(bool dragsPet)
    {
        // The speech bubble may cover the pet.
        if (!CanTouch(pet)) CloseSpeechBubble();
        else if (dragsPet) Drag(pet, onto: owner);
        else Tap(pet);
    }

    void CloseSpeechBubble()
    {
        if (owner.speechBubble.IsFullyOpen) Tap(owner.speechBubble);
    }

    /// <summary>Opens a box that contains a surprise object instead of a pet, and taps the object.</summary>
    void LookAt(PickProp surprise)
    {
        var box = controller.petHotel.petBoxes.First(box => ReferenceEquals(box.attachPoint.Attached, surprise));
        if (!box.door.isOpen) Tap(box.door);
        Wait(.8f);
        if (CanTouch(surprise)) Tap(surprise);
        TakeScreenshot("That is no pet");
    }
}
