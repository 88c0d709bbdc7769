namespace Mobbi.FoodFun;

/// <summary>A pot of batter. Only the baker, the mixer and the oven take it.</summary>
public sealed class Pot : CafeItem
{
    /// <summary>What is in it before and after mixing.⧉2</summary>
    public SceneObject lumps = null!;
    public SceneObject batter = null!;

    public override bool IsMixed
    {
        set => lumps.IsActive = !(batter.IsActive = base.IsMixed = value);
    }

    protected override bool Suits(ICanHoldItem holder) => holder is BakingStaff;

    protected override bool Suits(IFoodPlace place) => place is KitchenMachine;
}
