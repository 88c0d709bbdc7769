namespace Mobbi.Farm.Tests;

/// <summary>
/// Automated playthrough of the barnyard: wakes all animals, sends both kids to feed and water them, and feeds an animal by hand.
/// </summary>
sealed class BarnyardPlaythrough() : Playthrough("Farm/Barnyard")
{
    GM_Controller yard = null!;

    FarmTractor Tractor => yard.tractor;

    GM_ThoughtBubble Thoughts => yard.feeding.thoughts;

    bool IsAnybodyEating => yard.Animals.Exists(animal => animal.HeldItem is not null);

    bool CanFeedAnyAnimal => yard.feeding.FindFeedableAnimal(lastResort: null) is not null;

    protected override void Play()
    {
        yard = Require<GM_Controller>();
        WakeAnimals();
        // Sometimes waits for the idle prompt first.
        Wait(PickRandom(0, 0, 9));
        LetKidsServe();
        WaitUntil("the meal is over", () => !IsAnybodyEating);
        if (PickRandom(false, true)) LiftOutFarmer();
        GrantWish();
    }

    void WakeAnimals()
    {
        WaitUntil("the kids have come", () => !yard.rooster.IsAsleep && CanSee(yard.foodkid));
        RepeatUntil("nobody stands in front of the food kid", () => CanTouch(yard.foodkid), () => Uncover(yard.foodkid), timeout: Timeout);
        var closedDoors = yard.barn.Doors.Where(door => !door.IsOpen);
        RepeatUntil("all doors are open", () => !closedDoors.Any(), () => TapOrUncover(closedDoors.First()));
        WaitForReward("everybody is awake", () => !yard.Animals.Exists(animal => animal.IsAsleep));
    }

    // Makes one child bring food to an animal, and the other one bring a bucket of water.
    void LetKidsServe()
    {
        var fed = Watch(() => IsAnybodyEating);
        RepeatUntil("the kid has brought a food", fed, SendFoodKid);
        Wait(1.3f);
        TakeScreenshot("Breakfast, brought by the kid");

        var drank = Watch(() => yard.Animals.Exists(animal => animal.attachmentBucket.Children.Count > 0));
        RepeatUntil("an animal drinks", drank, SendWaterKid);
        Wait(.5f);
        TakeScreenshot("A drink from the bucket");
    }

    // Feeds an animal by hand with the food that it wants.
    void GrantWish()
    {
        var fed = Watch(() => Thoughts.WantedFood is { IsAlive: true, IsBeenEaten: true });
        RepeatUntil("an animal has been fed what it thought of", fed, FeedByHand);
        WaitForReward("it has eaten up", () => !IsAnybodyEating);
    }

    // Drags the farmer out of the tractor. A tap then sends him back to his seat, and he drives off.
    void LiftOutFarmer()
    {
        var farmer = yard.farmer;
        if (!Tractor.IsUnload() || !farmer.CanDrag || !CanTouch(farmer)) return;
        Drag(farmer, onto: YardAt(x: 1));
        Wait(1);
        if (Tractor.Driver is not null || !CanTouch(farmer)) return;
        TakeScreenshot("The farmer takes a walk");
        Tap(farmer);
    }

    static Target YardAt(float x) => Target.Point(() => new(x, .6f, -1.5f), "the yard");

    void SendFoodKid()
    {
        if (yard.foodkid.IsBusy) return;
        if (!CanFeedAnyAnimal) DragDownAnimal();
        else if (yard.foodkid.IsHoldingItem || yard.feeding.foods.Count > 0) TapOrUncover(yard.foodkid);
        else SendForMoreFood();
    }

    void SendWaterKid()
    {
        var kid = yard.waterkid;
        if (kid.Seat is not null && kid.CanDrag && CanTouch(kid)) Drag(kid, onto: YardAt(x: 3));
        else if (!CanFeedAnyAnimal) DragDownAnimal();
        else if (!kid.IsBusy) TapOrUncover(kid);
    }

    void FeedByHand()
    {
        bool hasHungryAnimalOnGround = yard.Animals.Exists(animal => animal is not Rooster && GM_Feeding.CanEat(animal));
        if (Thoughts is { Thinker: { } hungry, WantedFood: { Draggable: true } food }) GiveFood(hungry, food);
        else if (yard.foodkid.IsHoldingItem) SendFoodKid();
        else if (!hasHungryAnimalOnGround) DragDownAnimal();
        else if (Tractor.IsCargoUnloaded()) SendForMoreFood();
    }

    void GiveFood(FarmCharacter hungry, Item food)
    {
        if (!CanTouch(food))
        {
            Uncover(food);
            return;
        }

        // If the mouth of the animal is outside the screen, the animal is dragged to the middle first.
        var mouth = hungry.ItemHoldParent;
        bool canReachFood = !Tractor.IsInBucket(food) || Tractor.IsUnload();
        if (!CanSee(mouth.Position) && hungry.Seat is null) Drag(hungry, onto: YardAt(x: 0));
        else if (canReachFood) Drag(food, onto: Target.Beside(mouth, 0, .2f));
    }

    // Sends the tractor for more animal food, if it has brought none or has no driver.
    void SendForMoreFood()
    {
        if (!Tractor.IsUnload()) return;
        // A tap starts the tractor only with the farmer or without a driver. With another driver, the tractor must be dragged.
        if (!CanTouch(Tractor)) Uncover(Tractor);
        else if (Tractor.Driver is null || Tractor.Driver == yard.farmer) Tap(Tractor);
        else Drag(Tractor, onto: Target.Beside(Tractor, 2, 1));
        Wait(2);
    }

    // Drags an animal down from the roof or the hay, where the children do not feed it.
    void DragDownAnimal()
    {
        var perched = yard.Animals.Find(animal => animal.Seat is not null && animal.Draggable.CanDrag && CanTouch(animal));
        if (perched is not null) Drag(perched, onto: YardAt(x: 0));
    }

    void TapOrUncover(Component component)
    {
        if (CanTouch(component)) Tap(component);
        else Uncover(component);
        Wait(.6f);
    }

    // Drags the character nearest to a component to the other half of the yard, because it may cover the component.
    void Uncover(Component component)
    {
        float x = component.Transform.Position.X;
        var nearest = FindAll<AbstractCharacter>().Where(CanBeMoved).MinBy(character => MathF.Abs(character.Transform.Position.X - x));
        if (nearest is not null) Drag(nearest, onto: YardAt(x > 0 ? PickRandom(-4, -1) : PickRandom(1, 3)));

        bool CanBeMoved(AbstractCharacter character)
        {
            if (character == component || character == Tractor.Driver) return false;
            bool isInYard = character.Transform.Position.Z < 2;
            return (isInYard || IsGuest(character)) && CanTouch(character);
        }

        // Whether an animal is on a peg that belongs to another animal.
        static bool IsGuest(AbstractCharacter character) => character is FarmCharacter { Seat: { } seat } animal && seat != animal.snapPeg;
    }
}
