using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Café counter. The player orders food, the server brings it, and the first figure in the queue takes it to a chair. Figures that have
/// finished queue again, here or at the toilet.
/// </summary>
public class FoodCounter_PSTP : Component
{
    // Interval between two checks for figures that can be served or can queue again, in seconds.
    const float CheckInterval = 3;

    /// <summary>Inactive prefabs of the food and drinks on the menu. Created on first use.</summary>
    public List<BaseProp> foodPrefabs { get => field ??= Menu_PSTP.CreatePrefabs(this); set; }

    /// <summary>Attach point on the café's shelf where ordered food appears.</summary>
    public AttachPoint? spawnPoint;

    /// <summary>Attach point on the counter where food waits for a guest.</summary>
    public AttachPoint foodPoint = null!;

    /// <summary>Attach points on the café's chairs. Figures take the first free one.</summary>
    public AttachPoint[] chair = [];

    /// <summary>Attach point in the server's hand for food. He carries drinks in the other hand.</summary>
    public AttachPoint foodHoldPoint = null!;

    public readonly FigureQueue<TSG_Tottle> tottleQueue = new();

    public TSG_Tottle server = null!;

    /// <summary>Attach point in the café's bin. Food that is dropped there disappears.</summary>
    public AttachPoint target = null!;

    public AgentObstacle[] stoolObstacles = [];

    public SceneController_PSTP sceneController = null!;

    readonly CafeKitchen kitchen;
    readonly CafeSeating seating;
    readonly IdleGuests idleGuests;
    FigureTask? collecting;
    bool hasHandedOver;

    public FoodCounter_PSTP()
    {
        kitchen = new(this);
        seating = new(this);
        idleGuests = new(this, seating);
    }

    public List<Transform> queuePositions => tottleQueue.Places;

    Toilet_PSTP Toilet => sceneController.toilet;

    protected override void OnCreated()
    {
        tottleQueue.HeadArrived += HandleHeadArrived;
        tottleQueue.Left += guest =>
        {
            if (collecting?.Figure == guest) collecting.Stop();
        };
    }

    void HandleHeadArrived(TSG_Tottle guest)
    {
        if (foodPoint.Attached is not null) TottlePickUpFood();
        // If no other figure is waiting, the first figure waves to the server.
        else if (tottleQueue.Count == 1) guest.WaveAt(server.Transform);
    }

    protected override void OnStarted()
    {
        const float MenuPreloadDelay = .5f;
        CallEvery(CheckInterval, CheckAndRequeueTottles);
        // Food is not visible at the start, so its models are built after the first frames.
        CallAfter(MenuPreloadDelay, Menu_PSTP.PreloadModels);
    }

    // Offers the order again if the player has dragged the guest away. After the first order has been handed over, this also makes idle
    // figures queue again.
    void CheckAndRequeueTottles()
    {
        TottlePickUpFood();
        if (!hasHandedOver) return;
        foreach (var guest in sceneController.trainStopTottles)
            if (guest is { IsIdle: true, IsBusy: false, IsDragging: false }) idleGuests.AssignTask(guest);
    }

    public static bool IsJuice(BaseProp? item) => item.AliveOrNull() is Juice_TSG;

    /// <summary>Returns the attach point in a guest's hand for the given item: the left hand for drinks, the right hand for food.</summary>
    internal static AttachPoint? GetHoldPoint(BaseProp item, TSG_Tottle guest) =>
        IsJuice(item) ? guest.JuiceHoldPoint : guest.FoodHoldPoint;

    internal static void Hand(BaseProp item, AttachPoint to)
    {
        item.Detach();
        item.AttachToPoint(to);
    }

    /// <summary>
    /// Whether two positions are close to each other in x and y, with the first at most <paramref name="maxZOffset"/> behind the second.
    /// </summary>
    /// <param name="xyThreshold">Maximum distance in the xy plane, in units.</param>
    /// <param name="maxZOffset">Maximum distance behind the second position, in units.</param>
    public static bool IsWithinProximity(Vector3 from, Vector3 to, float xyThreshold, float maxZOffset) =>
        from.Z - to.Z < maxZOffset && Vector2.Distance(from.AsVector2(), to.AsVector2()) < xyThreshold;

    /// <summary>Orders a random dish. Has no effect while the train is away.</summary>
    public void SpawnRandomFood()
    {
        // The player can still touch the café while the train is leaving, but dishes are no longer cleared away then.
        if (!sceneController.IsActiveScene) return;
        if (foodPrefabs.Count > 0 && spawnPoint is not null) kitchen.SpawnFood(spawnPoint);
        else Log.Warning("No food prefabs assigned or spawn point is missing!");
    }

    public void AddToQueue(TSG_Tottle guest) => tottleQueue.Join(guest);

    public void MoveTottlesInQueue() => tottleQueue.MoveUp();

    public void LeaveQueues(TSG_Tottle guest)
    {
        tottleQueue.Leave(guest);
        Toilet.tottleQueue.Leave(guest);
    }

    public bool IsQueued(TSG_Tottle guest) => tottleQueue.Contains(guest) || Toilet.tottleQueue.Contains(guest);

    /// <summary>Makes a dragged figure join a queue when the player holds it in front of the toilet or the counter.</summary>
    public void HandleDragUpdate(ITouchable touchable, PointerEvent eventData)
    {
        if (!sceneController.IsActiveScene || touchable is not TSG_Tottle { IsAttachedToTrain: false } guest) return;
        if (GuestPlacement.IsInFrontOf(guest, Toilet.toiletPoint.Transform) && guest.HasEmptyHands()) Toilet.AddToQueue(guest);
        if (GuestPlacement.IsInFrontOf(guest, Transform) && !guest.IsAttached) AddToQueue(guest);
    }

    public void SeatTottleAtChair(TSG_Tottle guest)
    {
        if (!guest.IsAttached) guest.StartTask(task => seating.TakeSeat(task, guest));
    }

    /// <summary>Removes all food and drinks, even from the hands of figures.</summary>
    public void CleanupFoodEvents()
    {
        foreach (var dish in Scenes.FindAll<Dish>())
        {
            dish.Detach();
            dish.Object.Destroy();
        }
    }

    /// <summary>Calls the next guest to collect the food on the counter. Has no effect while a guest is on the way.</summary>
    internal void TottlePickUpFood()
    {
        if (foodPoint.Attached is not BaseProp order) return;
        if (collecting is { IsRunning: true } || tottleQueue.Head is { IsDragging: true }) return;
        if (tottleQueue.CallNext() is not { } guest) return;
        // The player has already given this figure something, so the order is kept for the next guest.
        if (!guest.HasEmptyHands()) SendToTable(guest);
        else collecting = guest.StartTask(task => Collect(task, guest, order));
    }

    void SendToTable(TSG_Tottle guest)
    {
        tottleQueue.Leave(guest);
        SeatTottleAtChair(guest);
    }

    IEnumerator<Wait> Collect(FigureTask task, TSG_Tottle guest, BaseProp order)
    {
        bool IsCancelled() => !foodPoint.IsOccupiedBy(order) || !guest.HasEmptyHands();

        yield return task.Seek(foodPoint.Transform, stoppingDistance: 1.5f, cancelCondition: IsCancelled);
        yield return task.TurnTo(foodPoint.Transform);
        if (IsCancelled()) yield break;
        Hand(order, to: GetHoldPoint(order, guest)!);
        SendToTable(guest);
        hasHandedOver = true;
    }
}
