namespace Mobbi.FoodFun;

/// <summary>Touch area above the bowl. A tap there pours or cracks the ingredient that waits at the tipping point.</summary>
public sealed class PouringIngredient : BakingComponent, IPointerDown
{
    public void OnPointerDown(PointerEvent pointer) => Game.AddActiveIngredient();

    /// <summary>Takes touches only while an ingredient waits. At other times, a touch there is a swipe or meant for the mixer.</summary>
    protected override void OnUpdate() => this.Require<Collider>().IsEnabled = Game.ActiveIngredient is { IsWaiting: true };
}
