namespace Mobbi.Treehouse;

/// <summary>Makes a figure drink from the mug in its hand, even while standing.</summary>
sealed class AutoDrinkHolder : DefaultDrinkHolder
{
    AutoConsumption consumption = null!;

    public override void Init(IAttachable heldObject, MobbiTottle tottle)
    {
        base.Init(heldObject, tottle);
        consumption = new(prop, tottle, () => SetDrinkingState());
    }

    public override void HandlePropHeld()
    {
        base.HandlePropHeld();
        consumption.Begin();
    }

    public override void HandlePropReleased()
    {
        consumption.End();
        base.HandlePropReleased();
    }

    protected override bool SetDrinkingState() => TryStartConsuming(DrinkingState);

    protected override void HandleDrinkDrunk(Drink drink)
    {
        base.HandleDrinkDrunk(drink);
        consumption.ContinueOrCheer(VO.character_drink_ah);
    }
}
