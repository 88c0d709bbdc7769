namespace Mobbi.AmusementPark;

/// <summary>
/// A tap on whoever serves, or on the customer, brings one dish from the kitchen onto the counter, and from there into a hand.
/// </summary>
sealed class FoodStand : Station
{
    /// <summary>In the kitchen, and on the counter.⧉2</summary>
    public AttachPoint spawnOrderPoint = null!;
    public AttachPoint orderUpPoint = null!;

    /// <summary>Sleeping dishes, to be copied.</summary>
    public List<BaseProp> orders = [];

    public event Action<BaseProp>? OnSpawnOrder, OnPickUpOrder;

    public FoodServer? Server => attendant;

    /// <summary>The customer is whoever stands on the first spot.</summary>
    public MobbiTottle? Served => spots[0].Attached as MobbiTottle;

    public BaseProp SpawnOrder(BaseProp? template)
    {
        var order = (template ?? Chance.Pick(orders)).Object.Copy(spawnOrderPoint.Transform, Vector3.Zero, isActive: true)
            .Require<BaseProp>();
        OnSpawnOrder?.Invoke(order);
        return order;
    }

    /// <summary>Has one order made at a time.</summary>
    public bool GetOrder()
    {
        if (Server is not { } server || !orderUpPoint.IsAvailable || server.IsBusy) return false;
        if (spawnOrderPoint.IsAvailable) SpawnOrder(null).AttachToPoint(spawnOrderPoint);
        if (spawnOrderPoint.Attached is not BaseProp order) return false;
        server.Do(task => Serve(task, server, order));
        return true;
    }

    /// <summary>The customer takes what is on the counter, as soon as he has time and a hand free.</summary>
    public bool PickUpOrder()
    {
        if (orderUpPoint.Attached is not BaseProp order || Served is not { } customer || !customer.CanHoldProp(order)) return false;
        customer.WhenIdle(() =>
        {
            // Meanwhile a finger may have taken either.
            if (!order.IsAlive() || order.AttachPoint != orderUpPoint || Served != customer
                || customer.GetHoldPointFor(order, onlyIfAvailable: true) is not { } hand) return;
            OnPickUpOrder?.Invoke(order);
            order.Detach();
            order.AttachToPoint(hand);
        });
        return true;
    }

    public void GreetCustomer(MobbiTottle? customer)
    {
        if (Server is not { } server || customer is null) return;
        customer.WaveAt(server.HeadTransform);
        After(.4f, () => server.WaveAt(customer.HeadTransform));
    }

    public bool IsOrder(BaseProp? prop) => prop is not null && prop == orderUpPoint.Attached;

    protected override void OnStarted() => Server?.OnTap += HandleServerTap;

    protected override void OnDestroyed() => Server?.OnTap -= HandleServerTap;

    void HandleServerTap(ITouchable touched)
    {
        if (GetOrder()) Server?.IsTapHandled = true;
    }

    IEnumerator<Wait> Serve(FigureTask task, FoodServer server, BaseProp order)
    {
        orderUpPoint.ReserveFor(order);
        order.IsTouchable = false;
        server.IsTouchable = false;
        try
        {
            yield return task.TurnTo(spawnOrderPoint.Transform);
            yield return task.Gesture(server.PickUp);
            yield return Wait.Seconds(.25f);
            order.Detach();
            order.AttachToPoint(server.GetHoldPointFor(order, false));
            yield return task.TurnTo(spots[0].Transform);
            yield return task.Gesture(() => PutOnCounter(order));
        }
        finally
        {
            server.IsTouchable = true;
            if (order.IsAlive())
            {
                // Whatever came between, it does not stay in the hand.
                if (order.AttachPoint is PropHoldPoint) PutOnCounter(order);
                if (order.AttachPoint != orderUpPoint) orderUpPoint.CancelReservationFor(order);
                order.IsTouchable = true;
            }
        }
        PickUpOrder();
    }

    bool PutOnCounter(BaseProp order)
    {
        order.Detach();
        order.AttachToPoint(orderUpPoint);
        return true;
    }
}
