namespace Mobbi;

/// <summary>Distant background object that keeps its horizontal offset from the camera.</summary>
public class DistantBGElement : Component
{
    public float xOffset;
    public float zOffset;

    /// <summary>Moves the element to its offset from the camera. Called in each frame.</summary>
    /// <param name="cameraPosition">Position of the object that contains the camera.</param>
    public virtual void UpdatePosition(Vector3 cameraPosition) =>
        Transform.Position = new(cameraPosition.X + xOffset, Transform.Position.Y, cameraPosition.Z + zOffset);
}
