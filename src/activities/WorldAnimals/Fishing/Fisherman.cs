namespace Mobbi.WorldAnimals;

/// <summary>Fisherman in the boat, who stays seated while the player turns the boat.</summary>
public sealed class Fisherman : Human
{
    public void FaceChangePleased() => ExpressionChange(HumanExpression.Pleased, seconds: 3);

    /// <summary>Whether the fisherman can look around. While fishing, he can only look at an object of interest.</summary>
    public override bool CanLookAround() => base.CanLookAround() || ObjectOfInterest.IsAlive();

    // Does nothing, because the animation for dragged figures would make the fisherman stand up.
    protected override void SetDraggedAnimationState() { }
}
