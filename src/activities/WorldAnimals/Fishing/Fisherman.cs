namespace Mobbi.WorldAnimals;

/// <summary>The man in the boat. He keeps his seat while that is turned.</summary>
public sealed class Fisherman : Human
{
    public void FaceChangePleased() => ExpressionChange(HumanExpression.Pleased, 3);

    // Whoever comes up beside him gets a look, whatever his hands are busy with.
    public override bool CanLookAround() => base.CanLookAround() || ObjectOfInterest.IsAlive();

    protected override void SetDraggedAnimationState() { }
}
