namespace Mobbi.Cars.Tests;

sealed class BuildRound() : Round("Cars/Build")
{
    protected override void Play()
    {
        var yard = The<BuildACarController>();
        var panel = The<BuildACarSelectionPanel>();
        BuildACarCustomer? Customer() => All<BuildACarCustomer>().FirstOrDefault(yard.IsCustomer);
        BuildACarUIElement? Dreamt(Func<BuildACarCustomer, BuildACarCarComponent> part) => Customer() is { } customer
            ? All<BuildACarUIElement>().FirstOrDefault(slot => slot.CarComponentPrefab == part(customer) && CanTouch(slot)) : null;

        // A car that somebody has begun before may not be what its customer dreams of: then this one is finished, and the next is right.
        WaitUntil("somebody dreams of a car", () => !IsHere || panel.IsActive && yard.ThoughtBubbleActive || yard.ActiveBaseCarComponent is not null);
        if (IsHere) Show("What a dream");
        if (IsHere && yard.ActiveBaseCarComponent is null)
        {
            Tap(Until("the base of the dream is offered", () => Dreamt(customer => customer.carBaseDreamComponent)));
            Show("The right wheels");
        }
        if (IsHere && yard.ActiveTopCarComponent is null)
        {
            var slot = Until("a body is offered", () => Dreamt(customer => customer.carTopDreamComponent) ?? All<BuildACarUIElement>().FirstOrDefault(slot => CanTouch(slot)));
            Drag(slot, onto: Target.Beside(yard.carBuildingPosition, 0, 1));
            Show("A body for them");
        }
        WaitUntil("the car is finished", () => !IsHere || yard.IsBuildComplete);
        Wait(1.6f);
        if (IsHere) Show("Hooray");
        WaitUntil("the customer is at the wheel", () => !IsHere || Customer() is { IsInCar: true });
        Wait(1);
        if (IsHere) Show("Off they go");
        Reward("the view goes after the car", () => !IsHere);
    }
}
