namespace Mobbi;

/// <summary>Something far away: it keeps its distance to the camera, and its own height.</summary>
public class DistantBGElement : Component
{
    public float xOffset;
    public float zOffset;

    public virtual void UpdatePosition(Vector3 camWraperPos) =>
        Transform.Position = new(camWraperPos.X + xOffset, Transform.Position.Y, camWraperPos.Z + zOffset);
}
