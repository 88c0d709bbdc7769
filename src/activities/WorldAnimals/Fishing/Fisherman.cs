namespace Mobbi.WorldAnimals;

/// <summary>The man in the boat. He keeps his seat while that is turned.</summary>
public sealed class Fisherman : Human
{
    public void FaceChangePleased() => ExpressionChange(HumanExpression.Pleased, 3);

    protected override void SetDraggedAnimationState() { }
}
