namespace Mobbi;

/// <summary>Distant background object that keeps its horizontal offset from the camera.</summary>
public class DistantBGElement : Component
{
    public float xOffset;
    public float zOffset;

    public virtual void UpdatePosition(Vector3 camWraperPos) =>
        Transform.Position = new(camWraperPos.X + xOffset, Transform.Position.Y, camWraperPos.Z + zOffset);
}
