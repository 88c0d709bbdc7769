using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// The counter of the café. A child orders, the server brings it, the first in the queue takes it to a chair, and whoever has finished
/// queues again, here or at the toilet.
/// </summary>
public class FoodCounter_PSTP : Component
{
    // Seconds.
    const float CheckInterval = 3;

    // A figure can be seen in front of something from its feet to about here.
    const float ChinHeight = 1.8f;

    /// <summary>What can be ordered; they sleep, and are copied. None is made before the first order.</summary>
    public List<BaseProp> foodPrefabs { get => field ??= Menu_PSTP.CreateTemplates(this); set; }

    /// <summary>Where an order appears.</summary>
    public AttachPoint? spawnPoint;

    /// <summary>Where it waits for its customer.</summary>
    public AttachPoint foodPoint = null!;

    /// <summary>The first one that is free is taken.</summary>
    public AttachPoint[] chair = [];

    /// <summary>Where the server carries food. Juice goes into the other hand.</summary>
    public AttachPoint foodHoldPoint = null!;

    public readonly FigureQueue<TSG_Tottle> tottleQueue = new();

    public TSG_Tottle server = null!;

    /// <summary>The bin: what is put there is gone.</summary>
    public AttachPoint target = null!;

    public AgentObstacle[] stoolObstacles = [];

    public SceneController_PSTP sceneController = null!;

    // Somebody is on the way there. That keeps other guests off, but no child.
    readonly HashSet<AttachPoint> chosenChairs = [];

    FigureTask? collecting;
    bool hasHandedOver;

    public List<Transform> queuePositions => tottleQueue.Places;

    Toilet_PSTP Toilet => sceneController.toilet;

    AttachPoint? FreeChair => Array.Find(chair, seat => seat.IsAvailable && !chosenChairs.Contains(seat));

    public static bool IsJuice(BaseProp? item) => item.OrNull() is Juice_TSG;

    /// <summary>Near in the picture's plane, and not far behind. In front, any distance will do.</summary>
    public static bool IsWithinProximity(Vector3 from, Vector3 to, float xyThreshold, float maxZOffset) =>
        from.Z - to.Z < maxZOffset && Vector2.Distance(from.AsVector2(), to.AsVector2()) < xyThreshold;

    /// <summary>To be wired to a touch of the counter.</summary>
    public void SpawnRandomFood()
    {
        // The café can still be seen from a train that has left, but nobody would clear away.
        if (!sceneController.IsActiveScene) return;
        if (foodPrefabs.Count > 0 && spawnPoint is not null) SpawnFood(spawnPoint);
        else Log.Warning("No food prefabs assigned or spawn point is missing!");
    }

    public void AddToQueue(TSG_Tottle tottle) => tottleQueue.Join(tottle);

    public void MoveTottlesInQueue() => tottleQueue.MoveUp();

    public void LeaveQueues(TSG_Tottle tottle)
    {
        tottleQueue.Leave(tottle);
        Toilet.tottleQueue.Leave(tottle);
    }

    public bool IsQueued(TSG_Tottle tottle) => tottleQueue.Contains(tottle) || Toilet.tottleQueue.Contains(tottle);

    /// <summary>A figure that is held in front of the toilet or the counter queues there.</summary>
    public void HandleDragUpdate(ITouchable touchable, PointerEvent eventData)
    {
        if (!sceneController.IsActiveScene || touchable is not TSG_Tottle { IsAttachedToTrain: false } tottle) return;
        if (IsInFrontOf(tottle, Toilet.toiletPoint.Transform) && tottle.HasEmptyHands()) Toilet.AddToQueue(tottle);
        if (IsInFrontOf(tottle, Transform) && !tottle.IsAttached) AddToQueue(tottle);
    }

    public void SeatTottleAtChair(TSG_Tottle tottle)
    {
        if (!tottle.IsAttached) tottle.Do(task => TakeSeat(task, tottle));
    }

    /// <summary>Clears away all that the counter has made, out of hands too.</summary>
    public void CleanupFoodEvents()
    {
        foreach (var dish in Scenes.FindAll<Dish>())
        {
            dish.Detach();
            dish.Object.Destroy();
        }
    }

    protected override void OnCreated()
    {
        tottleQueue.HeadArrived += HandleHeadArrived;
        tottleQueue.Left += tottle =>
        {
            if (collecting?.Figure == tottle) collecting.Stop();
        };
    }

    protected override void OnStarted()
    {
        CallEvery(CheckInterval, CheckAndRequeueTottles);
        // The first picture comes before the food, which is in none yet.
        CallAfter(.5f, Menu_PSTP.Preload);
    }

    // As the child sees it, for figures are carried nearer to the viewer than what they are taken to.
    bool IsInFrontOf(TSG_Tottle tottle, Transform target)
    {
        Vector3 eye = Camera.For(this).Transform.Position;
        Vector3 feet = tottle.Transform.Position;
        Vector3 targetPosition = target.Position;
        var seen = Vector3.Lerp(eye, targetPosition, (feet.Z - eye.Z) / (targetPosition.Z - eye.Z)) with { Z = targetPosition.Z };
        return IsWithinProximity(feet with { Y = Math.Clamp(seen.Y, feet.Y, feet.Y + ChinHeight) }, seen, 1, 1);
    }

    void HandleHeadArrived(TSG_Tottle head)
    {
        if (foodPoint.Attached is not null) TottlePickUpFood();
        // Nobody else waits, and he lets the server know.
        else if (tottleQueue.Count == 1) head.WaveAt(server.Transform);
    }

