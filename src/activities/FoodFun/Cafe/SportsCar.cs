namespace Mobbi.FoodFun;

/// <summary>Drives half round the square, each time with another driver, who waves when it is touched.</summary>
public sealed class SportsCar : Component, IPointerDown
{
    public BaseSnapPeg SnapPeg = null!;
    public SoundClip[] beepClips = [];
    public SoundSource aSource = null!;

    /// <summary>The car in several colours, of which one is shown.</summary>
    public SceneObject[] bodies = [];

    public float Speed = 5;

    public void Honk() => aSource.PlayOneShot(Chance.Pick(beepClips));

    /// <param name="dir">1 sets out on the right, -1 on the left.</param>
    public void DriveAround(Vector3 pivotPoint, float radius, int dir, CafeCustomer passenger)
    {
        StopCoroutines();
        Utils.DestroyAllChildren(SnapPeg.Transform);
        passenger.Drive();
        passenger.SitOn(SnapPeg);
        Over(radius * MathF.PI / Speed, progress =>
        {
            var rotation = Angle.Euler(0, dir * 180 * progress, 0);
            Transform.SetPose(pivotPoint + Vector3.Transform(new(dir * radius, 0, 0), rotation), rotation * Angle.Euler(0, 180, 0));
        }, onComplete: passenger.Object.Destroy);
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        SnapPeg.AttachedItemAsHuman?.WaveAt(Camera.For(this).Transform);
        Honk();
    }

    protected override void OnStarted() => Chance.Pick(bodies).IsActive = true;
}
