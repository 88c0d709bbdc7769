namespace Mobbi.FoodFun;

/// <summary>Base class for café staff and customers, who accept food that the player drags to them.</summary>
public abstract class CafeHuman : FoodFunHuman
{
    /// <summary>Extra offset for drinks held by a character with <see cref="holdsDrinksHigh"/>, in units.</summary>
    static readonly Vector3 highGripOffset = new(0, .183f, -.08f);

    public SoundClip[] happyClips = [];

    /// <summary>Whether the character holds drinks slightly higher than others do. True for kids.</summary>
    public bool holdsDrinksHigh;

    protected static CornerCafeActivityController Cafe => CornerCafeActivityController.Instance!;

    public void LookHappy()
    {
        if (IsLifting) return;
        if (HasEmptyHands) animator.SetTrigger("Happy");
        PlayOnce(GameRandom.Pick(happyClips));
    }

    public override void AssignItem(IHoldable holdableItem)
    {
        base.AssignItem(holdableItem);
        if (holdsDrinksHigh && holdableItem is DrinkItem drink) drink.Transform.LocalPosition += highGripOffset;
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        if (eventData == touchEventData) Cafe.CancelTimeout();
        base.OnBeginDrag(eventData);
    }

    /// <summary>Ends dragging the character. Dropping a character on the floor or a seat then has the same effect as a tap.</summary>
    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        Cafe.ResetTimeout();
        OnTap(eventData);
    }

    protected override void RegisterAsHolder() => Cafe.CanHoldItemPeople.Add(this);

    protected override void UnregisterAsHolder() => CornerCafeActivityController.Instance?.CanHoldItemPeople.Remove(this);

    /// <summary>Puts the item that the character is holding on a station. Has no effect if the character's hands are empty.</summary>
    internal void PutItemDown(KitchenStation station)
    {
        if (FindHeldItem<CafeItem>() is not { } item) return;
        ReleaseItem();
        PlayOnce(brickUnclickAudio);
        station.AssignItem(item.Object);
    }

    /// <summary>
    /// Calls an action after a second, unless the character has started another task. Gives a character who has just landed time to look
    /// around.
    /// </summary>
    protected void ContinueAfterPause(Action next)
    {
        var task = taskGeneration.Current;
        CallAfter(1, () =>
        {
            if (task.IsCurrent) next();
        });
    }

    protected void StandStill() => RequiredWalker.Reset();
}
