namespace Mobbi.FoodFun;

/// <summary>Base class for the staff and the customers of the café, who take food that the player drags to them.</summary>
public abstract class CafeHuman : FoodFunHuman
{
    /// <summary>Additional offset of a drink in the hands of a character with <see cref="holdsDrinksHigh"/>, in units.</summary>
    static readonly Vector3 highGripOffset = new(0, .183f, -.08f);

    public SoundClip[] happyClips = [];

    /// <summary>Whether the character holds drinks slightly higher than others. True for children.</summary>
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

    /// <summary>
    /// Ends the drag of the character. A character who is dropped on the floor or on a seat then does the same as after a tap.
    /// </summary>
    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        Cafe.ResetTimeout();
        // After a very short drag, the base class has already called the reaction to a tap.
        if (!IsClumsyTap(eventData)) OnTap(eventData);
    }

    protected override void RegisterAsHolder() => Cafe.CanHoldItemPeople.Add(this);

    protected override void UnregisterAsHolder() => CornerCafeActivityController.Instance?.CanHoldItemPeople.Remove(this);

    /// <summary>Puts the item in the character's hands on a station. Has no effect if the hands are empty.</summary>
    internal void PutItemDown(KitchenStation station)
    {
        if (FindHeldItem<CafeItem>() is not { } item) return;
        ReleaseItem();
        PlayOnce(brickUnclickAudio);
        station.AssignItem(item.Object);
    }

    /// <summary>
    /// Calls an action after a second, unless the character starts another task in the meantime. Used after the character has landed on the
    /// floor, to look around before moving on.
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
