namespace Mobbi.SummerAdventure;

/// <summary>
/// Component for a child at the river, and base class of the animals. When the player drops the figure on the ground, it returns to its
/// initial position after a delay.
/// </summary>
class RHTottle : MobbiTottle
{
    const float HomecomingDelay = 3;

    Coroutine? returnHome;

    public TottleBrick TottleBrick => field ??= this.Require<TottleBrick>();

    /// <summary>
    /// Makes the figure jump off the building and return to its initial position. Called when the vacuum removes the building.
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
