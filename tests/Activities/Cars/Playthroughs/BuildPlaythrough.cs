namespace Mobbi.Cars.Tests;

/// <summary>
/// Automated playthrough of the workshop: puts the customer into the tree, builds a car, and waits until the customer drives off in it.
/// </summary>
sealed class BuildPlaythrough() : Playthrough("Cars/Build")
{
    BuildACarController controller = null!;

    /// <summary>
    /// Whether this playthrough chooses the car parts that the customer wants. One playthrough in three does not, because the game accepts
    /// any part.
    /// </summary>
    bool followsWish;

    BuildACarCustomer? Customer => FindAll<BuildACarCustomer>().FirstOrDefault(controller.IsActiveCustomer);

    bool IsCarLeaving => controller.ActiveBaseCarComponent is { IsExiting: true };

    protected override void Play()
    {
        controller = Require<BuildACarController>();
        var panel = Require<BuildACarSelectionPanel>();
        followsWish = PickRandom(true, true, false);
        WaitInScene("there are parts to choose from", () => !IsCarLeaving && (panel.IsActive || controller.IsBuildComplete));
        Wait(.8f);
        Action[] steps = [CloseLargeBubble, LookAtDream, PutCustomerIntoTree, ChooseBase, ChooseTop];
        foreach (var step in steps)
            if (IsInScene) step();
        WatchDeparture();
    }

    /// <summary>Waits until a condition is true, or until the finished car drives off and the scene changes.</summary>
    void WaitInScene(string until, Func<bool> condition) => WaitUntil(until, () => !IsInScene || condition());

    void CloseLargeBubble()
    {
        if (controller.buildACarThoughtBubble.largeCopy is not { IsOpen: true } large) return;
        Tap(Target.OnScreen(.5f, .5f));
        WaitInScene("the large picture is closed", () => !large.IsOpen);
    }

    void LookAtDream()
    {
        if (controller.ThoughtBubbleActive) TakeScreenshot("Somebody dreams of a car");
    }

    void PutCustomerIntoTree()
    {
        if (controller.IsBuildComplete || Customer is not { Seat: null, IsActive: true } customer) return;
        Drag(customer, onto: controller.treeSnapPeg);
        Wait(1);
        TakeScreenshot("The best seat to wait in");
        if (Customer is { Seat: not null } seatedCustomer) Tap(seatedCustomer);
        Wait(1.5f);
        TakeScreenshot("and to dream in");
    }

    void ChooseBase()
    {
        if (controller.ActiveBaseCarComponent is not null) return;
        var slot = RepeatUntil("there are bases", () => FindSlot(static customer => customer.carBaseDreamComponent));
        if (PickRandom(true, false)) Tap(slot);
        else Drag(slot, onto: controller.carBuildingPosition);
        Wait(.3f);
        TakeScreenshot("It has wheels");
    }

    void ChooseTop()
    {
        if (controller.ActiveTopCarComponent is not null) return;
        var slot = RepeatUntil("there are car tops to choose from", () => FindSlot(static customer => customer.carTopDreamComponent));
        Drag(slot, onto: Target.Beside(controller.carBuildingPosition, 0, .9f));
    }

    void WatchDeparture()
    {
        WaitInScene("the car is finished", () => controller.IsBuildComplete);
        Wait(2);
        if (IsInScene) TakeScreenshot("A car is ready");
        WaitInScene("the customer is at the wheel", () => Customer is { IsInCar: true });
        Wait(1);
        if (IsInScene) TakeScreenshot("Off they go");
        WaitForReward("the camera follows the car", () => !IsInScene);
    }

    /// <summary>
    /// Returns the slot with the car part that the customer wants, or a random slot if this playthrough ignores the customer's wishes. Null
    /// if no slot can be tapped yet.
    /// </summary>
    BuildACarUIElement? FindSlot(Func<BuildACarCustomer, BuildACarCarComponent> getWishedPart)
    {
        var slots = FindAll<BuildACarUIElement>().FindAll(slot => CanTouch(slot));
        if (Customer is not { } customer || slots.Count == 0) return null;
        var wishedSlot = followsWish ? slots.Find(slot => slot.CarComponentPrefab == getWishedPart(customer)) : null;
        return wishedSlot ?? PickRandom(slots);
    }
}
