namespace Mobbi.FoodFun;

/// <summary>
/// Base class for people in the park, who accept pizzas and wave to prompt an idle player. <see cref="PizzaParkController"/> decides how
/// they react to taps.
/// </summary>
public abstract class PizzaParkHuman : FoodFunHuman, ITimeOutHandler
{
    public Pizza? HeldPizza => FindHeldItem<Pizza>();

    protected static PizzaParkController Park => PizzaParkController.Instance!;

    public bool HasRoomFor(Pizza pizza) => HasEmptyHands || HeldPizza == pizza;

    public virtual void HoldPizza(Pizza pizza) => Park.HumanGotPizza(this);

    public void HandleTimeOut()
    {
        if (!IsBusy && Seat is not { IsSitPegForHuman: true }) TurnToCamera();
        WaveAtCamera();
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (!isInAir) Park.TapHuman(this);
    }

    public override void Land()
    {
        if (isHoldingItem) TurnToCamera();
        else base.Land();
    }

    protected override void RegisterAsHolder() => Park.RegisterICanHoldItem(this);

    protected override void UnregisterAsHolder()
    {
        PizzaParkController.Instance?.UnregisterICanHoldItem(this);
        PizzaParkController.Instance?.UnregisterTimeOutHandler(this);
    }
}
