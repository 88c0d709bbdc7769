namespace Mobbi.FoodFun;

/// <summary>
/// Park controller. Customers come and go at regular intervals. Tapping a character triggers whatever is possible where they are: fetching,
/// carrying or eating pizza, climbing, sliding or swinging.
/// </summary>
public sealed class PizzaParkController : AbstractSceneController<PizzaParkController>
{
    public enum AudioId
    {
        Item_Transition, Pug_Barks, Pug_Grunts, Pug_Munchs, Pug_Whines, Playground_Slide, Playground_Kids_Collide,
        Playground_Slide_Small_Bump, Playground_Swing_Up_Down, Character_Munch, Character_Tasty, Character_Burp, Pizza_Chef_Humming,
        Human_laughing, Playground_Swing_Cheer, effort_start, effort_end,
    }

    public Transform itemDragPlaneRef = null!;
    public Transform xDragMin = null!;
    public Transform xDragMax = null!;
    public BaseSnapPeg[] humanSnapPegs = [];
    public BaseSnapPeg[] forbiddenDragSnapPegsWhileHoldingPizza = [];

    /// <summary>Drop pegs around the table. A customer who lands near one sits down at the table.</summary>
    public BaseSnapPeg[] humanDropPegs = [];

    /// <summary>Depth lanes for dragging customers. Their number is also the maximum number of customers in the park.</summary>
    public ZDrag[] zDrags = [];

    /// <summary>Left ends of the two background paths, where customers leave.</summary>
    public Transform[] BackgroundWalkL = [];

    /// <summary>Right ends of the two background paths, where customers arrive.</summary>
    public Transform[] BackgroundWalkR = [];

    public PizzaGuy pizzaGuy = null!;
    public PizzaParkPug pug = null!;

    /// <summary>
    /// All customers of the park: at least five, including three kids. Their initial positions are also where they arrive and leave.
    /// </summary>
    public List<PizzaCustomer> customers = [];

    /// <summary>Interval between customer arrivals, in seconds.</summary>
    public float customerInterval = 8;

    public ParkSlide slide = null!;
    public ParkSwing swing = null!;
    public ParkTable table = null!;
    public ParkPizzaStand stall = null!;
    public ParkTree tree = null!;
    public List<SceneObject> pizzaPrefabs = [];

    readonly List<ICanHoldItem> canHoldItemPeople = [];
    ParkTraffic traffic = null!;

    public IReadOnlyList<ICanHoldItem> CanHoldItemPeople => canHoldItemPeople;

    /// <summary>Stations where the player can put a pizza.</summary>
    public IReadOnlyList<IFoodPlace> FoodPlaces { get; private set; } = [];

    public Pizza? PizzaOnCounter { get => field.AliveOrNull(); set; }

    public Pizza? PizzaOnTable { get => field.AliveOrNull(); private set; }

    protected override void OnStarted()
    {
        traffic = new(this);
        foreach (var customer in customers)
        {
            customer.AddSnapPegs(humanSnapPegs);
            customer.dropPegs = humanDropPegs;
        }
        FoodPlaces = [table];
        traffic.ChooseFirstCustomers();
        RunCoroutine(traffic.ExchangeCustomers());
        base.OnStarted();
    }

    public void RegisterICanHoldItem(PizzaParkHuman human)
    {
        if (!canHoldItemPeople.Contains(human)) canHoldItemPeople.Add(human);
    }

    public void UnregisterICanHoldItem(PizzaParkHuman human) => canHoldItemPeople.Remove(human);

    /// <summary>Prompts an idle player: the chef waves. Three of the kids have their own prompts.</summary>
    public override void HandleTimeOut() => pizzaGuy.HandleTimeOut();

    /// <summary>Clamps an x position to the area that characters can be dragged in.</summary>
    public float ClampX(float x) => Math.Clamp(x, xDragMin.Position.X, xDragMax.Position.X);

    public bool IsAtStall(Human human) => stall.IsHumanOccupying(human);

    public void TapHuman(PizzaParkHuman human)
    {
        ResetTimeout();
        if (human is PizzaCustomer customer) HandleCustomerTapped(customer);
        else if (human == pizzaGuy) HandlePizzaGuyTapped();
    }

    void HandleCustomerTapped(PizzaCustomer customer)
    {
        if (IsAtStall(customer) && customer.HeldPizza is not null) CarryAwayPizza(customer);
        else if (CanShareTablePizza(customer)) customer.EatPizza(PizzaOnTable!, eatEntireThing: true);
        else if (CanTakeFromCounter(customer)) customer.PickUpPizza(PizzaOnCounter!);
        else if (customer.HeldPizza is { } own) EatOwnPizza(customer, own);
        else if (swing.IsHumanOccupying(customer)) swing.ClickSwing();
        else if (slide.IsHumanOccupying(customer)) MoveOnSlide(customer);
        else GreetPlayer(customer);
    }

