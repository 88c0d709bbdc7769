namespace Mobbi.FoodFun;

/// <summary>Pizza in the park. Can be dragged to a character's hands, the table or the ground, or flicked off-screen.</summary>
public sealed class Pizza : DraggableFood, IPointerClick
{
    const float LowTossHeight = .7f;
    const float HighTossHeight = 2.2f;

    public Steam steam = null!;

    /// <summary>Visible part of the pizza, which wobbles when tapped.</summary>
    public Transform model = null!;

    public Pizza() => ignoresWalkers = true;

    /// <summary>Whether the pug is eating the pizza. If so, the player can no longer touch it.</summary>
    public bool IsEaten
    {
        get;
        set
        {
            field = value;
            IsInteractable = !value;
        }
    }

    protected override IReadOnlyList<ICanHoldItem> Holders => Park.CanHoldItemPeople;

    protected override IReadOnlyList<IFoodPlace> Places => Park.FoodPlaces;

    static PizzaParkController Park => PizzaParkController.Instance!;

    public void StartSteam() => steam.StartSteam();

    public void StopSteam() => steam.StopSteam();

    /// <summary>Tosses the pizza straight up to a random height, with a half turn in mid-air.</summary>
    public void Toss() => RunCoroutine(FlipInAir());

    IEnumerator<Wait> FlipInAir()
    {
        var hands = Transform.Parent;
        var restPosition = Transform.LocalPosition;
        var rotation = Transform.LocalRotation;
        float tossHeight = GameRandom.Happens(.5f) ? LowTossHeight : HighTossHeight;
        float localHeight = tossHeight / Transform.UnitScale;
        yield return Over(1.1f, progress =>
        {
            Transform.LocalPosition = restPosition.Add(y: localHeight * Curves.Arc(progress));
            Transform.LocalRotation = rotation * Angle.Euler(0, 180 * progress, 0);
        }, asLongAs: () => Transform.Parent == hands);
    }

    /// <summary>Consumes the click so that it does not also reach the character holding the pizza.</summary>
    public void OnPointerClick(PointerEvent pointer) { }

    protected override void HandleTouch() => Park.ResetTimeout();

    protected override void OnTap(PointerEvent pointer)
    {
        model.Object.TriggerAnimation("Wobble");
        Sound.Restart("pop", Transform);
        Park.TapPizza(pointer, this);
    }

    protected override void HandlePickedUp()
    {
        StopSteam();
        Park.PizzaPickedUp(this);
        Park.CancelTimeout();
    }

    /// <summary>Restarts the idle timer. Needed here because there is no end-of-drag event if the pug takes the pizza.</summary>
    protected override void HandleRelease() => PizzaParkController.Instance?.ResetTimeout();

    protected override void GiveTo(ICanHoldItem holder)
    {
        if (holder is PizzaCustomer customer) customer.HoldPizza(this);
        else holder.AssignItem(this);
    }

    protected override void PlaceOn(IFoodPlace place) => Park.PutPizzaOnTable(this);

    protected override void Drop(PointerEvent pointer)
    {
        if (IsFlickAwayGesture(DragVelocity)) FlickAway(DragVelocity);
        else if (Transform.Position.Y > 0) GoToNearestOrVanish(pointer, includesPlaces: false);
    }
}
