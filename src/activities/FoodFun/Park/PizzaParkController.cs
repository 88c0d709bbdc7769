namespace Mobbi.FoodFun;

/// <summary>
/// Runs the park: customers come and go on a fixed beat, a tap on somebody does the next thing that suits where he is, and a pizza goes
/// from the counter to the table.
/// </summary>
public sealed class PizzaParkController : AbstractSceneController<PizzaParkController>
{
    public enum AudioId
    {
        Item_Transition, Pug_Barks, Pug_Grunts, Pug_Munchs, Pug_Whines, Playground_Slide, Playground_Kids_Collide,
        Playground_Slide_Small_Bump, Playground_Swing_Up_Down, Character_Munch, Character_Tasty, Character_Burp, Pizza_Chef_Humming,
        Human_laughing, Playground_Swing_Cheer, effort_start, effort_end,
    }

    /// <summary>The square of the distance within which a customer counts as being at a start point.</summary>
    const float StartDistanceSquared = .05f;

    public Transform itemDragPlaneRef = null!;
    public Transform xDragMin = null!;
    public Transform xDragMax = null!;
    public BaseSnapPeg[] humanSnapPegs = [];
    public BaseSnapPeg[] forbiddenDragSnapPegsWhileHoldingPizza = [];

    /// <summary>Spots on the grass around the table. Whoever falls near one sits down there.</summary>
    public BaseSnapPeg[] humanDropPegs = [];

    /// <summary>The depth lanes. As many customers as there are lanes fill the park.</summary>
    public ZDrag[] zDrags = [];

    /// <summary>Two strolls through the background, from right to left.⧉2</summary>
    public Transform[] BackgroundWalkL = [];
    public Transform[] BackgroundWalkR = [];

    public PizzaGuy pizzaGuy = null!;
    public PizzaParkPug pug = null!;

    /// <summary>At least five, three of them kids. Where they stand at first is where customers come from and go to.</summary>
    public List<PizzaCustomer> customers = [];

    public float customerInterval = 8;
    public ParkSlide slide = null!;
    public ParkSwing swing = null!;
    public ParkTable table = null!;
    public ParkPizzaStand stall = null!;
    public ParkTree tree = null!;
    public List<SceneObject> pizzaPrefabs = [];

    readonly List<ICanHoldItem> canHoldItemPeople = [];
    List<Vector3> startPoints = [];

    public IReadOnlyList<ICanHoldItem> CanHoldItemPeople => canHoldItemPeople;

    /// <summary>Where a dragged pizza can be put.</summary>
    public IReadOnlyList<IFoodPlace> Stations { get; private set; } = [];

    public Pizza? PizzaOnCounter { get => field.OrNull(); set; }

    public Pizza? PizzaOnTable { get => field.OrNull(); private set; }

    public void RegisterICanHoldItem(PizzaParkHuman human)
    {
        if (!canHoldItemPeople.Contains(human)) canHoldItemPeople.Add(human);
    }

    public void UnregisterICanHoldItem(PizzaParkHuman human) => canHoldItemPeople.Remove(human);

    /// <summary>The chef's turn among those who prompt; three kids have theirs too.</summary>
    public override void HandleTimeOut() => pizzaGuy.HandleTimeOut();

    public bool StandsAtStall(Human human) => human.Seat is { } peg && (peg == stall.FloorPeg || peg == stall.FloorPeg2);

    public void TapHuman(PizzaParkHuman human)
    {
        ResetTimeout();
        if (human is PizzaCustomer customer) TapCustomer(customer);
        else if (human == pizzaGuy) TapChef();
    }

    /// <summary>Passes the tap on to whoever holds the pizza or waits for it.</summary>
    public void TapPizza(PointerEvent eventData, Pizza pizza)
    {
        ResetTimeout();
        GetHumanWhoIsHoldingPizza(pizza)?.OnTap(eventData);
        if (stall.IsPizzaPresent(pizza)) stall.GetWaitingCustomer()?.OnTap(eventData);
        if (table.IsPizzaPresent(pizza)) table.GetSeatedCustomer()?.OnTap(eventData);
    }

    /// <summary>A squirrel that ends its run on the ground is chased, and runs on.</summary>
    public void SquirrelDone(Squirrel squirrel)
    {
        ResetTimeout();
        if (squirrel.Transform.Position.Y >= 1) return;
        pug.TurnTo(squirrel.Transform);
        pug.Bark(3);
        pug.TakeNextPath(squirrel.Transform);
        squirrel.TakeNextPath();
    }

