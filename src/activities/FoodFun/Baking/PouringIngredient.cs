namespace Mobbi.FoodFun;

/// <summary>The air above the bowl: a touch there pours or cracks whatever waits.</summary>
public sealed class PouringIngredient : BakingComponent, IPointerDown
{
    public void OnPointerDown(PointerEvent pointer) => Game.AddActiveIngredient();

    /// <summary>At other times a finger there means a swipe, or the mixer.</summary>
    protected override void OnUpdate() => this.Require<Collider>().IsEnabled = Game.ActiveIngredient is { IsWaiting: true };
}
