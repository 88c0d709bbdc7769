namespace Mobbi;

/// <summary>Face of a person that is an <see cref="AbstractCharacter"/>.</summary>
public class MobbiHumanFace : AbstractHumanFace
{
    protected override void ShowExpression(Vector2 offset) => faceRenderer.Material.Properties.Set(Surface.DecalOffset, offset);
}
