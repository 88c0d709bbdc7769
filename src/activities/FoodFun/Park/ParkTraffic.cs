namespace Mobbi.FoodFun;

/// <summary>
/// Controls when customers arrive in the park and leave. New customers go to the pizza stall if there is room, or else stroll through the
/// background.
/// </summary>
sealed class ParkTraffic(PizzaParkController park)
{
    /// <summary>Squared distance within which a customer counts as being at a start point.</summary>
    const float StartDistanceSquared = .05f;

    /// <summary>Off-screen positions where customers arrive and leave.</summary>
    readonly List<Vector3> startPoints = [.. park.customers.Select(static customer => customer.Transform.Position)];

    bool IsStallFree => !park.zDrags.Any(static lane => lane.IsCustomerToTheRight()) && park.stall.IsCounterFree;

    public Vector3 PickStartPoint() => GameRandom.Pick(startPoints);

    /// <summary>Places three kids on the slide and the swing, and sends two customers to the pizza stall.</summary>
    public void ChooseFirstCustomers()
    {
        GameRandom.Shuffle(park.customers);
        PizzaCustomer[] kids = [.. park.customers.Where(static customer => customer.IsKid).Take(3)];
        PizzaCustomer[] buyers = [.. park.customers.Except(kids).Take(2)];
        var kidOnSwing = kids[1];
        park.slide.Initialize(kids.Except([kidOnSwing]));
        kidOnSwing.SitOn(park.swing.GetAvailableOccupyPeg(random: false)!);
        foreach (var kid in kids) park.RegisterTimeOutHandler(kid);
        SendToStall(buyers[0]);
        SendToQueue(buyers[1]);
    }

    void SendToStall(PizzaCustomer customer) => customer.Motions.GoTo(park.stall.FloorPeg2.Transform.Position, () =>
    {
        customer.SitOn(park.stall.FloorPeg2);
        GreetChef(customer);
    });

    void GreetChef(PizzaCustomer customer)
    {
        customer.TurnTo(park.pizzaGuy.Transform);
        customer.WaveAt(park.pizzaGuy.HeadTransform);
    }

    void SendToQueue(PizzaCustomer customer)
    {
        var waitPeg = park.stall.GetAvailableWaitPeg(random: false)!;
        customer.Motions.GoTo(waitPeg.Transform.Position, () => GreetChef(customer));
    }

    /// <summary>Coroutine that brings in a new customer at regular intervals. If the park is full, a customer leaves instead.</summary>
    public IEnumerator<Wait> ExchangeCustomers()
    {
        while (true)
        {
            yield return Wait.Seconds(park.customerInterval);
            // Makes customers on the paths in the background walk on after they have eaten, because the player cannot reach them behind the
            // stall.
            foreach (var customer in park.customers)
                if (customer is { IsChewing: false, Motions.IsMoving: false }) WalkThroughBackground(customer);
            if (park.customers.Count(customer => !IsAtStart(customer)) < park.zDrags.Length) SendNextCustomer();
            else if (ChooseLeavingCustomer() is { } leavingCustomer) SendToStart(leavingCustomer);
        }
    }

    /// <summary>Makes a customer on a background path walk to the end of it. Has no effect on other customers.</summary>
    void WalkThroughBackground(PizzaCustomer customer)
    {
        float depth = customer.Transform.Position.Z;
        var end = Array.Find(park.BackgroundWalkL, candidate => MathF.Abs(candidate.Position.Z - depth) < Numbers.Epsilon);
        if (end is null) return;
        customer.SetSitPoseActive(false);
        customer.Motions.GoTo(end.Position, () => customer.Transform.Position = PickStartPoint());
    }

    bool IsAtStart(PizzaCustomer customer) =>
        startPoints.Exists(point => Vector3.DistanceSquared(point, customer.Transform.Position) < StartDistanceSquared);

    void SendNextCustomer()
    {
        GameRandom.Shuffle(park.customers);
        if (park.customers.Find(customer => IsAtStart(customer) && customer.IsIdle()) is not { } next) return;
        if (IsStallFree)
        {
            next.FinishPizza();
            SendToStall(next);
        }
        else
        {
            next.Transform.Position = GameRandom.Pick(park.BackgroundWalkR).Position;
            WalkThroughBackground(next);
        }
    }

    /// <summary>Returns a customer who can leave the park, or null if there is none. Prefers the one in the front depth lane.</summary>
    PizzaCustomer? ChooseLeavingCustomer()
    {
        var frontLane = park.zDrags.Where(static lane => !lane.IsAvailable).MinBy(static lane => lane.Transform.Position.Z);
        var foremost = frontLane?.Customer;
        if (foremost is { IsInAir: false } && (foremost.Transform.Position.Y <= 0 || foremost.IsIdle())) return foremost;
        return park.customers.Find(CanLeave);
    }

    bool CanLeave(PizzaCustomer customer)
    {
        bool isOnGround = customer.Transform.Position.Y <= Numbers.Epsilon;
        return customer is { IsBusy: false, IsReaching: false } && isOnGround && customer.IsIdle()
            && !park.swing.IsHumanWaiting(customer) && !IsAtStart(customer);
    }

    void SendToStart(PizzaCustomer customer)
    {
        customer.SetSitPoseActive(false);
        customer.Motions.GoTo(PickStartPoint(), () => customer.SetZDrag(null));
    }
}
