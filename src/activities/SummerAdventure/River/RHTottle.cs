namespace Mobbi.SummerAdventure;

/// <summary>
/// The child at the river, and base class of the animals. When the player drops the figure on the ground, it walks home after a while.
/// </summary>
class RHTottle : MobbiTottle
{
    const float HomecomingDelay = 3;

    Coroutine? returnHome;

    public BrickGuest Guest => field ??= this.Require<BrickGuest>();

    /// <summary>Lets the figure jump off the building and walk home.</summary>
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