    // One order at a time: as long as there is one, asking again only hurries it on.
    void SpawnFood(AttachPoint shelf)
    {
        if (foodPoint.Attached is not null)
        {
            if (tottleQueue.Count == 0) Log.Warning("No tottles in queue or no food available to pick up.");
            TottlePickUpFood();
        }
        else if (shelf.Attached is BaseProp ready) ServerPickUpFood(ready, shelf);
        else if (server.HasEmptyHands() && foodHoldPoint.Attached is null) ServerPickUpFood(MakeFood(shelf), shelf);
    }

    BaseProp MakeFood(AttachPoint shelf)
    {
        var item = Chance.Pick(foodPrefabs).Object.Copy(Transform, shelf.Transform.Position, Quaternion.Identity, isActive: true)
            .Require<BaseProp>();
        PlaySoundOnTransform(SFX.rem_mobbi_item_appear, Transform);
        item.AddAttachPoint(target);
        item.AddAttachPoints(sceneController.Tottles.Select(tottle => HoldPointFor(item, tottle)).OfType<AttachPoint>());
        shelf.Attach(item);
        item.Transform.PunchScale(new(.5f), .4f, vibrato: 5);
        return item;
    }

    void ServerPickUpFood(BaseProp order, AttachPoint shelf)
    {
        if (!server.IsBusy) server.Do(task => Serve(task, order, shelf));
    }

    IEnumerator<Wait> Serve(FigureTask task, BaseProp order, AttachPoint shelf)
    {
        try
        {
            // Tapped with food in hand, he would eat it.
            server.IsTouchable = false;
            // Any nearer, and his head would be in the shelf.
            yield return task.Seek(shelf.Transform, 1, cancelCondition: () => !shelf.IsOccupiedBy(order));
            if (!shelf.IsOccupiedBy(order)) yield break;
            order.IsTouchable = false;
            Hand(order, to: IsJuice(order) ? server.JuiceHoldPoint! : foodHoldPoint);
            yield return task.Seek(foodPoint.Transform, 1);
            if (!order.IsAlive) yield break;
            Hand(order, to: foodPoint);
            PlaySoundOnTransform(SFX.rem_brick_click, Transform);
            order.IsTouchable = true;
            TottlePickUpFood();
        }
        finally
        {
            server.IsTouchable = true;
            server.WhenIdle(() => server.TurnTo(Camera.For(this).Transform));
        }
    }

    void TottlePickUpFood()
    {
        if (foodPoint.Attached is not BaseProp order || collecting is { IsRunning: true } || tottleQueue.Head is { IsDragging: true }
            || tottleQueue.CallNext() is not { } customer) return;
        // A child has fed this one already: the order waits for the next.
        if (!customer.HasEmptyHands()) SendToTable(customer);
        else collecting = customer.Do(task => Collect(task, customer, order));
    }

    IEnumerator<Wait> Collect(FigureTask task, TSG_Tottle customer, BaseProp order)
    {
        bool IsOff() => !foodPoint.IsOccupiedBy(order) || !customer.HasEmptyHands();

        yield return task.Seek(foodPoint.Transform, 1.5f, cancelCondition: IsOff);
        yield return task.TurnTo(foodPoint.Transform);
        if (IsOff()) yield break;
        Hand(order, to: HoldPointFor(order, customer)!);
        SendToTable(customer);
        hasHandedOver = true;
    }

    void SendToTable(TSG_Tottle customer)
    {
        tottleQueue.Leave(customer);
        SeatTottleAtChair(customer);
    }

    static AttachPoint? HoldPointFor(BaseProp item, TSG_Tottle tottle) => IsJuice(item) ? tottle.JuiceHoldPoint : tottle.FoodHoldPoint;

    static void Hand(BaseProp item, AttachPoint to)
    {
        item.Detach();
        item.AttachToPoint(to);
    }

    IEnumerator<Wait> TakeSeat(FigureTask task, TSG_Tottle tottle)
    {
        while (FreeChair is { } seat)
        {
            try
            {
                chosenChairs.Add(seat);
                tottle.SteeredAiAgent?.RemoveObstacles(stoolObstacles);
                yield return task.Seek(seat.Transform, 1.5f);
                if (!seat.IsAvailable) continue;
                yield return task.JumpOnto(seat);
                yield break;
            }
            finally { chosenChairs.Remove(seat); }
        }
        yield return task.Step(onComplete => tottle.Wander(1, doOnComplete: onComplete));
        yield return task.TurnTo(Camera.For(this).Transform);
    }

    // An order waits until somebody takes it, for a child may carry off whoever is on the way. Once a first one has been handed over,
    // guests who stand about queue again, in this visit and all later ones.
    void CheckAndRequeueTottles()
    {
        TottlePickUpFood();
        if (!hasHandedOver) return;
        foreach (var guest in sceneController.trainStopTottles)
        {
            if (guest is not { IsIdle: true, IsBusy: false, IsDragging: false }) continue;
            if (guest.HasEmptyHands() && !IsQueued(guest)) guest.Do(task => QueueAgain(task, guest));
            // Food can be eaten standing, but juice cannot be drunk so.
            else if (guest.JuiceHoldPoint?.Attached is BaseProp { IsDragging: false } && FreeChair is not null) SeatTottleAtChair(guest);
        }
    }

    IEnumerator<Wait> QueueAgain(FigureTask task, TSG_Tottle guest)
    {
        if (guest.AttachPoint is { } seat)
        {
            guest.SteeredAiAgent?.AddObstacles(stoolObstacles);
            yield return guest.JumpDown(task, seat.Transform.Position.Add(z: -1));
            guest.StandUp();
            yield return task.Idle();
        }
        // A queue sends nobody who is busy.
        task.Stop();
        if (Chance.Value > .5f) AddToQueue(guest);
        else Toilet.AddToQueue(guest);
    }
}
