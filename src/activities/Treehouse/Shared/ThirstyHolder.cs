namespace Mobbi.Treehouse;

/// <summary>Component that makes a figure drink from the mug in its hand, even while it stands.</summary>
sealed class ThirstyHolder : DefaultDrinkHolder
{
    HeldPropWatch watch = null!;

    public override void Init(IAttachable heldObject, MobbiTottle tottle)
    {
        base.Init(heldObject, tottle);
        watch = new(prop, tottle, () => SetDrinkingState());
    }

    public override void HandlePropHeld()
    {
        base.HandlePropHeld();
        watch.Begin();
    }

    public override void HandlePropReleased()
    {
        watch.End();
        base.HandlePropReleased();
    }

    protected override bool SetDrinkingState() => TryConsume(DrinkingState);

    protected override void HandleDrinkDrunk(Drink drink)
    {
        base.HandleDrinkDrunk(drink);
        watch.ContinueOrCheer(VO.character_drink_ah);
    }
}
