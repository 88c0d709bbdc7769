namespace Mobbi.SummerAdventure;

/// <summary>
/// The child by the river, and the base of the animals. Put down anywhere but on the bricks, it walks home after a while.
/// </summary>
class RHTottle : MobbiTottle
{
    const float Patience = 3;

    Coroutine? wayHome;

    public BrickGuest Guest => field ??= this.Require<BrickGuest>();

    /// <summary>Off the bricks, if it stands there, and home.</summary>
    public void HandleBeenHovered()
    {
        wayHome?.Stop();
        Guest.JumpOff();
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        wayHome?.Stop();
        base.HandleDragBegin(eventData);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        if (!IsAttached) After(ref wayHome, Patience, GoHome);
    }

    void GoHome()
    {
        if (!IsAttached && !IsDragging) Guest.GoToInitialPosition();
    }
}
