namespace Mobbi.Tottle;

/// <summary>Head of a figure. Emits crumbs while the figure eats.</summary>
public class TottleHead : AbstractCharacterHead
{
    /// <summary>Emitter for crumbs from the figure's mouth. Null for no crumbs.</summary>
    public FoodParticles? foodParticles;

    public Transform HeadTransform => neckSegments[0];

    public bool CanEat => foodParticles.IsAlive();

    private protected override string LogName => nameof(TottleHead);

    /// <inheritdoc cref="AbstractCharacterHead.lookRangeMaxAngle"/>
    public void SetMaxRangeAngle(float angle) => lookRangeMaxAngle = angle;

    public void SetFoodColors(RgbaColour color1, RgbaColour color2) => foodParticles.AliveOrNull()?.SetColors(color1, color2);

    public void TakeBite(int force) => foodParticles.AliveOrNull()?.Burst(force);
}
