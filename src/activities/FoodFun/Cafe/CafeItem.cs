namespace Mobbi.FoodFun;

/// <summary>
/// Base class for café food, drinks and pots, which can be carried and mixed. Taps on an item are forwarded to the station or character
/// holding it.
/// </summary>
public abstract class CafeItem : DraggableFood, ITimeOutHandler, IPointerClick
{
    /// <summary>Animator for the item's visible model.</summary>
    public Animator animator = null!;

    public virtual bool IsMixed { get; set; }

    protected static CornerCafeActivityController Cafe => CornerCafeActivityController.Instance!;

    protected override IReadOnlyList<ICanHoldItem> Holders => Cafe.CanHoldItemPeople;

    protected override IReadOnlyList<IFoodPlace> Places => Cafe.KitchenStations;

    protected override void OnStarted()
    {
        dragPlane = DragPlane.CreateThrough(Cafe.itemDragPlaneRef.Position);
        Cafe.RegisterTimeOutHandler(this);
    }

    public void HandleTimeOut()
    {
        animator.SetTrigger("Prompt");
        Cafe.PlayPromptClip();
    }

    /// <summary>Consumes the click so that it does not also reach the character holding the item.</summary>
    public void OnPointerClick(PointerEvent pointer) { }

    protected override bool IsSuitable(ICanHoldItem holder) => !Cafe.behindTheCafe.IsHiding(holder.SnapRefTransform.Position);

    protected override void HandleTouch() => Cafe.ResetTimeout();

    protected override void HandlePickedUp() => Cafe.CancelTimeout();

    protected override void OnTap(PointerEvent pointer)
    {
        animator.SetTrigger("Wobble");
        Sound.Restart("pop", Transform);
        if (Object.GetInParents<KitchenStation>() is { } station) HandleTapOnStation(station);
        else Object.GetInParents<StaffAtCornerCafe>()?.OnTap(pointer);
    }

    protected virtual void HandleTapOnStation(KitchenStation station) => station.HandleTap();

    protected override void GiveTo(ICanHoldItem holder)
    {
        holder.AssignItem(this);
        (holder as StaffAtCornerCafe)?.StartNextActivity();
    }

    protected override void OnDestroyed() => CornerCafeActivityController.Instance?.UnregisterTimeOutHandler(this);
}
