namespace Mobbi.FoodFun;

/// <summary>Touch area above the mixing bowl. A tap on it pours or cracks the ingredient waiting there.</summary>
public sealed class PouringIngredient : BakingComponent, IPointerDown
{
    public void OnPointerDown(PointerEvent pointer) => Game.AddActiveIngredient();

    /// <summary>
    /// Enables the touch area only while an ingredient is waiting, so that it does not block swipes or taps on the mixer.
    /// </summary>
    protected override void OnUpdate() => this.Require<Collider>().IsEnabled = Game.ActiveIngredient is { IsHeldAtTippingPoint: true };
}
