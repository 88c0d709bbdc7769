namespace Mobbi.Treehouse;

/// <summary>Component that makes a figure drink from the mug in its hand, even while it stands.</summary>
sealed class ThirstyHolder : DefaultDrinkHolder
{
    bool isHeld;

    public override void HandlePropHeld()
    {
        base.HandlePropHeld();
        isHeld = true;
        prop.OnDragEnd += HandleLetGo;
        tottle.WhenIdle(StartDrinking);
    }

    void HandleLetGo(ITouchable drink, PointerEvent pointer) => tottle.WhenIdle(StartDrinking);

    void StartDrinking()
    {
        if (isHeld && !prop.IsDragging) SetDrinkingState();
    }

    public override void HandlePropReleased()
    {
        isHeld = false;
        prop.OnDragEnd -= HandleLetGo;
        base.HandlePropReleased();
    }

    protected override bool SetDrinkingState() => TryConsume(DrinkingState);

    protected override void HandleDrinkDrunk(Drink drink)
    {
        base.HandleDrinkDrunk(drink);
        if (isHeld) tottle.WhenIdle(StartDrinking);
        else Sound.PlayIfIdle(VO.character_drink_ah, tottle.Transform);
    }
}
