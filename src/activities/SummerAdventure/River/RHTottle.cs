namespace Mobbi.SummerAdventure;

/// <summary>
/// Kid at the river, and base class of the animals. When dropped on the ground, the character returns to its initial position after a few
/// seconds.
/// </summary>
class RHTottle : MobbiTottle
{
    const float HomecomingDelay = 3;

    Coroutine? returnHome;

    public TottleBrick TottleBrick => field ??= this.Require<TottleBrick>();

    /// <summary>
    /// Makes the character jump off the building and return to its initial position when the vacuum removes the building.
    /// </summary>
    public void HandleBeenHovered()
    {
        returnHome?.Stop();
        TottleBrick.JumpOff();
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        returnHome?.Stop();
        base.HandleDragBegin(eventData);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        if (!IsAttached) After(ref returnHome, HomecomingDelay, ReturnToInitialPosition);
    }

    void ReturnToInitialPosition()
    {
        if (!IsAttached && !IsDragging) TottleBrick.GoToInitialPosition();
    }
}
