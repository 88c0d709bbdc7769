using AudioId = Mobbi.FoodFun.PizzaParkController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>
/// A grown-up or a kid in the park, who fetches, carries and eats pizza, and is dragged about in a depth lane of his own.
/// </summary>
public sealed class PizzaCustomer : PizzaParkHuman
{
    public static readonly Tint PizzaParticleSkinColor = new Colour(0xD51D1D);
    public static readonly Tint PizzaParticlePulpColor = new Colour(0xCEC963);

    /// <summary>How near he has to fall to a spot to be meant for it.</summary>
    const float DropDistance = .5f;

    public bool IsKid;

    public IReadOnlyList<BaseSnapPeg> dropPegs = [];

    bool isPerformingInteraction;

    public PizzaCustomer() => dragZPos = -2;

    /// <summary>The lane that he has been lent. Its depth stays his when he gives it back.</summary>
    public ZDrag? ZDrag { get; private set; }

    /// <summary>He has been asked to take the pizza from the counter, and does not have it yet.</summary>
    public bool IsReaching { get; private set; }

    /// <summary>He hops, climbs or slides.</summary>
    public bool IsJumping => animator.IsInState(jumpHash) || Motions.IsHopping || IsBusy;

    public void SetZDrag(ZDrag? lane)
    {
        ZDrag?.Customer = null;
        ZDrag = lane;
        if (lane is null) return;
        lane.Customer = this;
        dragZPos = lane.Transform.Position.Z;
    }

    public void Jump() => animator.SetTrigger(jumpHash);

    /// <returns>False if the peg is taken.</returns>
    public bool JumpSnap(BaseSnapPeg peg) => Motions.HopOnto(peg, style: new(.4f, Height: 1, peg.IsSitPegForHuman ? "JumpToSit" : "Jump"));

    /// <summary>The spot that he stands near.</summary>
    public BaseSnapPeg? ClosestDropPeg()
    {
        float DistanceTo(BaseSnapPeg peg) => Vector3.Distance(peg.Transform.Position, Transform.Position);
        return dropPegs.Where(peg => DistanceTo(peg) < DropDistance).MinBy(DistanceTo);
    }

    public void PickUpPizza(Pizza pizza) => Run(PickUpPizzaCoroutine(pizza));

    public override void HoldPizza(Pizza pizza)
    {
        if (pizza.Object.GetAbove<PizzaParkHuman>() is { } other && other != this) other.ReleaseItem();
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

    /// <param name="eatEntireThing">If not, he takes one bite, and keeps what is left of it.</param>
    public void EatPizza(Pizza pizza, bool eatEntireThing)
    {
        if (HeldPizza != pizza) HoldPizza(pizza);
        Run(EatPizzaCoroutine(pizza, eatEntireThing));
    }

    /// <summary>What he took home is eaten by the time that he comes for another one.</summary>
    public void FinishPizza()
    {
        if (HeldPizza is not { } pizza) return;
        ReleaseItem();
        pizza.Object.Destroy();
    }

    public void GreetUser()
    {
        if (BeginInteraction()) WaveAtCamera();
    }

    public void Laugh()
    {
        if (!BeginInteraction()) return;
        ExpressionChange(HumanExpression.Laughing2, 3);
        Park.PlayAudio(AudioId.Human_laughing);
        animator.SetTrigger("Happy");
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (!IsJumping && !isDragged && !IsChewing) base.OnTap(eventData);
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
        if (!isInAir && Seat is null && !IsJumping && !IsChewing) Park.DropHuman(this);
    }

    public override void Land()
    {
        Park.DropHuman(this);
        base.Land();
    }

    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData)
    {
        if (Seat is null) position.X = Math.Clamp(position.X, Park.xDragMin.Position.X, Park.xDragMax.Position.X);
        base.HandleOnDragUpdate(position, rotation, eventData);
    }

    protected override void HandleOnSnappedToPeg(BaseSnapPeg peg)
    {
        if (!isDragged) SetZDrag(null);
    }

    bool BeginInteraction()
    {
        if (isPerformingInteraction) return false;
        isPerformingInteraction = true;
        CallAfter(3, () => isPerformingInteraction = false);
        return true;
    }

    IEnumerator<Wait> PickUpPizzaCoroutine(Pizza pizza)
    {
        var run = tasks.Current;
        IsReaching = true;
        TurnTo(pizza.Transform);
        yield return Wait.Seconds(1.2f);
        // The chef may be tossing it.
        yield return Wait.While(() => Park.pizzaGuy.IsTossing);
        IsReaching = false;
        if (run.IsNewest && HasEmptyHands && Park.PizzaOnCounter == pizza && Park.StandsAtStall(this)) HoldPizza(pizza);
    }

    IEnumerator<Wait> EatPizzaCoroutine(Pizza pizza, bool eatEntireThing)
    {
        var run = Bite();
        eatingParticles?.SetColors(PizzaParticleSkinColor, PizzaParticlePulpColor);
        animator.SetTrigger("Eat");
        Park.PlayAudio(AudioId.Character_Munch);
        yield return Wait.Seconds(2.5f);
        if (!run.IsNewest) yield break;
        Swallow();
        if (HeldPizza != pizza) yield break;
        if (--pizza.Servings > 0 && !eatEntireThing)
        {
            Park.PlayAudio(AudioId.Character_Tasty);
            yield break;
        }
        Park.PlayAudio(AudioId.Character_Burp);
        FinishPizza();
        LookAtCamera(3);
    }
}
