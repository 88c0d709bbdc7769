namespace Mobbi.ConstructionSite;

/// <summary>
/// Warning light of a vehicle, which flashes while the vehicle drives. When tapped, it flashes, bounces and plays a short melody.
/// </summary>
public sealed class FlashingLights : Component, IPointerDown
{
    const float FlashesPerSecond = 2.5f;

    /// <summary>Duration of the warning light's flashing when tapped, in seconds.</summary>
    const double TapFlashTime = 1.2;

    static readonly Model dome =
        Model.Create(mesh => mesh.SetPaint(Palette.Carrot.Unlit()).AddSphere(new(0, .2f, 0), new Vector3(.36f, .42f, .36f)));

    public Transform[] haloTransforms = [];

    /// <summary>
    /// Distance by which the warning light's halo is offset towards the camera, in units. Without it, the halo would clip into the glass.
    /// </summary>
    public float haloOffset = .3f;

    public string melodyClip = "chimes_small";

    Transform[] pivots = [];
    double flashesUntil;

    public bool IsFlashing { get; private set; }

    protected override void OnStarted() =>
        pivots = [.. haloTransforms.Select(static halo => halo.Parent!.Object.AddChild("haloPivot", halo.LocalPosition).Transform)];

    /// <summary>Adds a warning light to a vehicle.</summary>
    /// <param name="position">Position of the light, relative to the vehicle.</param>
    public static FlashingLights AddTo(SceneObject vehicle, Vector3 position)
    {
        var beacon = vehicle.AddPart("Beacon", dome, position).WithBoxCollider(new(1.3f), isTrigger: true);
        var halo = beacon.AddChild("Halo", new(0, .25f, 0)).Add<SpriteRenderer>();
        halo.Texture = ParticleArt.Glow;
        halo.Size = new(3);
        halo.Colour = Palette.Honey;
        return beacon.Add<FlashingLights>(lights => lights.haloTransforms = [halo.Transform]);
    }

    public void SetFlashingModeActive(bool flashing) => IsFlashing = flashing;

    public void OnPointerDown(PointerEvent pointer)
    {
        Transform.PunchScale(new(.4f, .8f, .4f), seconds: .6f, vibrato: 6);
        flashesUntil = Time.Now + TapFlashTime;
        PlayMelody();
    }

    public void PlayMelody() => Sound.Restart(melodyClip, Transform);

    protected override void OnLateUpdate()
    {
        float haloScale = .2f + GetBrightness();
        var cameraPosition = Camera.GetCameraOf(this).Transform.Position;
        for (int i = 0; i < pivots.Length; i++)
        {
            var pivot = pivots[i].Position;
            var direction = (cameraPosition - pivot).Normalized();
            haloTransforms[i].SetPose(pivot + direction * haloOffset, Angle.LookRotation(direction));
            haloTransforms[i].LocalScale = new(haloScale);
        }
    }

    float GetBrightness()
    {
        bool isFlashing = IsFlashing || Time.Now < flashesUntil;
        return isFlashing ? MathF.Max(Curves.SineWave((float)(Time.Now % 2), FlashesPerSecond), 0) : 0;
    }
}
