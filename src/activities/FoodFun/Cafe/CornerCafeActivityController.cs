namespace Mobbi.FoodFun;

/// <summary>
/// Controller of the café. Creates the passers-by who cross the square and the sports car that drives around it, and manages the customers
/// at the table and the counter.
/// </summary>
public sealed class CornerCafeActivityController : AbstractSceneController<CornerCafeActivityController>
{
    public enum AudioId { time_out_prompt }

    /// <summary>Squared distance from a floor mark within which a character counts as standing on the mark.</summary>
    const float MarkDistanceSquared = .2f;

    public Mixer MixerStation = null!;
    public Oven OvenStation = null!;

    /// <summary>Serving point on the baker's side of the counter.</summary>
    public ServingPoint TakeAwayServingPoint = null!;

    /// <summary>Serving point on the waiter's side of the counter. Both serving points share the spot for the item.</summary>
    public ServingPoint StaffTakeAwayServingPoint = null!;

    public ServingTable ServingTable = null!;
    public SnapPegTable[] SnapPegsAtTable = [];
    public Transform TakeAwayFloorMark = null!;
    public Transform itemDragPlaneRef = null!;

    /// <summary>Floor marks from which the waiter invites passers-by.</summary>
    public Transform[] EncourageCustomersFloorMarks = [];

    public BehindTheCafeTrigger behindTheCafe = null!;
    public BakingStaff Grandma = null!;
    public WaitingStaff Grandchild = null!;

    /// <summary>Waypoints of each path on which passers-by cross the square. All paths start and end off the screen.</summary>
    public Vector3[][] PedestrianPaths = [];

    public SceneObject[] pedestrianPrefabs = [];
    public SceneObject[] driverPrefabs = [];
    public SceneObject[] drinkItemPrefabs = [];
    public SceneObject[] OvenFoodItemPrefabs = [];
    public SceneObject[] readyFoodItemPrefabs = [];
    public float pedestrianInterval = 8;
    public SportsCar SportsCar = null!;
    public Transform squareCenter = null!;
    public float squareRadius = 15;

    public IReadOnlyList<KitchenStation> KitchenStations { get; private set; } = [];

    public List<ICanHoldItem> CanHoldItemPeople { get; } = [];

    /// <summary>Customers who sit at the café's table, in the order of their seats.</summary>
    public List<CafeCustomer> SittingCustomers =>
        [.. SnapPegsAtTable.Select(static seat => seat.AttachedItem).OfType<CafeCustomer>()];

    /// <summary>Takeaway customer who is at the café's counter or on the way there, or null.</summary>
    public CafeCustomer? TakeAwayCustomer { get => field.AliveOrNull(); set; }

    /// <summary>The <see cref="TakeAwayCustomer"/> if this customer has reached the counter, otherwise null.</summary>
    public CafeCustomer? ArrivedTakeAwayCustomer { get => field.AliveOrNull(); set; }

    /// <summary>Whether the baker's next product is a drink. Food and drinks alternate, starting with food.</summary>
    public bool IsDrinkNext { get; private set; }

    /// <summary>
    /// Number of free spots for food on the table, minus the number of seated customers who already hold something. Can be negative.
    /// </summary>
    public int FreeSpotsForFoodOnTable
    {
        get
        {
            int freeSpots = ServingTable.ItemRefs.Count(static spot => spot.Children.Count == 0);
            int customersWithFood = SittingCustomers.Count(static customer => !customer.HasEmptyHands);
            return freeSpots - customersWithFood;
        }
    }

    protected override void OnStarted()
    {
        KitchenStations = [MixerStation, OvenStation, TakeAwayServingPoint, StaffTakeAwayServingPoint, ServingTable];
        RegisterTimeOutHandler(Grandchild);
        var traffic = new CafeTraffic(this);
        RunCoroutine(traffic.SendPedestrians());
        RunCoroutine(traffic.SendSportsCars());
        base.OnStarted();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        Grandma.HandleTimeOut();
    }

    /// <summary>
    /// Makes the baker wave. Called when the player has been idle. The waiter and the food items handle idle prompts on their own.
    /// </summary>
    public override void HandleTimeOut() => Grandma.HandleTimeOut();

    public void PlayPromptClip() => PlayAudio(AudioId.time_out_prompt);

    public SnapPegTable? GetAvailableSitPeg() => Array.Find(SnapPegsAtTable, static seat => seat.AttachedItem is null);

    public FoodItem SpawnReadyFoodItem() => Spawn<FoodItem>(GameRandom.Pick(readyFoodItemPrefabs));

    public DrinkItem SpawnNewDrink() => Spawn<DrinkItem>(GameRandom.Pick(drinkItemPrefabs));

    public T Spawn<T>(SceneObject template) where T : Component => template.Copy(isActive: true).Require<T>();

    public void FoodServedOnCounter()
    {
        IsDrinkNext = TakeAwayServingPoint.Item is not DrinkItem;
        if (TakeAwayCustomer is { } customer)
        {
            if (IsAt(customer, TakeAwayFloorMark)) customer.LookHappy();
        }
        else if (IsAt(Grandchild, StaffTakeAwayServingPoint.StandingPlace)) Grandchild.LookHappy();
    }

    static bool IsAt(Component character, Transform mark) =>
        Vector3.DistanceSquared(character.Transform.Position, mark.Position) < MarkDistanceSquared;

    /// <summary>Called when food is put on the table. If the food is fresh, the customer who has eaten the least cheers.</summary>
    public void FoodServedOnTable(FoodItem food)
    {
        if (food.IsUntouched) SittingCustomers.MinBy(static customer => customer.BytesTaken)?.LookHappy();
    }

    public void TakeawayCustomerArrived(CafeCustomer customer)
    {
        ArrivedTakeAwayCustomer = customer;
        if (TakeAwayServingPoint.Item is not FoodItem) Grandma.ServeTakeAwayCustomer();
    }
}
