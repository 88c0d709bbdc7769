namespace Mobbi.FoodFun;

/// <summary>Runs the café: sends passers-by over the square and a car round it, and knows who sits, queues and holds what.</summary>
public sealed class CornerCafeActivityController : AbstractSceneController<CornerCafeActivityController>
{
    public enum AudioId { time_out_prompt }

    /// <summary>The square of the distance within which somebody stands at a mark.</summary>
    const float MarkDistanceSquared = .2f;

    public Mixer MixerStation = null!;
    public Oven OvenStation = null!;

    /// <summary>The counter from the baker's side and from the waiter's. Both have the same item spot.⧉2</summary>
    public ServingPoint TakeAwayServingPoint = null!;
    public ServingPoint StaffTakeAwayServingPoint = null!;

    public ServingTable ServingTable = null!;
    public SnapPegTable[] SnapPegsAtTable = [];
    public Transform TakeAwayFloorMark = null!;
    public Transform itemDragPlaneRef = null!;

    /// <summary>Where the waiter invites passers-by.</summary>
    public Transform[] EncourageCustomersFloorMarks = [];

    public BehindTheCafeTrigger behindTheCafe = null!;
    public BakingStaff Grandma = null!;
    public WaitingStaff Grandchild = null!;

    /// <summary>The way points of each path. All begin and end outside the picture.</summary>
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

    readonly List<CafeCustomer> sittingCustomers = [];

    public IReadOnlyList<KitchenStation> KitchenStations { get; private set; } = [];

    public List<ICanHoldItem> CanHoldItemPeople { get; } = [];

    /// <summary>In the order of the seats.</summary>
    public List<CafeCustomer> SittingCustomers
    {
        get
        {
            sittingCustomers.Clear();
            foreach (var seat in SnapPegsAtTable)
                if (seat.AttachedItem is CafeCustomer guest) sittingCustomers.Add(guest);
            return sittingCustomers;
        }
    }

    /// <summary>Who is on the way to the counter, or stands there.</summary>
    public CafeCustomer? TakeAwayCustomer { get => field.OrNull(); set; }

    /// <summary>The same, once there.</summary>
    public CafeCustomer? ArrivedTakeAwayCustomer { get => field.OrNull(); set; }

    /// <summary>After a drink, and at first, the baker makes something to eat; after that a drink.</summary>
    public bool IsDrinkNext { get; private set; }

    /// <summary>Empty spots on the table, less one for each guest who holds something. It can be below 0.</summary>
    public int FreeSpotsForFoodOnTable =>
        ServingTable.ItemRefs.Count(static target => target.Children.Count == 0) - SittingCustomers.Count(static guest =>
        !guest.HasEmptyHands);

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        Grandma.HandleTimeOut();
    }

    /// <summary>The baker's turn among those who prompt; the waiter and all food have theirs too.</summary>
    public override void HandleTimeOut() => Grandma.HandleTimeOut();

    public void PlayPromptClip() => PlayAudio(AudioId.time_out_prompt);

    public SnapPegTable? GetAvailableSitPeg() => Array.Find(SnapPegsAtTable, static seat => seat.AttachedItem is null);

    public FoodItem SpawnReadyFoodItem() => Spawn<FoodItem>(Chance.Pick(readyFoodItemPrefabs));

    public DrinkItem SpawnNewDrink() => Spawn<DrinkItem>(Chance.Pick(drinkItemPrefabs));

    public T Spawn<T>(SceneObject template) where T : Component => template.Copy(isActive: true).Require<T>();

    public void FoodServedOnCounter()
    {
        IsDrinkNext = TakeAwayServingPoint.Item is not DrinkItem;
        if (TakeAwayCustomer is { } customer)
        {
            if (IsAt(customer, TakeAwayFloorMark)) customer.Happy();
        }
        else if (IsAt(Grandchild, StaffTakeAwayServingPoint.StandingPlace)) Grandchild.Happy();
    }

    /// <summary>Fresh food cheers whoever has had least.</summary>
    public void FoodServedOnTable(FoodItem food)
    {
        if (food.Servings == 2) SittingCustomers.MinBy(static guest => guest.BytesTaken)?.Happy();
    }

    public void TakeawayCustomerArrived(CafeCustomer customer)
    {
        ArrivedTakeAwayCustomer = customer;
        if (TakeAwayServingPoint.Item is not FoodItem) Grandma.ServeTakeAwayCustomer();
    }

    protected override void OnStarted()
    {
        KitchenStations = [MixerStation, OvenStation, TakeAwayServingPoint, StaffTakeAwayServingPoint, ServingTable];
        RegisterTimeOutHandler(Grandchild);
        Run(PedestrianCoroutine());
        Run(SportsCarCoroutine());
        base.OnStarted();
    }

    static bool IsAt(Component figure, Transform mark) =>
        Vector3.DistanceSquared(figure.Transform.Position, mark.Position) < MarkDistanceSquared;

    /// <summary>In turn, but without those who are about already: nobody meets himself.</summary>
    static SceneObject NextInTurn(SceneObject[] people, ref int turn)
    {
        for (int i = 0; i < people.Length; i++)
        {
            var next = people[turn++ % people.Length];
            if (!Scenes.FindAll<CafeCustomer>().Exists(customer => customer.Name == next.Name)) return next;
        }
        return people[turn++ % people.Length];
    }

    IEnumerator<Wait> PedestrianCoroutine()
    {
        Chance.Shuffle(pedestrianPrefabs);
        int turn = 0;
        while (true)
        {
            while (!IsActiveScene) yield return Wait.Seconds(1);
            var path = Chance.Pick(PedestrianPaths);
            var pedestrian = NextInTurn(pedestrianPrefabs, ref turn).Copy(at: path[0], isActive: true)
                .Require<CafeCustomer>();
            pedestrian.AddSnapPegs(SnapPegsAtTable);
            pedestrian.WalkPath(path);
            yield return Wait.Seconds(pedestrianInterval);
        }
    }

    IEnumerator<Wait> SportsCarCoroutine()
    {
        float drive = squareRadius * MathF.PI / SportsCar.Speed;
        Chance.Shuffle(driverPrefabs);
        int turn = 0;
        while (true)
        {
            var passenger = Spawn<CafeCustomer>(NextInTurn(driverPrefabs, ref turn));
            SportsCar.DriveAround(squareCenter.Position, squareRadius, Chance.Happens(.5f) ? -1 : 1, passenger);
            yield return Wait.Seconds(drive * Chance.Range(1.1f, 2));
        }
    }
}
