using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

// An order's way from the shelf over the counter into a customer's hand.
public partial class FoodCounter_PSTP
{
    const float PatienceSeconds = 2;

    /// <summary>From when it appears until somebody holds it.</summary>
    BaseProp? currentFoodInstance;

    Errand? serving, collecting;
    Routine? waiting;

    public static bool IsJuice(BaseProp? item) => item.OrNone() is Juice_TSG;

    /// <summary>To be wired to a touch of the counter.</summary>
    public void SpawnRandomFood()
    {
        sceneController.ResetTimeout();
        // The café can still be seen from a train that has left, but nobody would clear away.
        if (sceneController.IsVisited && CheckFoodSpawnAvailability()) SpawnFood();
    }

    bool CheckFoodSpawnAvailability()
    {
        if (foodPrefabs.Count > 0 && spawnPoint is not null) return true;
        Log.Warning("No food prefabs assigned or spawn point is missing!");
        return false;
    }

    // One order at a time: as long as there is one, asking again only hurries it on.
    void SpawnFood()
    {
        if (foodPoint.Attached is not null) TottlePickUpFood();
        else if (spawnPoint!.Attached is BaseProp ready) ServerPickUpFood(ready);
        else if (server.HasEmptyHands() && foodHoldPoint.Attached is null) ServerPickUpFood(MakeFood());
    }

    BaseProp MakeFood()
    {
        var item = Chance.Pick(foodPrefabs).Object.Copy(Transform, spawnPoint!.Transform.Position, Quaternion.Identity, isActive: true)
            .The<BaseProp>();
        PlaySoundOnTransform(SFX.rem_mobbi_item_appear, Transform);
        SetConsumableAttachPoints(item);
        TrackFood(item);
        spawnPoint.Attach(item);
        item.Transform.PunchScale(new(.5f), .4f, vibrato: 5);
        return item;
    }

    void ServerPickUpFood(BaseProp order)
    {
        if (order == currentFoodInstance && serving is { IsRunning: true }) return;
        currentFoodInstance = order;
        serving = server.Do(errand => Serve(errand, order));
    }

    IEnumerator<Wait> Serve(Errand errand, BaseProp order)
    {
        try
        {
            // Tapped with food in hand, he would eat it.
            server.IsTouchable = false;
            // Any nearer, and his head would be in the shelf.
            yield return errand.Seek(spawnPoint!.Transform, 1, cancelCondition: () => !spawnPoint.IsOccupiedBy(order));
            if (spawnPoint.IsOccupiedBy(order))
            {
                order.IsTouchable = false;
                Hand(order, to: IsJuice(order) ? server.JuiceHoldPoint! : foodHoldPoint!);
                yield return errand.Seek(foodPoint.Transform, 1);
                if (order.IsAlive) ServerDropFood(order);
            }
        }
        finally
        {
            server.IsTouchable = true;
            server.WhenIdle(FaceCustomers);
        }
    }

    void FaceCustomers()
    {
        if (Camera.Main is { } viewer) server.TurnTo(viewer.Transform);
    }

    void ServerDropFood(BaseProp order)
    {
        Hand(order, to: foodPoint!);
        PlaySoundOnTransform(SFX.rem_brick_click, Transform);
        order.IsTouchable = true;
        OfferWhenServed();
    }

    void OfferWhenServed()
    {
        waiting.Stop(this);
        waiting = Run(WaitThenPickUp());
    }

    IEnumerator<Wait> WaitThenPickUp()
    {
        for (float timer = 0; foodPoint.Attached is null && timer < PatienceSeconds; timer += Time.Delta) yield return Wait.Frame;
        if (foodPoint.Attached is null) Log.Warning("Timeout waiting for food to attach to foodPoint.");
        // Again and again, for a child may take away whoever is on the way to it.
        while (foodPoint.Attached is not null)
        {
            if (tottleQueue.Head is { IsDragging: false }) TottlePickUpFood();
            yield return Wait.Seconds(PatienceSeconds);
        }
    }

    void TottlePickUpFood()
    {
        if (tottleQueue.Count == 0 || !currentFoodInstance.IsAlive())
            Log.Warning("No tottles in queue or no food available to pick up.");
        else if (foodPoint.Attached is not BaseProp order)
        {
            Log.Warning("Food not yet attached. Retrying pickup...");
            OfferWhenServed();
        }
        else if (collecting is not { IsRunning: true } && tottleQueue.Call() is { } customer)
        {
            // A child has fed this one already: the order waits for the next.
            if (!customer.HasEmptyHands()) SendToTable(customer);
            else collecting = customer.Do(errand => Collect(errand, customer, order));
        }
    }

    IEnumerator<Wait> Collect(Errand errand, TSG_Tottle customer, BaseProp order)
    {
        bool IsOff() => !foodPoint.IsOccupiedBy(order) || !customer.HasEmptyHands();

        yield return errand.Seek(foodPoint.Transform, 1.5f, cancelCondition: IsOff);
        yield return errand.TurnTo(foodPoint.Transform);
        if (IsOff()) yield break;
        Hand(order, to: HandFor(order, customer)!);
        currentFoodInstance = null;
        SendToTable(customer);
        hasHandedOver = true;
        KeepRequeueing();
    }

    void SendToTable(TSG_Tottle customer)
    {
        tottleQueue.Leave(customer);
        SeatTottleAtChair(customer);
    }

    static AttachPoint? HandFor(BaseProp item, TSG_Tottle tottle) => IsJuice(item) ? tottle.JuiceHoldPoint : tottle.FoodHoldPoint;

    static void Hand(BaseProp item, AttachPoint to)
    {
        item.Detach();
        item.AttachToPoint(to);
    }
}
