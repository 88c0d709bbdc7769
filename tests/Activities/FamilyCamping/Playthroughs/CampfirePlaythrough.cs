namespace Mobbi.FamilyCamping.Tests;

/// <summary>
/// Automated playthrough of the campfire: lights the fire, lets the family sing, and puts a character to sleep in the tent.
/// </summary>
sealed class CampfirePlaythrough() : Playthrough("FamilyCamping/Campfire")
{
    enum FeedingMethod { TapFood, DragFood, TapEater }

    AC_Controller controller = null!;

    protected override void Play()
    {
        controller = Require<AC_Controller>();
        Wait(1);
        RepeatUntil("the fire burns", () => controller.campfire.CurrentFireLevel > 0, () => TapOrClear(controller.campfire));
        RepeatUntil("everybody is up", () => !controller.tent.IsOccupied, () => TapOrClear(controller.tent));
        Fish();
        Sing();
        SleepInTent();
    }

    void Sing()
    {
        RepeatUntil("the family sings", () => controller.songTime, () => TapOrClear(controller.guitar));
        Wait(2);
        TakeScreenshot("A song by the fire");
        WaitUntil("the song is over", () => !controller.songTime, timeout: 45);
        Wait(2);
    }

    void SleepInTent()
    {
        RepeatUntil("somebody sleeps in the tent", () => controller.tent.IsOccupied, () =>
        {
            if (!FindAll<AC_MobbiHuman>().Exists(static figure => figure.IsInTent || figure.CurrentWalkSpeed > 0))
                TapOrClear(controller.tent);
        });
        Wait(2);
        TakeScreenshot("Good night");
        var sleeper = controller.tent.Occupants[^1];
        RepeatUntil("the sleeper gets up", () => !controller.tent.IsOccupant(sleeper), () => TapOrClear(controller.tent));
        WaitForReward("the sleeper is back at the fire", () => !sleeper.IsInTent);
    }

    void Fish()
    {
        RepeatUntil("a fish is over the fire", () => controller.campfire.Cooking is not null, () =>
        {
            if (controller.dad.HasBite) PullFishOut();
            else if (controller.dad.IsIdle()) CastLine();
        });
        Wait(1);
        TakeScreenshot("It cooks");
        var food = controller.campfire.Cooking!;
        RepeatUntil("somebody eats it", () => food.IsGettingEaten, () => FeedAnybody(food));
        Wait(.4f);
        TakeScreenshot("Yum");
        WaitUntil("it is eaten up", () => food.IsEaten);
    }

    void FeedAnybody(AC_Food food)
    {
        var eater = PickRandom(controller.mom, controller.girl, controller.boy);
        var method = PickRandom(FeedingMethod.TapFood, FeedingMethod.DragFood, FeedingMethod.TapEater);
        if (controller.tent.IsOccupant(eater)) TapOrClear(controller.tent);
        else if (method == FeedingMethod.DragFood && CanTouch(food) && eater.IsIdle()) Drag(food, onto: eater.holdProp!);
        else if (method == FeedingMethod.TapEater && CanTouch(eater)) Tap(eater);
        else TapOrClear(food);
        Wait(.6f);
    }

    void PullFishOut()
    {
        Wait(.8f);
        Tap(controller.dad);
        Wait(1.5f);
        // The tap may have missed the father and left the fish on the hook.
        if (controller.dad.HasBite) return;
        TakeScreenshot("A fish");
        WaitUntil("it has flown to the fire", () => controller.campfire.Cooking is not null);
    }

    void CastLine()
    {
        Tap(controller.dad);
        Wait(2.5f);
        TakeScreenshot("Dad waits for a bite");
    }

    // Taps a component, or moves a random figure that may cover it.
    void TapOrClear(Component component)
    {
        if (CanTouch(component)) Tap(component);
        else
        {
            var figure = PickRandom(controller.mom, controller.girl, controller.boy);
            if (figure != controller.guitarist && CanTouch(figure)) Drag(figure, onto: Target.OnScreen(PickRandom(.06f, .18f), .36f));
        }
        Wait(.6f);
    }
}
