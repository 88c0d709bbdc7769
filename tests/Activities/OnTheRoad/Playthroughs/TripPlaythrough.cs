using static Mobbi.OnTheRoad.RoadtripSceneController;

namespace Mobbi.OnTheRoad.Tests;

/// <summary>
/// Automated playthrough of the car trip: steers the car, turns up the radio, fills the bingo card, and uses everything at the next stop
/// before the family drives on.
/// </summary>
sealed class TripPlaythrough() : Playthrough("OnTheRoad/Trip")
{
    /// <summary>Number of the first radio station with fast music, counting from 1.</summary>
    const int FirstFastStation = 3;

    RoadtripSceneController game = null!;

    /// <summary>Family members who are not in the car.</summary>
    List<RoadFig> Family => game.Car.owners.FindAll(figure => !game.Car.HasOccupant(figure));

    bool CanSteer => !game.Car.IsStopped && !game.Car.IsAutoDriving;

    protected override void Play()
    {
        game = Require<RoadtripSceneController>();
        WaitUntil("the player can steer the car, or it has parked",
            () => game.CurrentPhase == Phase.Parked || CanSteer, LongTimeout);
        if (game.CurrentPhase != Phase.Parked)
        {
            Steer();
            SpeedUp();
            FillBingoCard();
        }
        WaitForStop();
        VisitStop(game.Station.activeStop!);
        ReturnToCar();
        WaitForReward("the drive goes on", () => game.CurrentPhase == Phase.Driving);
    }

    void Steer()
    {
        Drag(game.Car, Target.Beside(game.Car, .5f, 0, -1.2f));
        TakeScreenshot("Another lane");
        Tap(Target.Point(() => game.Background.lanes[0].Position.Add(x: 2.5f), "the far lane"));
    }

    void SpeedUp()
    {
        RepeatUntil("the radio plays fast music", () => game.radio.station >= FirstFastStation, () => Tap(game.radio.up));
        TakeScreenshot("Faster!");
    }

    void FillBingoCard()
    {
        var hasCheered = ListenFor("kids_cheer");
        // The car may reach the next stop before the bingo card is full.
        RepeatUntil("the bingo card is full, or the car reaches a stop", () => hasCheered() || game.CurrentPhase == Phase.PullingIn, () =>
        {
            if (game.Background.animals.Find(IsWanted) is not { } animal) return;
            Tap(animal);
            TakeScreenshot("Found one");
        });
        if (!hasCheered()) return;
        Wait(.8f);
        TakeScreenshot("Bingo!");

        bool IsWanted(RoadAnimal animal) => animal.Object.IsActiveInHierarchy && game.bingo.IsOnCard(animal.ID)
            && !game.bingo.IsOnCardAndDabbed(animal.ID) && CanTouch(animal);
    }

    void WaitForStop()
    {
        WaitUntil("the car has parked", () => game.CurrentPhase == Phase.Parked, LongTimeout);
        WaitUntil("the family has left the car",
            () => Family.Count > 0 && Family.TrueForAll(static figure => figure.IsTouchable && figure.IsIdle));
        TakeScreenshot("Everybody out");
    }

    void VisitStop(RoadStop stop)
    {
        if (stop.foodStand is { } stand) EatAt(stand);
        if (stop.photographer is { } photographer) TakePhoto(photographer);
        if (stop.canoe is { } canoe) PaddleCanoe(canoe);
    }

    void ReturnToCar()
    {
        RepeatUntil("the family is in the car again", () => game.CurrentPhase != Phase.Parked, () =>
        {
            if (Family.Find(figure => figure.IsTouchable && CanTouch(figure)) is not { } figure) return;
            Drag(figure, game.Car.seats.Find(seat => seat.IsAvailable)!);
            Wait(.5f);
        });
        TakeScreenshot("All aboard");
    }

    void EatAt(RoadFoodStand stand)
    {
        if (stand.horse is { } horse && PickRandom(true, false)) FeedHorse(stand, horse);
        var hungry = PickRandom(Family);
        FetchFood(stand, hungry);
        if (FindAll<Radio>().Find(radio => CanTouch(radio)) is { } radio) Tap(radio);
        FinishMeal(Family.Find(static figure => figure.IsHoldingProp) ?? hungry);
        WaitUntil("everybody has used the toilet",
            () => Family.TrueForAll(static figure => figure is { IsIdle: true, IsBusy: false, IsTouchable: true }));
    }

    void FetchFood(RoadFoodStand stand, RoadFig hungry)
    {
        RepeatUntil("a family member has food", () => Family.Exists(static figure => figure.IsHoldingProp), () =>
        {
            // A figure that already sits does not fetch food.
            bool canSendHungry = IsFree(hungry) && !hungry.IsSitting;
            if (canSendHungry) Tap(hungry);
            else if (IsFree(hungry) && stand.foodPoint.Attached is BaseProp food) Drag(food, onto: hungry.HoldPoint);
            Wait(1);
        });
        Wait(2);
        TakeScreenshot("Mmh");
    }

    void FinishMeal(RoadFig eater)
    {
        RepeatUntil("the food is eaten", () => !eater.IsHoldingProp, () =>
        {
            if (CanTouch(eater)) Tap(eater);
            Wait(1.2f);
        });
        Wait(2);
        TakeScreenshot("Quick, quick!");
    }

    bool IsFree(RoadFig figure) => figure is { IsIdle: true, IsBusy: false } && CanTouch(figure);

    /// <summary>Makes a family member feed the horse.</summary>
    void FeedHorse(RoadFoodStand stand, RoadAnimal horse)
    {
        var hasMunched = ListenFor("pug_eat_munch");
        RepeatUntil("the horse eats", hasMunched, () =>
        {
            if (Family.Find(IsFree) is { } helper) TakeNextFeedingStep(helper);
            Wait(1);
        });
        TakeScreenshot("A bite for the horse");
        WaitUntil("the horse has eaten", () => Family.TrueForAll(static figure => !figure.IsBusy));

        void TakeNextFeedingStep(RoadFig helper)
        {
            if (helper.IsSitting) Drag(helper, Target.Point(() => stand.stoolFront.Position, "the way to the horse"));
            else if (helper.IsHoldingProp) Tap(horse);
            else if (stand.foodPoint.Attached is BaseProp food) Drag(food, onto: helper.HoldPoint);
        }
    }

    void TakePhoto(RoadPhotographer photographer)
    {
        SeatSomebody("a family member poses", photographer.seats);
        var hasClicked = ListenFor("camera_click");
        RepeatUntil("the photo is taken", hasClicked, () => Tap(photographer));
        // The photographer must wind the film first, so only a second tap makes him laugh.
        if (PickRandom(true, false)) Tap(photographer);
        Wait(1);
        TakeScreenshot("Cheese!");
    }

    void PaddleCanoe(RoadCanoe canoe)
    {
        SeatSomebody("a family member is in the canoe", canoe.seats);
        Drag(canoe, Target.Beside(canoe, 1.2f));
        TakeScreenshot("Ahoy!");
        Drag(canoe, Target.Beside(canoe, -1.2f));
        Tap(canoe);
    }

    /// <summary>Drags a free family member onto one of the given seats.</summary>
    /// <param name="goal">Description of the goal for the test report.</param>
    void SeatSomebody(string goal, List<AttachPoint> seats)
    {
        RepeatUntil(goal, () => seats.Exists(static seat => seat.Attached is not null), () =>
        {
            if (Family.Find(figure => CanTouch(figure)) is not { } figure) return;
            Drag(figure, seats.Find(static seat => seat.IsAvailable)!);
            Wait(.5f);
        });
    }
}