    public Pizza NewPizza()
    {
        var pizza = Chance.Pick(pizzaPrefabs).Copy(isActive: true).Require<Pizza>();
        pizza.dragPlane = DragPlane.Through(itemDragPlaneRef.Position);
        return pizza;
    }

    public void PizzaPickedUp(Pizza pizza)
    {
        pug.FollowPizza(pizza);
        if (PizzaOnCounter == pizza) PizzaOnCounter = null;
        if (PizzaOnTable == pizza) PizzaOnTable = null;
    }

    public void PutPizzaOnTable(Pizza pizza)
    {
        table.AssignItem(pizza.Object);
        PizzaOnTable = pizza;
    }

    public void HumanGotPizza(PizzaParkHuman human)
    {
        if (PizzaOnCounter == human.HeldPizza) PizzaOnCounter = null;
        if (human is PizzaCustomer customer && StandsAtStall(customer)) CarryAwayPizza(customer);
    }

    /// <summary>To the table, or home if a pizza lies there already.</summary>
    public void CarryAwayPizza(PizzaCustomer customer)
    {
        if (PizzaOnTable is not null) customer.Motions.GoTo(Chance.Pick(startPoints));
        else customer.Motions.GoTo(table.GetAvailableWaitPeg(random: false)!.Transform.Position, () => SitDownAtTable(customer));
    }

    public PizzaCustomer? GetHumanWhoIsHoldingPizza(Pizza pizza) => customers.Find(customer => customer.HeldPizza == pizza);

    public void BeginDragHuman(PizzaCustomer customer)
    {
        ResetTimeout();
        if (customer.Seat is null) customer.SetSitPoseActive(false);
        if (customer.HeldPizza is not null) customer.RemoveSnapPegs(forbiddenDragSnapPegsWhileHoldingPizza);
        if (customer.ZDrag is null) SetDraggingPlane(customer);
    }

    public void EndDragHuman(PizzaCustomer customer)
    {
        ResetTimeout();
        customer.AddSnapPegs(humanSnapPegs);
    }

    /// <summary>He has fallen to the ground, or has been put down there.</summary>
    public void DropHuman(PizzaCustomer customer)
    {
        EndDragHuman(customer);
        if (customer.ClosestDropPeg() is not null && !SitDownAtTable(customer))
            customer.Motions.GoTo(table.waitPegs[0].Transform.Position);
    }

    protected override void OnStarted()
    {
        startPoints = [.. customers.Select(static customer => customer.Transform.Position)];
        foreach (var customer in customers)
        {
            customer.AddSnapPegs(humanSnapPegs);
            customer.dropPegs = humanDropPegs;
        }
        Stations = [table];
        CastFirstCustomers();
        Run(CustomerCoroutine());
        base.OnStarted();
    }

    /// <returns>False if no seat is free.</returns>
    bool SitDownAtTable(PizzaCustomer customer)
    {
        if (table.ItemRef.Children.Count == 0) customer.PutPizzaOnTable();
        return table.GetAvailableOccupyPeg(random: true) is { } seat && customer.JumpSnap(seat);
    }

    void CastFirstCustomers()
    {
        Chance.Shuffle(customers);
        PizzaCustomer[] kids = [.. customers.Where(static customer => customer.IsKid).Take(3)];
        PizzaCustomer[] hungry = [.. customers.Except(kids)];
        PizzaCustomer slideKid = kids[0];
        PizzaCustomer swingKid = kids[1];
        PizzaCustomer slideKid2 = kids[2];
        PizzaCustomer pizzaCustomer1 = hungry[0];
        PizzaCustomer pizzaCustomer2 = hungry[1];
        slide.Initialize([slideKid, slideKid2]);
        swingKid.SitOn(swing.GetAvailableOccupyPeg(random: false)!);
        foreach (var kid in kids) RegisterTimeOutHandler(kid);
        SendToStall(pizzaCustomer1);
        pizzaCustomer2.Motions.GoTo(stall.GetAvailableWaitPeg(random: false)!.Transform.Position, () => GreetChef(pizzaCustomer2));
    }

    void SendToStall(PizzaCustomer customer) => customer.Motions.GoTo(stall.FloorPeg2.Transform.Position, () =>
    {
        customer.SitOn(stall.FloorPeg2);
        GreetChef(customer);
    });

    void GreetChef(PizzaCustomer customer)
    {
        customer.TurnTo(pizzaGuy.Transform);
        customer.WaveAt(pizzaGuy.HeadTransform);
    }

