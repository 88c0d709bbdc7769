namespace Mobbi;

/// <summary>Where the camera stands, and what it looks at.</summary>
readonly record struct RigPlace(Vector3 Camera, Vector3 Pivot)
{
    public RigPlace Moved(float camera, float pivot) => new(Camera.Add(x: camera), Pivot.Add(x: pivot));

    public static RigPlace Between(RigPlace from, RigPlace to, float share) =>
        new(Blend.Between(from.Camera, to.Camera, share), Blend.Between(from.Pivot, to.Pivot, share));
}
