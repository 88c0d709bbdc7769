namespace Mobbi.TrainSetGo.Authoring;

/// <summary>Test vehicle that drives along a railway track in an endless loop.</summary>
sealed class TrackTestVehicle : Component
{
    public RailRoad road = null!;

    /// <summary>Driving speed, in units per second.</summary>
    public float speed = 8;

    float distance;

    /// <summary>Moves the vehicle to the track position under a screen position. It drives on from there.</summary>
    /// <param name="pixel">Screen position, in pixels.</param>
    public void MoveTo(Vector2 pixel) => road.Raycast(Camera.GetCameraOf(this).RayThrough(pixel), out _, out _, out distance);

    protected override void OnUpdate()
    {
        distance = (distance + speed * Time.Delta).Wrapped(road.mainSpline.Length);
        var position = road.GetRay(distance);
        Transform.SetPose(position.Origin, Angle.LookRotation(position.Direction));
    }
}
