namespace Mobbi.ConstructionSite;

/// <summary>Movements for routines to wait for.</summary>
static class TransformFlights
{
    /// <summary>Straight to a place, or in a bow of some height, and turning on the way if it is told how.</summary>
    public static Wait Fly(this Transform target, Vector3 to, float seconds, float height = 0, Quaternion? turned = null)
    {
        var from = target.Position;
        var rotation = target.Rotation;
        return Wait.Over(seconds, progress =>
        {
            target.Position = Curves.Throw(from, to, height, progress);
            if (turned is { } targetRotation) target.Rotation = Blend.Lerp(rotation, targetRotation, progress);
        });
    }
}
