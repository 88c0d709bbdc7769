namespace Mobbi;

/// <summary>
/// Test component for signed angles: draws two directions and an axis as debug lines at the origin, and logs the angle between the
/// directions around the axis.
/// </summary>
public class GeometryTests : Component
{
    public Transform refDirTransform1 = null!;
    public Transform refDirTransform2 = null!;
    public Transform refAxisTransform = null!;

    protected override void OnEnabled() => DebugLines.AreShown = true;

    protected override void OnUpdate()
    {
        Vector3 from = refDirTransform1.Forward;
        Vector3 to = refDirTransform2.Forward;
        Vector3 axis = refAxisTransform.Up;
        DebugLines.Draw(Vector3.Zero, from, new(0, 0, 1));
        DebugLines.Draw(Vector3.Zero, to, new(0, 0, 1));
        DebugLines.Draw(Vector3.Zero, axis, RgbaColour.White);
        float side = Vector3.Dot(axis, Vector3.Cross(from, to)) < 0 ? -1 : 1;
        Log.Info($"{side * Angle.Between(from, to)}");
    }
}
