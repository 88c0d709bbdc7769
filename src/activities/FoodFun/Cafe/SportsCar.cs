namespace Mobbi.FoodFun;

/// <summary>
/// Sports car that drives in a semicircle around the café square, each time with a different driver. The driver waves when the car is
/// touched.
/// </summary>
public sealed class SportsCar : Component, IPointerDown
{
    public BaseSnapPeg SnapPeg = null!;
    public SoundClip[] beepClips = [];
    public SoundSource aSource = null!;

    /// <summary>Sports car models in different colours. Only one is active.</summary>
    public SceneObject[] bodies = [];

    /// <summary>Driving speed in units per second.</summary>
    public float Speed = 5;

    protected override void OnStarted() => GameRandom.Pick(bodies).IsActive = true;

    /// <summary>Returns the time needed to drive a semicircle of the given radius, in seconds.</summary>
    public float GetDriveSeconds(float radius) => radius * MathF.PI / Speed;

    public void Honk() => aSource.PlayOneShot(GameRandom.Pick(beepClips));

    /// <summary>Drives the car in a semicircle around a point, and destroys the passenger at the end.</summary>
    /// <param name="direction">1 to start on the right, or -1 to start on the left.</param>
    public void DriveAround(Vector3 pivotPoint, float radius, int direction, CafeCustomer passenger)
    {
        StopCoroutines();
        Utils.DestroyAllChildren(SnapPeg.Transform);
        passenger.Drive();
        passenger.SitOn(SnapPeg);
        Over(GetDriveSeconds(radius), progress =>
        {
            var rotation = Angle.Euler(0, direction * 180 * progress, 0);
            var offset = Vector3.Transform(new(direction * radius, 0, 0), rotation);
            Transform.SetPose(pivotPoint + offset, rotation * Angle.Euler(0, 180, 0));
        }, onComplete: passenger.Object.Destroy);
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        SnapPeg.AttachedItemAsHuman?.WaveAt(Camera.GetCameraOf(this).Transform);
        Honk();
    }
}
