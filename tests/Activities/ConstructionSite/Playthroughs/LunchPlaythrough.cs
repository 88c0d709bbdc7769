namespace Mobbi.ConstructionSite.Tests;

/// <summary>
/// Automated playthrough of the lunch break: orders a meal, adds sauce, lets a worker eat, and opens the toilet while it is occupied.
/// </summary>
sealed class LunchPlaythrough() : Playthrough("ConstructionSite/Lunch")
{
    TimeForBreakActivityController controller = null!;

    protected override void Play()
    {
        controller = Require<TimeForBreakActivityController>();
        var stall = controller.foodStall;
        var toilet = controller.toilet;
        var splashed = ListenFor("squeeze");
        var meal = RepeatUntil("a meal is served", () => stall.chef.IsServingFood ? null : stall.ServedFood, () => Order(stall));
        // The drag may have moved a worker in front of the bottle instead.
        RepeatUntil("the bottle squirts", splashed, () => Drag(stall.sauce, onto: Target.Beside(meal, 0, .2f), holdSeconds: .7f));
        WaitForReward("there is sauce on it", splashed);

        var munched = ListenFor("munch");
        RepeatUntil("somebody eats", munched, Feed);
        Wait(1);
        TakeScreenshot("Munch, munch");
        Tap(Require<SpinningParasol>());

        // A worker who waits in front of the open door may cover it.
        SceneObject cabin = toilet.Object.Find("Cabin")!;
        SceneObject door = toilet.doorTransform.Object;
        var frightened = ListenFor("shocked");
        RepeatUntil("the door is opened on a sitter", frightened, () =>
        {
            bool isOccupantBusy = toilet.OccupantDoingBusiness is not null;
            if (toilet.Occupant is null) Feed();
            else if (isOccupantBusy != toilet.IsOpen && Array.Find([door, cabin], sceneObject => CanTouch(sceneObject)) is { } visiblePart)
            {
                Tap(visiblePart);
                Wait(.6f);
            }
        });
        var sitter = toilet.Occupant!;
        WaitForReward("he comes out and goes his way", () => toilet.Occupant != sitter, timeout: 60);
    }

    void Order(FoodStall stall)
    {
        if (stall.QueingWorkers.Count == 0 && controller.WorkersAtLunch.Count > 0 && !stall.chef.IsServingFood) Tap(stall.chef);
    }

    void Feed()
    {
        var seated =
            controller.WorkersAtLunch.Where(worker => worker.IsSittingBehindTable() && !worker.IsHoldingItem && CanTouch(worker)).ToList();
        var stall = controller.foodStall;
        var served = stall.ServedFood is { } food && CanTouch(food) ? food : null;
        if (seated.Find(static worker => worker.IsFed()) is { } full) Tap(full);
        else if (seated.Count > 0 && controller.table.GetClosestFoodOnTable(default) is not null) Tap(seated[0]);
        else if (served is null) Order(stall);
        else if (seated.Count > 0) Drag(served, onto: Target.Point(() => seated[0].ItemHoldParent.Position, "empty hands"));
        else Tap(served);
        Wait(1.5f);
    }
}
