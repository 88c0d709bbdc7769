namespace Mobbi;

/// <summary>Face of a character of the older activities.</summary>
public class MobbiHumanFace : AbstractHumanFace
{
    protected override void ShowExpression(Vector2 offset) => faceRenderer.Material.Properties.Set(Surface.DecalOffset, offset);
}