    bool CanShareTablePizza(PizzaCustomer customer) =>
        PizzaOnTable is { } pizza && table.IsHumanOccupying(customer) && customer.HasRoomFor(pizza);

    bool CanTakeFromCounter(PizzaCustomer customer) => PizzaOnCounter is not null && IsAtStall(customer);

    void EatOwnPizza(PizzaCustomer customer, Pizza pizza)
    {
        // A sitting customer cannot walk on.
        customer.Motions.Stop();
        if (customer.IsKid) customer.SetSitPoseActive(true);
        customer.EatPizza(pizza, eatEntireThing: true);
    }

    void MoveOnSlide(PizzaCustomer kid)
    {
        if (slide.IsReadyToSlide(kid)) slide.Slide(kid);
        else if (slide.StepUp(kid))
        {
            kid.SetSitPoseActive(false);
            kid.Jump();
            PlayAudio(AudioId.Item_Transition);
        }
        else kid.HandleTimeOut();
    }

    static void GreetPlayer(PizzaCustomer customer)
    {
        if (customer.Seat is not { IsSitPegForHuman: true }) customer.TurnToCamera();
        if (GameRandom.Happens(.5f)) customer.GreetUser();
        else customer.Laugh();
    }

    void HandlePizzaGuyTapped()
    {
        pizzaGuy.LookForward();
        if (PizzaOnCounter is { } pizza) pizzaGuy.TossPizza(pizza);
        else if (pizzaGuy.HeldPizza is null) pizzaGuy.ServeNewPizza();
    }

    /// <summary>Forwards a tap on a pizza to the character holding it or waiting for it.</summary>
    public void TapPizza(PointerEvent eventData, Pizza pizza)
    {
        ResetTimeout();
        GetHumanWhoIsHoldingPizza(pizza)?.OnTap(eventData);
        if (stall.IsPizzaPresent(pizza)) stall.GetWaitingCustomer()?.OnTap(eventData);
        if (table.IsPizzaPresent(pizza)) table.GetSeatedCustomer()?.OnTap(eventData);
    }

    /// <summary>
    /// Handles the squirrel reaching the end of a path. If it is on the ground, the pug chases it and the squirrel runs on.
    /// </summary>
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
        var pizza = GameRandom.Pick(pizzaPrefabs).Copy(isActive: true).Require<Pizza>();
        pizza.dragPlane = DragPlane.CreateThrough(itemDragPlaneRef.Position);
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
        if (human is PizzaCustomer customer && IsAtStall(customer)) CarryAwayPizza(customer);
    }

    /// <summary>
    /// Makes a customer carry a pizza to the table. If there is already one on the table, the customer leaves the park with the pizza.
    /// </summary>
    public void CarryAwayPizza(PizzaCustomer customer)
    {
        if (PizzaOnTable is not null) customer.Motions.GoTo(traffic.PickStartPoint());
        else customer.Motions.GoTo(table.GetAvailableWaitPeg(random: false)!.Transform.Position, () =>
        {
            PutDownPizza(customer);
            TrySitDown(customer);
        });
    }

    /// <summary>Makes a customer put their pizza on the table. Has no effect if there is already one.</summary>
    void PutDownPizza(PizzaCustomer customer)
    {
        if (table.ItemRef.Children.Count == 0) customer.PutPizzaOnTable();
    }

    /// <summary>Makes a customer hop onto a free seat at the table. Returns false if there is none.</summary>
    bool TrySitDown(PizzaCustomer customer) =>
        table.GetAvailableOccupyPeg(random: true) is { } seat && customer.JumpSnap(seat);

    public PizzaCustomer? GetHumanWhoIsHoldingPizza(Pizza pizza) => customers.Find(customer => customer.HeldPizza == pizza);

    public void BeginDragHuman(PizzaCustomer customer)
    {
        ResetTimeout();
        if (customer.Seat is null) customer.SetSitPoseActive(false);
        if (customer.HeldPizza is not null) customer.RemoveSnapPegs(forbiddenDragSnapPegsWhileHoldingPizza);
        if (customer.ZDrag is null) SetDraggingPlane(customer);
    }

    void SetDraggingPlane(PizzaCustomer customer) => customer.SetZDrag(Array.Find(zDrags, static lane => lane.IsAvailable));

    public void EndDragHuman(PizzaCustomer customer)
    {
        ResetTimeout();
        customer.AddSnapPegs(humanSnapPegs);
    }

    /// <summary>Handles a customer being dropped. If they land near the table, they sit down at it.</summary>
    public void DropHuman(PizzaCustomer customer)
    {
        EndDragHuman(customer);
        if (customer.ClosestDropPeg() is null) return;
        PutDownPizza(customer);
        if (!TrySitDown(customer)) customer.Motions.GoTo(table.waitPegs[0].Transform.Position);
    }
}
