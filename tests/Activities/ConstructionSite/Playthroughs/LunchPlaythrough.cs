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
        ServeMealWithSauce();
        FeedWorker();
        SurpriseSitter();
    }

    void ServeMealWithSauce()
    {
        var stall = controller.foodStall;
        var splashed = ListenFor("squeeze");
        var meal = RepeatUntil("a meal is served", () => stall.chef.IsServingFood ? null : stall.ServedFood, () => Order(stall));
        // A worker in front of the bottle may have caught the drag, so it is repeated.
        RepeatUntil("the bottle squirts", splashed, () => Drag(stall.sauce, onto: Target.Beside(meal, 0, .2f), holdSeconds: .7f));
        WaitForReward("there is sauce on it", splashed);
    }

    void FeedWorker()
    {
        var munched = ListenFor("munch");
        RepeatUntil("somebody eats", munched, TakeNextLunchStep);
        Wait(1);
        TakeScreenshot("Munch, munch");
        Tap(Require<SpinningParasol>());
    }

    void SurpriseSitter()
    {
        var toilet = controller.toilet;
        var frightened = ListenFor("shocked");
        RepeatUntil("the door is opened on a sitter", frightened, () =>
        {
            if (toilet.Occupant is null) TakeNextLunchStep();
            else MoveToiletDoor(toilet);
        });
        var sitter = toilet.Occupant!;
        WaitForReward("he comes out and goes his way", () => toilet.Occupant != sitter, timeout: 60);
    }

    void Order(FoodStall stall)
    {
        if (stall.QueingWorkers.Count == 0 && controller.WorkersAtLunch.Count > 0 && !stall.chef.IsServingFood) Tap(stall.chef);
    }

    // Opens the toilet door while a worker is using the toilet, and closes it while nobody is.
    void MoveToiletDoor(Toilet toilet)
    {
        bool isInUse = toilet.OccupantDoingBusiness is not null;
        bool isTimeToOpen = isInUse && !toilet.IsOpen;
        bool isTimeToClose = !isInUse && toilet.IsOpen;
        if (!isTimeToOpen && !isTimeToClose) return;

        // A worker who waits in front of the open door may cover it.
        SceneObject[] parts = [toilet.doorTransform.Object, toilet.Object.Find("Cabin")!];
        if (Array.Find(parts, part => CanTouch(part)) is not { } visiblePart) return;
        Tap(visiblePart);
        Wait(.6f);
    }

    void TakeNextLunchStep()
    {
        var seated =
            controller.WorkersAtLunch.Where(worker => worker.IsSittingBehindTable() && !worker.IsHoldingItem && CanTouch(worker)).ToList();
        if (seated.Find(static worker => worker.IsFed()) is { } fullWorker) Tap(fullWorker);
        else if (seated.Count > 0) Serve(seated[0]);
        else if (FindServedFood() is { } food) Tap(food);
        else Order(controller.foodStall);
        Wait(1.5f);
    }

    void Serve(WorkerAtLunch worker)
    {
        if (controller.table.GetClosestFoodOnTable(default) is not null) Tap(worker);
        else if (FindServedFood() is { } food) Drag(food, onto: Target.Point(() => worker.ItemHoldParent.Position, "empty hands"));
        else Order(controller.foodStall);
    }

    FoodItem? FindServedFood() => controller.foodStall.ServedFood is { } food && CanTouch(food) ? food : null;
}
