namespace Mobbi.WorldAnimals;

/// <summary>Fisherman in the boat, who stays seated while the player turns the boat.</summary>
public sealed class Fisherman : Human
{
    public void FaceChangePleased() => ExpressionChange(HumanExpression.Pleased, 3);

    /// <summary>Whether the fisherman can look around. While he is fishing, he only looks at an object of interest.</summary>
    public override bool CanLookAround() => base.CanLookAround() || ObjectOfInterest.IsAlive();

    // The animation for dragged figures would make him stand up.
    protected override void SetDraggedAnimationState() { }
}
