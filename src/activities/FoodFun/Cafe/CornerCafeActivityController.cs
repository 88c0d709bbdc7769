namespace Mobbi.FoodFun;

/// <summary>
/// Café controller. Sends passers-by across the square and the sports car around it, and keeps track of customers at the table and the
/// counter.
/// </summary>
public sealed class CornerCafeActivityController : AbstractSceneController<CornerCafeActivityController>
{
    public enum AudioId { time_out_prompt }

    /// <summary>Squared distance within which a character counts as standing on a floor mark.</summary>
    const float MarkDistanceSquared = .2f;

    public Mixer MixerStation = null!;
    public Oven OvenStation = null!;

    /// <summary>Serving point on the baker's side of the counter.</summary>
    public ServingPoint TakeAwayServingPoint = null!;

    /// <summary>Serving point on the waiter's side of the counter. Shares its item with <see cref="TakeAwayServingPoint"/>.</summary>
    public ServingPoint StaffTakeAwayServingPoint = null!;

    public ServingTable ServingTable = null!;
    public SnapPegTable[] SnapPegsAtTable = [];
    public Transform TakeAwayFloorMark = null!;
    public Transform itemDragPlaneRef = null!;

    /// <summary>Floor marks where the waiter stands to invite passers-by.</summary>
    public Transform[] EncourageCustomersFloorMarks = [];

    public BehindTheCafeTrigger behindTheCafe = null!;
    public BakingStaff Grandma = null!;
    public WaitingStaff Grandchild = null!;

    /// <summary>Waypoints of each path that passers-by take across the square. All paths start and end off-screen.</summary>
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

    /// <summary>Customers sitting at the café table, in seat order.</summary>
    public List<CafeCustomer> SittingCustomers =>
        [.. SnapPegsAtTable.Select(static seat => seat.AttachedItem).OfType<CafeCustomer>()];

    /// <summary>Takeaway customer at the counter or on the way there, or null if there is none.</summary>
    public CafeCustomer? TakeAwayCustomer { get => field.AliveOrNull(); set; }

    /// <summary><see cref="TakeAwayCustomer"/> once this customer has reached the counter, or null.</summary>
    public CafeCustomer? ArrivedTakeAwayCustomer { get => field.AliveOrNull(); set; }

    /// <summary>Whether the baker makes a drink next. She alternates between food and drinks, starting with food.</summary>
    public bool IsDrinkNext { get; private set; }

    /// <summary>
    /// Number of free food spots on the table, minus the number of seated customers already holding something. Can be negative.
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

    /// <summary>Prompts an idle player: the baker waves. The waiter and the food have their own prompts.</summary>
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

    /// <summary>Handles food being served at the table. If the food is fresh, the customer who has eaten the least cheers.</summary>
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
