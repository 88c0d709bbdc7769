using AudioId = Mobbi.FoodFun.PizzaParkController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>
/// Adult or kid in the park who can fetch, carry and eat pizza. Each dragged customer has their own depth lane (<see cref="ZDrag"/>), so
/// that customers do not overlap.
/// </summary>
public sealed class PizzaCustomer : PizzaParkHuman
{
    public static readonly RgbaColour PizzaParticleSkinColor = new Colour(0xD51D1D);
    public static readonly RgbaColour PizzaParticlePulpColor = new Colour(0xCEC963);

    /// <summary>Maximum distance at which a landing customer uses a drop peg, in units.</summary>
    const float DropDistance = .5f;

    public bool IsKid;

    /// <summary>Drop pegs around the table. A customer who lands near one sits down at the table.</summary>
    public IReadOnlyList<BaseSnapPeg> dropPegs = [];

    bool isPerformingInteraction;

    public PizzaCustomer() => dragZPos = -2;

    /// <summary>
    /// Depth lane for dragging the customer, or null if none is reserved. Without a lane, the depth of the last one still applies.
    /// </summary>
    public ZDrag? ZDrag { get; private set; }

    /// <summary>Whether the customer is about to take the pizza from the stall's counter.</summary>
    public bool IsReaching { get; private set; }

    /// <summary>Whether the customer is hopping, climbing or sliding.</summary>
    public bool IsJumping => animator.IsInState(jumpHash) || Motions.IsHopping || IsBusy;

    bool IsFree => !IsJumping && !IsChewing;

    public void SetZDrag(ZDrag? lane)
    {
        ZDrag?.Customer = null;
        ZDrag = lane;
        if (lane is null) return;
        lane.Customer = this;
        dragZPos = lane.Transform.Position.Z;
    }

    public void Jump() => animator.SetTrigger(jumpHash);

    /// <summary>Makes the customer hop onto a peg. Returns false if the peg is occupied.</summary>
    public bool JumpSnap(BaseSnapPeg peg) =>
        Motions.HopOnto(peg, style: new(Duration: .4f, Height: 1, peg.IsSitPegForHuman ? "JumpToSit" : "Jump"));

    /// <summary>Returns the closest drop peg within <see cref="DropDistance"/> of the customer, or null if there is none.</summary>
    public BaseSnapPeg? ClosestDropPeg()
    {
        float DistanceTo(BaseSnapPeg peg) => Vector3.Distance(peg.Transform.Position, Transform.Position);
        return dropPegs.Where(peg => DistanceTo(peg) < DropDistance).MinBy(DistanceTo);
    }

    public void PickUpPizza(Pizza pizza) => RunCoroutine(TakePizzaFromCounter(pizza));

    IEnumerator<Wait> TakePizzaFromCounter(Pizza pizza)
    {
        var task = taskGeneration.Current;
        IsReaching = true;
        TurnTo(pizza.Transform);
        yield return Wait.Seconds(1.2f);
        // Waits for the chef, who may still be tossing the pizza.
        yield return Wait.While(() => Park.pizzaGuy.IsTossing);
        IsReaching = false;
        bool isStillThere = Park.PizzaOnCounter == pizza && Park.IsAtStall(this);
        if (task.IsCurrent && HasEmptyHands && isStillThere) HoldPizza(pizza);
    }

    public override void HoldPizza(Pizza pizza)
    {
        if (pizza.Object.GetInParents<PizzaParkHuman>() is { } other && other != this) other.ReleaseItem();
        pizza.StopSteam();
        AssignItem(pizza);
        base.HoldPizza(pizza);
    }

    public void PutPizzaOnTable()
    {
        if (HeldPizza is { } pizza)
        {
            ReleaseItem();
            Park.PutPizzaOnTable(pizza);
        }
        LookAtCamera(3);
    }

    /// <summary>Makes the customer eat a pizza, taking it first if necessary.</summary>
    /// <param name="eatEntireThing">Whether the customer eats the whole pizza, rather than taking one bite and keeping the rest.</param>
    public void EatPizza(Pizza pizza, bool eatEntireThing)
    {
        if (HeldPizza != pizza) HoldPizza(pizza);
        RunCoroutine(new PizzaMeal(this, pizza).TakeBite(eatEntireThing));
    }

    /// <summary>
    /// Destroys the pizza in the customer's hands. Also used for customers who have left with a pizza, so that they return with empty
    /// hands.
    /// </summary>
    public void FinishPizza()
    {
        if (HeldPizza is not { } pizza) return;
        ReleaseItem();
        pizza.Object.Destroy();
    }

    public void GreetUser()
    {
        if (TryBeginInteraction()) WaveAtCamera();
    }

    bool TryBeginInteraction()
    {
        if (isPerformingInteraction) return false;
        isPerformingInteraction = true;
        CallAfter(3, () => isPerformingInteraction = false);
        return true;
    }

    public void Laugh()
    {
        if (!TryBeginInteraction()) return;
        ExpressionChange(HumanExpression.Laughing2, seconds: 3);
        Park.PlayAudio(AudioId.Human_laughing);
        animator.SetTrigger("Happy");
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (IsFree && !isDragged) base.OnTap(eventData);
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        if (eventData != touchEventData) return;
        Park.BeginDragHuman(this);
        draggingPlane = GetDraggingPlane();
        base.OnBeginDrag(eventData);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        if (Seat is not null) SetZDrag(null);
        Park.EndDragHuman(this);
        base.DragEnd(eventData);
        if (!isInAir && Seat is null && IsFree) Park.DropHuman(this);
    }

    public override void Land()
    {
        Park.DropHuman(this);
        base.Land();
    }

    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData)
    {
        if (Seat is null) position.X = Park.ClampX(position.X);
        base.HandleOnDragUpdate(position, rotation, eventData);
    }

    protected override void HandleOnSnappedToPeg(BaseSnapPeg peg)
    {
        if (!isDragged) SetZDrag(null);
    }
}
