namespace Mobbi.Tottle;

/// <summary>The head of a small figure. It eats too.</summary>
public class TottleHead : AbstractCharacterHead
{
    /// <summary>Flies from its mouth. Without it the figure eats cleanly.</summary>
    public FoodParticles? foodParticles;

    public Transform HeadTransform => neckSegments[0];

    public bool CanEat => foodParticles.IsAlive();

    private protected override string Title => nameof(TottleHead);

    /// <inheritdoc cref="AbstractCharacterHead.lookRangeMaxAngle"/>
    public void SetMaxRangeAngle(float angle) => lookRangeMaxAngle = angle;

    public void SetFoodColors(Tint color1, Tint color2) => foodParticles.OrNull()?.SetColors(color1, color2);

    public void TakeBite(int force) => foodParticles.OrNull()?.Burst(force);
}
