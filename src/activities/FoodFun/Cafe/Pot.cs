namespace Mobbi.FoodFun;

/// <summary>Pot of batter. Only the baker, the mixer and the oven accept it.</summary>
public sealed class Pot : CafeItem
{
    /// <summary>Lumps in the pot, visible until the batter has been mixed.</summary>
    public SceneObject lumps = null!;

    /// <summary>Smooth batter in the pot, visible once it has been mixed.</summary>
    public SceneObject batter = null!;

    public override bool IsMixed
    {
        set
        {
            base.IsMixed = value;
            batter.IsActive = value;
            lumps.IsActive = !value;
        }
    }

    protected override bool IsSuitable(ICanHoldItem holder) => holder is BakingStaff;

    protected override bool IsSuitable(IFoodPlace place) => place is KitchenMachine;
}
