namespace Mobbi;

/// <summary>Distant background object that follows the camera horizontally, at a constant offset.</summary>
public class DistantBGElement : Component
{
    public float xOffset;
    public float zOffset;

    /// <summary>Updates the object's position to follow the camera. Called every frame.</summary>
    /// <param name="cameraPosition">Position of the object that contains the camera.</param>
    public virtual void UpdatePosition(Vector3 cameraPosition) =>
        Transform.Position = new(cameraPosition.X + xOffset, Transform.Position.Y, cameraPosition.Z + zOffset);
}
