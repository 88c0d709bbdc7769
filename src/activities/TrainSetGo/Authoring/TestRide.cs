namespace Mobbi.TrainSetGo.Authoring;

/// <summary>Drives along a railroad again and again, and goes on from wherever it is sent.</summary>
sealed class TestRide : Component
{
    public RailRoad road = null!;

    /// <summary>Units a second.</summary>
    public float speed = 8;

    float distance;

    /// <param name="pixel">Where a finger is.</param>
    public void MoveTo(Vector2 pixel) => road.Raycast(Camera.For(this).RayThrough(pixel), out _, out _, out distance);

    protected override void OnUpdate()
    {
        distance = (distance + speed * Time.Delta).Wrapped(road.mainSpline.Length);
        var place = road.GetRay(distance);
        Transform.SetPose(place.Origin, Angle.LookRotation(place.Direction));
    }
}
