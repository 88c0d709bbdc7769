namespace Mobbi.AmusementPark;

/// <summary>
/// Food stand for one customer at a time. When the player taps the cook or the customer, the cook serves a dish, and the customer picks it
/// up from the counter.
/// </summary>
sealed class FoodStand : Station
{
    /// <summary>Point that customers pass on their way to the stand, so that they do not walk through the crank of the carousel.</summary>
    public Transform approach = null!;

    /// <summary>Attach point in the kitchen, where ordered dishes spawn.</summary>
    public AttachPoint spawnOrderPoint = null!;

    /// <summary>Attach point on the counter, where the customer picks up an ordered dish.</summary>
    public AttachPoint orderUpPoint = null!;

    /// <summary>Prefabs of the dishes on offer.</summary>
    public List<BaseProp> orders = [];

    /// <summary>Raised when an ordered dish spawns in the kitchen.</summary>
    public event Action<BaseProp>? OnSpawnOrder;

    /// <summary>Raised when the customer picks up an ordered dish from the counter.</summary>
    public event Action<BaseProp>? OnPickUpOrder;

    public FoodServer? Server => attendant;

    /// <summary>Customer at the food stand, or null if there is none.</summary>
    public MobbiTottle? Served => spots[0].Attached as MobbiTottle;

    protected override void OnStarted() => Server?.OnTap += HandleServerTap;

    protected override void OnDestroyed() => Server?.OnTap -= HandleServerTap;

    /// <summary>Spawns an ordered dish in the kitchen, and returns it.</summary>
    /// <param name="template">Prefab of the dish, or null for a random one.</param>
    public BaseProp SpawnOrder(BaseProp? template)
    {
        var prefab = template ?? GameRandom.Pick(orders);
        var order = prefab.Object.Copy(spawnOrderPoint.Transform, Vector3.Zero, isActive: true).Require<BaseProp>();
        OnSpawnOrder?.Invoke(order);
        return order;
    }

    /// <summary>Makes the cook serve a dish. Returns false if the cook is busy or the counter is occupied.</summary>
    public bool GetOrder() => TryServe();

    bool TryServe()
    {
        if (Server is not { } server || !orderUpPoint.IsAvailable || server.IsBusy) return false;
        if (spawnOrderPoint.IsAvailable) SpawnOrder(null).AttachToPoint(spawnOrderPoint);
        if (spawnOrderPoint.Attached is not BaseProp order) return false;
        server.StartTask(task => ServeOrder(task, server, order));
        return true;
    }

    IEnumerator<Wait> ServeOrder(FigureTask task, FoodServer server, BaseProp order)
    {
        orderUpPoint.ReserveFor(order);
        order.IsTouchable = false;
        server.IsTouchable = false;
        try
        {
            yield return task.TurnTo(spawnOrderPoint.Transform);
            yield return task.PlayGesture(server.PickUp);
            yield return Wait.Seconds(.25f);
            order.Detach();
            order.AttachToPoint(server.GetHoldPointFor(order, onlyIfAvailable: false));
            yield return task.TurnTo(spots[0].Transform);
            PutOnCounter(order);
            yield return task.WaitUntilReady();
        }
        finally
        {
            server.IsTouchable = true;
            if (order.IsAlive())
            {
                // If the cook was interrupted, put the order onto the counter, so that it does not stay in the cook's hand.
                if (order.AttachPoint is PropHoldPoint) PutOnCounter(order);
                if (order.AttachPoint != orderUpPoint) orderUpPoint.CancelReservationFor(order);
                order.IsTouchable = true;
            }
        }
        PickUpOrder();
    }

    void PutOnCounter(BaseProp order)
    {
        order.Detach();
        order.AttachToPoint(orderUpPoint);
    }

    /// <summary>
    /// Makes the customer pick up the dish from the counter, as soon as the customer is idle. Returns false if there is no dish, or if the
    /// customer cannot hold it.
    /// </summary>
    public bool PickUpOrder()
    {
        if (orderUpPoint.Attached is not BaseProp order) return false;
        if (Served is not { } customer || !customer.CanHoldProp(order)) return false;
        customer.WhenIdle(() => HandOver(order, customer));
        return true;
    }

    void HandOver(BaseProp order, MobbiTottle customer)
    {
        // The player may have taken the order or the customer away in the meantime.
        bool isOnCounter = order.IsAlive() && order.AttachPoint == orderUpPoint;
        if (!isOnCounter || Served != customer) return;
        if (customer.GetHoldPointFor(order, onlyIfAvailable: true) is not { } hand) return;
        OnPickUpOrder?.Invoke(order);
        order.Detach();
        order.AttachToPoint(hand);
    }

    /// <summary>Makes the customer and the cook wave at each other.</summary>
    public void GreetCustomer(MobbiTottle? customer)
    {
        if (Server is not { } server || customer is null) return;
        customer.WaveAt(server.HeadTransform);
        After(.4f, () => server.WaveAt(customer.HeadTransform));
    }

    /// <summary>Whether a prop is the ordered dish on the counter.</summary>
    public bool IsOrder(BaseProp? prop) => prop is not null && prop == orderUpPoint.Attached;

    void HandleServerTap(ITouchable touched)
    {
        if (TryServe()) Server?.IsTapHandled = true;
    }
}