    IEnumerator<Wait> CustomerCoroutine()
    {
        while (true)
        {
            yield return Wait.Seconds(customerInterval);
            // Whoever has stopped for a pizza behind the stall would stay there for good, where no finger reaches him.
            foreach (var customer in customers)
                if (customer is { IsChewing: false, Motions.IsUnderWay: false }) StrollOn(customer);
            if (customers.Count(customer => !IsAtStart(customer)) < zDrags.Length) AdmitCustomer();
            else if (ChooseLeaver() is { } leaver)
            {
                leaver.SetSitPoseActive(false);
                leaver.Motions.GoTo(Chance.Pick(startPoints), () => leaver.SetZDrag(null));
            }
        }
    }

    void AdmitCustomer()
    {
        Chance.Shuffle(customers);
        if (customers.Find(customer => IsAtStart(customer) && customer.IsIdle()) is not { } next) return;
        bool isWayClear = !zDrags.Any(static lane => lane.IsCustomerToTheRight());
        if (isWayClear && stall.FloorPeg.IsAvailableAndUnoccupied && stall.FloorPeg2.IsAvailableAndUnoccupied)
        {
            next.FinishPizza();
            SendToStall(next);
        }
        else
        {
            next.Transform.Position = BackgroundWalkR[Chance.Range(0, 2)].Position;
            StrollOn(next);
        }
    }

    /// <summary>To the end of the stroll that he is on, if he is on one.</summary>
    void StrollOn(PizzaCustomer customer)
    {
        float depth = customer.Transform.Position.Z;
        if (Array.Find(BackgroundWalkL, end => MathF.Abs(end.Position.Z - depth) < Numbers.Epsilon) is not { } end) return;
        customer.SetSitPoseActive(false);
        customer.Motions.GoTo(end.Position, () => customer.Transform.Position = Chance.Pick(startPoints));
    }

    /// <summary>Whoever was put down furthest in front; else anybody who stands about on the ground.</summary>
    PizzaCustomer? ChooseLeaver()
    {
        var inFront = zDrags.Where(static lane => !lane.IsAvailable).MinBy(static lane => lane.Transform.Position.Z)?.Customer;
        if (inFront is { IsInAir: false } && (inFront.Transform.Position.Y <= 0 || inFront.IsIdle())) return inFront;
        return customers.Find(customer => customer is { IsBusy: false, IsReaching: false, Transform.Position.Y: <= Numbers.Epsilon }
            && customer.IsIdle() && !swing.IsHumanWaiting(customer) && !IsAtStart(customer));
    }

    bool IsAtStart(PizzaCustomer customer) =>
        startPoints.Exists(point => Vector3.DistanceSquared(point, customer.Transform.Position) < StartDistanceSquared);

    void SetDraggingPlane(PizzaCustomer customer) => customer.SetZDrag(Array.Find(zDrags, static lane => lane.IsAvailable));

    void TapChef()
    {
        pizzaGuy.LookForward();
        if (PizzaOnCounter is { } pizza) pizzaGuy.TossPizza(pizza);
        else if (pizzaGuy.HeldPizza is null) pizzaGuy.ServeNewPizza();
    }

    void TapCustomer(PizzaCustomer customer)
    {
        if (StandsAtStall(customer) && customer.HeldPizza is not null) CarryAwayPizza(customer);
        else if (PizzaOnTable is { } shared && table.IsHumanOccupying(customer) && customer.HasRoomFor(shared))
            customer.EatPizza(shared, eatEntireThing: true);
        else if (PizzaOnCounter is { } fresh && StandsAtStall(customer)) customer.PickUpPizza(fresh);
        else if (customer.HeldPizza is { } own)
        {
            // Nobody walks on sitting.
            customer.Motions.Stop();
            if (customer.IsKid) customer.SetSitPoseActive(true);
            customer.EatPizza(own, eatEntireThing: true);
        }
        else if (swing.IsHumanOccupying(customer)) swing.ClickSwing();
        else if (!slide.IsHumanOccupying(customer))
        {
            if (customer.Seat is not { IsSitPegForHuman: true }) customer.TurnToCamera();
            if (Chance.Happens(.5f)) customer.GreetUser();
            else customer.Laugh();
        }
        else if (slide.IsReadyToSlide(customer)) slide.Slide(customer);
        else if (slide.StepUp(customer))
        {
            customer.SetSitPoseActive(false);
            customer.Jump();
            PlayAudio(AudioId.Item_Transition);
        }
        else customer.HandleTimeOut();
    }
}
