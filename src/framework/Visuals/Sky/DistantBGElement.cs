namespace Mobbi;

/// <summary>Distant background object that keeps its horizontal offset from the camera.</summary>
public class DistantBGElement : Component
{
    public float xOffset;
    public float zOffset;

    /// <summary>Moves the element to its offset from the camera. Called in each frame.</summary>
    /// <param name="camWraperPos">Position of the object that contains the camera.</param>
    public virtual void UpdatePosition(Vector3 camWraperPos) =>
        Transform.Position = new(camWraperPos.X + xOffset, Transform.Position.Y, camWraperPos.Z + zOffset);
}
