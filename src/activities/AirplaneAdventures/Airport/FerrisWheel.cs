namespace Mobbi.AirplaneAdventures;

/// <summary>Rotating Ferris wheel whose cabins stay upright.</summary>
public sealed class FerrisWheel : Component
{
    public Transform wheel = null!;
    public Transform[] cabins = [];

    /// <summary>Rotation speed of the Ferris wheel, in degrees per frame.</summary>
    public float speed = -.2f;

    Quaternion[] cabinRotations = [];

    protected override void OnStarted() => cabinRotations = Array.ConvertAll(cabins, static cabin => cabin.Rotation);

    protected override void OnUpdate()
    {
        wheel.Rotate(z: speed);
        for (int i = 0; i < cabins.Length; i++) cabins[i].Rotation = cabinRotations[i];
    }
}
