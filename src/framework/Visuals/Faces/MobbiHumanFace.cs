namespace Mobbi;

/// <summary>The face of an older character.</summary>
public class MobbiHumanFace : AbstractHumanFace
{
    protected override void Show(Vector2 offset) => faceRenderer.Material.Properties.Set(Surface.DecalOffset, offset);
}
