using Mobbi.AttachPoints;
using Mobbi.Props;
using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Base class for tests at the station stop, with helpers that order food, drag objects and finish meals.</summary>
public abstract class StationStopFixture
{
    protected readonly PlaySession play = OpenTrainSet(place: "Stop").WaitUntilParked();
    protected readonly SceneController_PSTP station;
    protected readonly FoodCounter_PSTP counter;
    protected readonly Toilet_PSTP toilet;

    protected StationStopFixture()
    {
        station = (SceneController_PSTP)MainScene.ActiveTrainStation!;
        counter = station.foodCounter!;
        toilet = station.toilet!;
    }

    protected List<BaseProp> FoodItems =>
        Scenes.FindAll<BaseProp>().FindAll(static item => item.Get<Food>() is not null || item is Juice_TSG);

    protected TSG_Tottle? FigureOnToilet => toilet.toiletPoint!.Attached as TSG_Tottle;

    protected static AttachPoint FreeTrainSeat => Scenes.FindAll<TrainTottleAttachPoint_TSG>()
        .Where(static seat => seat is { IsAvailable: true, IsBlocked: false }).MinBy(static seat => seat.Transform.Position.X)!;

    protected static Vector2 GetScreenPosition(Component component) => OnScreen(component.Transform.Position);

    protected static bool Holds(TSG_Tottle guest, BaseProp item) => guest.HeldProps.Contains(item);

    /// <summary>Orders food at the counter of the station stop, and returns the food.</summary>
    /// <param name="dish">Name of the only dish that the counter serves from now on, or null for any.</param>
    protected BaseProp OrderFood(string? dish = null)
    {
        if (dish is not null) counter.foodPrefabs.RemoveAll(item => item.Name != dish);
        play.Tap("Bell");
        return (BaseProp)counter.spawnPoint!.Attached!;
    }

    /// <summary>Orders food, and waits until it is on the counter.</summary>
    protected BaseProp OrderFoodToCounter(string dish)
    {
        var item = OrderFood(dish);
        // The item glides onto the counter.
        play.WaitUntil(() => counter.foodPoint!.IsOccupiedBy(item)).Wait(.2f);
        return item;
    }

    /// <summary>Orders food, and waits until the first guest in the queue holds it.</summary>
    protected BaseProp OrderFoodForFirstGuest(string? dish = null)
    {
        var item = OrderFood(dish);
        var customer = counter.tottleQueue[0];
        play.WaitUntil(() => Holds(customer, item));
        return item;
    }

    // Taps an item until it has been eaten. Juice is drunk without taps.
    protected void FinishMeal(BaseProp item)
    {
        for (int taps = 0; item.IsAlive && item is not Juice_TSG && taps < 10; taps++) play.Tap(item.Name).Wait(1.5f);
        play.WaitUntil(() => !item.IsAlive, timeout: 8);
    }

    // Drags a component so that its origin reaches a screen position. Returns the finger, which still holds it.
    protected TestFinger DragAndHold(Component component, Vector2 destination)
    {
        var grip = play.GetTouchPoint(component.Name);
        var offset = destination - GetScreenPosition(component);
        var finger = play.Touch(grip).MoveTo(grip + new Vector2(0, 24), seconds: .05f)
            .MoveTo(grip + offset + new Vector2(0, 160), seconds: .2f);
        finger.MoveTo(grip + offset, seconds: .2f).Wait(.4f);
        return finger;
    }

    protected void DragOnto(Component component, Component onto) => DragAndHold(component, GetScreenPosition(onto)).Lift();

    protected void EmptyToiletQueue()
    {
        foreach (var guest in toilet.tottleQueue.ToList()) counter.AddToQueue(guest);
        play.WaitUntil(() => toilet.toiletPoint!.IsAvailable && !toilet.IsFlushing);
    }
}
