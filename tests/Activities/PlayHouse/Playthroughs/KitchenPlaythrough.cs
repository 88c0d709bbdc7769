namespace Mobbi.PlayHouse.Tests;

/// <summary>Automated playthrough of the kitchen: bakes and cooks, eats a meal at the table, and lets in the dog and feeds it.</summary>
sealed class KitchenPlaythrough() : Playthrough("PlayHouse/Kitchen")
{
    KitchenController room = null!;

    bool IsAnybodyBusy => room.KitchenCharacters.Any(character => character.IsBusy);

    protected override void Play()
    {
        room = Require<KitchenController>();
        LookAt(Area.Kitchen, "Left arrow");
        EnsureGrownUpIsInView();
        Bake();
        Cook();
        LookAt(Area.Dining, "Right arrow");
        // When the dog is inside, it begs for food from eating figures.
        if (PickRandom(true, false)) EnsureDogIsIn();
        Eat();
        EnsureDogIsIn();
        FeedTheDog();
    }

    void LookAt(Area area, string arrow)
    {
        RepeatUntil($"the camera shows the {area} area", () => room.ActiveArea == area && room.TransitionSettled, () =>
        {
            if (room.TransitionSettled) Tap(arrow);
        });
        Wait(.2f);
        WaitUntil("everybody has found a place", () => !IsAnybodyBusy);
    }

    /// <summary>
    /// If no grown-up is visible in the kitchen area, visits the dining area and returns, so that one follows. This is necessary if both
    /// were seated at the table on a wide screen, which has since become too narrow to show the table.
    /// </summary>
    void EnsureGrownUpIsInView()
    {
        if (room.KitchenCharacters.Any(static character => !character.IsChild && character.IsVisible)) return;
        LookAt(Area.Dining, "Right arrow");
        LookAt(Area.Kitchen, "Left arrow");
    }

    /// <summary>Drags food from the fridge to a target. If the fridge is closed, only opens it.</summary>
    void OpenFridgeOrDragFood(Target to)
    {
        var fridge = Require<FridgeActivity>();
        if (fridge.Food is { } food && fridge.door.IsOpen && CanTouch(food)) Drag(food, to);
        else if (CanTouch(fridge.door))
        {
            Tap(fridge.door);
            Wait(1.2f);
        }
    }

    void Bake()
    {
        var oven = Require<OvenActivity>();
        var hasRung = ListenFor("ding");
        RepeatUntil("the oven bakes", () => oven.IsBaking || hasRung(), () =>
        {
            if (oven.Food is null) OpenFridgeOrDragFood(Target.Point(() => oven.FoodParent.Position, "the oven"));
            else Tap(oven.door);
            Wait(1.2f);
        });
        TakeScreenshot("The oven glows");
        WaitForReward("the bell rings", hasRung);
    }

    void Cook()
    {
        var cooker = Require<CookerActivity>();
        var wasStirred = Watch(() => cooker.IsBeingStirred);
        RepeatUntil("a grown-up stirs the pot", wasStirred, () => TakeNextCookingStep(cooker));
        Wait(1.2f);
        TakeScreenshot("Stirring the pot");
        WaitUntil("the food is cooked", () => !cooker.IsBeingStirred);
        Wait(.5f);
        if (cooker.Food is not null) Tap(cooker);
        WaitUntil("everybody stands still", () => !IsAnybodyBusy);
    }

    void TakeNextCookingStep(CookerActivity cooker)
    {
        var cook = room.KitchenCharacters.Where(character => !character.IsChild).MinBy(character => character.Transform.Position.X)!;
        if (cook.IsBusy) return;
        var food = cooker.Food;
        if (food is null && cook.Food is null) OpenFridgeOrDragFood(Target.Point(() => cook.ItemHoldParent.Position, "the cook"));
        else if (food is not null && IsInTheWay(food)) Flick(food, .5f, .5f);
        else Tap(cooker);

        // Whether food must be taken off the cooker: it is already cooked, or the cook has no free hand for it.
        bool IsInTheWay(FoodItem food) => food.IsProcessedByActivity(cooker) || cook.Food is not null;
    }

    void Eat()
    {
        var hasBurped = ListenFor("burp");
        bool isShown = false;
        RepeatUntil("a meal is eaten up", hasBurped, () =>
        {
            if (IsAnybodyBusy) return;
            ServeNextBite();
            if (isShown || !room.KitchenCharacters.Any(character => character.IsEating)) return;
            Wait(.8f);
            TakeScreenshot("A bite for everybody");
            isShown = true;
        });
        WaitForReward("somebody burps", hasBurped);
    }

    void ServeNextBite()
    {
        var table = room.dinnerTableActivity;
        var eater = table.CharactersSittingAtTable.Find(character => character.Food is not null);
        if (eater is not null) Tap(eater);
        else if (table.Food is { } served) Tap(served);
        else OpenFridgeOrDragFood(Target.Point(() => table.FoodParent.Position, "the plate"));
    }

    void EnsureDogIsIn() => RepeatUntil("the dog is inside", () => !room.dog.IsOutside, () =>
    {
        Tap(room.dog.door);
        Wait(1.2f);
    });

    void FeedTheDog()
    {
        var dog = room.dog;
        var hasEaten = Watch(() => dog.IsEating && dog.animator!.IsInState("Eat"));
        RepeatUntil("the dog has food", () => dog.IsEating || hasEaten(),
            () => OpenFridgeOrDragFood(Target.Point(() => new(7.8f, 0, -2.1f), "the floor")));
        WaitForReward("the dog eats", hasEaten);
        WaitUntil("nothing is left", () => !dog.IsEating);
        var hasBarked = ListenFor("bark");
        RepeatUntil("the dog barks", hasBarked, () =>
        {
            if (CanTouch(dog)) Tap(dog);
            Wait(.5f);
        });
        TakeScreenshot("A bark for thanks");
    }
}
