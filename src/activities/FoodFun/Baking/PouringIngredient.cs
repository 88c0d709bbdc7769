namespace Mobbi.FoodFun;

/// <summary>Touch area above the mixing bowl. A tap on it pours or cracks the ingredient that is waiting at the tipping point.</summary>
public sealed class PouringIngredient : BakingComponent, IPointerDown
{
    public void OnPointerDown(PointerEvent pointer) => Game.AddActiveIngredient();

    /// <summary>
    /// Enables the touch area only while an ingredient is waiting. At other times, touches there are swipes or meant for the mixer.
    /// </summary>
    protected override void OnUpdate() => this.Require<Collider>().IsEnabled = Game.ActiveIngredient is { IsHeldAtTippingPoint: true };
}
