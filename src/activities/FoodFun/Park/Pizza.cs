namespace Mobbi.FoodFun;

/// <summary>
/// A pizza of the park. It goes into free hands or onto the table, flies off when it is flicked, and may lie on the ground.
/// </summary>
public sealed class Pizza : DraggableFood, IPointerClick
{
    public Steam steam = null!;

    /// <summary>What is seen of it, which wobbles at a touch and flies in a toss.</summary>
    public Transform look = null!;

    public Pizza() => passesWalkers = true;

    /// <summary>The pug has begun on it, and no finger gets it any more.</summary>
    public bool IsEaten
    {
        get => !Interactable;
        set => Interactable = !value;
    }

    protected override IReadOnlyList<ICanHoldItem> Holders => Park.CanHoldItemPeople;

    protected override IReadOnlyList<IFoodPlace> Places => Park.Stations;

    static PizzaParkController Park => PizzaParkController.Instance!;

    public void StartSteam() => steam.StartSteam();

    public void StopSteam() => steam.StopSteam();

    /// <summary>Straight up, low or high, and half round.</summary>
    public void Toss() => Run(TossCoroutine());

    /// <summary>Whoever holds it does not get the click as well.</summary>
    public void OnPointerClick(PointerEvent pointer) { }

    protected override void HandleTouch() => Park.ResetTimeout();

    protected override void OnTap(PointerEvent pointer)
    {
        look.Object.Animate("Wobble");
        Sound.Restart("pop", Transform);
        Park.TapPizza(pointer, this);
    }

    protected override void HandlePickedUp()
    {
        StopSteam();
        Park.PizzaPickedUp(this);
        Park.CancelTimeout();
    }

    /// <summary>The pug may take it from a finger whose lifting then goes unheard, and the prompts must come back all the same.</summary>
    protected override void HandleLetGo() => PizzaParkController.Instance?.ResetTimeout();

    protected override void GiveTo(ICanHoldItem holder)
    {
        if (holder is PizzaCustomer customer) customer.HoldPizza(this);
        else holder.AssignItem(this);
    }

    protected override void PutOn(IFoodPlace place) => Park.PutPizzaOnTable(this);

    protected override void Drop(PointerEvent pointer)
    {
        if (IsFlickAwayGesture(DragVelocity)) FlickAway(DragVelocity);
        else if (Transform.Position.Y > 0) GoToNearest(pointer, mayBePut: false);
    }

    IEnumerator<Wait> TossCoroutine()
    {
        var hands = Transform.Parent;
        var rest = Transform.LocalPosition;
        var rotation = Transform.LocalRotation;
        float height = (Chance.Happens(.5f) ? .7f : 2.2f) / Transform.Unit;
        yield return Over(1.1f, progress =>
        {
            Transform.LocalPosition = rest.Add(y: height * Curves.Arc(progress));
            Transform.LocalRotation = rotation * Angle.Euler(0, 180 * progress, 0);
        }, asLongAs: () => Transform.Parent == hands);
    }
}
