namespace Mobbi.Cars.Tests;

sealed class BuildRound() : Round("Cars/Build")
{
    protected override void Play()
    {
        var yard = Require<BuildACarController>();
        var panel = Require<BuildACarSelectionPanel>();
        BuildACarCustomer? Customer() => All<BuildACarCustomer>().FirstOrDefault(yard.IsCustomer);

        // Whether to choose the part that the customer wishes for. The game accepts any part, and one player in three ignores the wish.
        bool followsWish = AnyOf(true, true, false);
        BuildACarUIElement? Wanted(Func<BuildACarCustomer, BuildACarCarComponent> part)
        {
            var slots = All<BuildACarUIElement>().FindAll(slot => CanTouch(slot));
            if (Customer() is not { } customer || slots.Count == 0) return null;
            return followsWish && slots.Find(slot => slot.CarComponentPrefab == part(customer)) is { } wished ? wished : AnyOf(slots);
        }

        // If the finished car drives off, the camera follows it into the next scene.
        WaitUntil("there are parts to choose from", () => !IsInScene
            || yard.ActiveBaseCarComponent is not { IsExiting: true } && (panel.IsActive || yard.IsBuildComplete));
        Wait(.8f);
        if (IsInScene && yard.buildACarThoughtBubble.largeCopy is { IsOpen: true } large)
        {
            Tap(Target.OnScreen(.5f, .5f));
            WaitUntil("the large picture is closed", () => !IsInScene || !large.IsOpen);
        }
        if (IsInScene && yard.ThoughtBubbleActive) Show("Somebody dreams of a car");
        if (IsInScene && !yard.IsBuildComplete && Customer() is { Seat: null, IsActive: true } climber)
        {
            Drag(climber, onto: yard.treeSnapPeg);
            Wait(1);
            Show("The best seat to wait in");
            if (Customer() is { Seat: not null } dreamer) Tap(dreamer);
            Wait(1.5f);
            Show("and to dream in");
        }
        if (IsInScene && yard.ActiveBaseCarComponent is null)
        {
            var slot = Until("there are bases", () => Wanted(static customer => customer.carBaseDreamComponent));
            if (AnyOf(true, false)) Tap(slot);
            else Drag(slot, onto: yard.carBuildingPosition);
            Wait(.3f);
            Show("It has wheels");
        }
        if (IsInScene && yard.ActiveTopCarComponent is null)
            Drag(Until("there are car tops to choose from", () => Wanted(static customer => customer.carTopDreamComponent)),
                onto: Target.Beside(yard.carBuildingPosition, 0, .9f));
        WaitUntil("the car is finished", () => !IsInScene || yard.IsBuildComplete);
        Wait(2);
        if (IsInScene) Show("A car is ready");
        WaitUntil("the customer is at the wheel", () => !IsInScene || Customer() is { IsInCar: true });
        Wait(1);
        if (IsInScene) Show("Off they go");
        Reward("the camera follows the car", () => !IsInScene);
    }
}
