namespace Mobbi.TrainSetGo.Authoring;

/// <summary>Component that moves its object along a railway track in an endless loop, to test the track.</summary>
sealed class TrackTestVehicle : Component
{
    public RailRoad road = null!;

    /// <summary>Speed of the test vehicle, in units per second.</summary>
    public float speed = 8;

    float distance;

    /// <summary>Moves the test vehicle to the track position below a screen position, from where it continues.</summary>
    /// <param name="pixel">Screen position in pixels.</param>
    public void MoveTo(Vector2 pixel) => road.Raycast(Camera.GetCameraOf(this).RayThrough(pixel), out _, out _, out distance);

    protected override void OnUpdate()
    {
        distance = (distance + speed * Time.Delta).Wrapped(road.mainSpline.Length);
        var position = road.GetRay(distance);
        Transform.SetPose(position.Origin, Angle.LookRotation(position.Direction));
    }
}
