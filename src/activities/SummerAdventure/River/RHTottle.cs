namespace Mobbi.SummerAdventure;

/// <summary>
/// The child by the river, and the base of the animals. Put down anywhere but on the bricks, it walks home after a while.
/// </summary>
class RHTottle : MobbiTottle
{
    const float HomecomingDelay = 3;

    Coroutine? returnHome;

    public BrickGuest Guest => field ??= this.Require<BrickGuest>();

    /// <summary>Off the bricks, if it stands there, and home.</summary>
    public void HandleBeenHovered()
    {
        returnHome?.Stop();
        Guest.JumpOff();
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        returnHome?.Stop();
        base.HandleDragBegin(eventData);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        if (!IsAttached) After(ref returnHome, HomecomingDelay, GoHome);
    }

    void GoHome()
    {
        if (!IsAttached && !IsDragging) Guest.GoToInitialPosition();
    }
}
