namespace Mobbi.FoodFun;

/// <summary>What staff and guests have in common: they take dragged food, and no prompt comes while a finger carries them.</summary>
public abstract class CafeHuman : FoodFunHuman
{
    public SoundClip[] happyClips = [];

    /// <summary>Children do.</summary>
    public bool holdsDrinksHigh;

    protected static CornerCafeActivityController Cafe => CornerCafeActivityController.Instance!;

    public void Happy()
    {
        if (IsLifting) return;
        if (HasEmptyHands) animator.SetTrigger("Happy");
        PlayOnce(Chance.Pick(happyClips));
    }

    public override void AssignItem(IHoldable holdableItem)
    {
        base.AssignItem(holdableItem);
        if (holdsDrinksHigh && holdableItem is DrinkItem drink) drink.Transform.LocalPosition += new Vector3(0, .183f, -.08f);
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        if (eventData == touchEventData) Cafe.CancelTimeout();
        base.OnBeginDrag(eventData);
    }

    /// <summary>Who is put down on the floor or on a seat does the next thing.</summary>
    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        Cafe.ResetTimeout();
        if (!IsClumsyTap(eventData)) OnTap(eventData);
    }

    protected override void Register() => Cafe.CanHoldItemPeople.Add(this);

    protected override void Unregister() => CornerCafeActivityController.Instance?.CanHoldItemPeople.Remove(this);

    /// <summary>Hands what is held to a station.</summary>
    protected void PutDown(KitchenStation station)
    {
        if (Held<CafeItem>() is not { } item) return;
        ReleaseItem();
        PlayOnce(brickUnclickAudio);
        station.AssignItem(item.Object);
    }

    /// <summary>Dropped from above the floor, they look round and then do the next thing, so that nobody stands in the way.</summary>
    protected void ContinueAfterPause(Action next)
    {
        var run = tasks.Current;
        CallAfter(1, () =>
        {
            if (run.IsNewest) next();
        });
    }

    protected void StandStill() => RequiredWalker.Reset();
}
