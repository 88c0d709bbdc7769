namespace Mobbi.TrainSetGo;

/// <summary>Rocks a board of waves. All of a row keep the same time, whenever each came into sight, so it stays whole.</summary>
public sealed class Swell : Component
{
    public Vector3 rest;

    protected override void OnEnabled() => Rock();

    protected override void OnUpdate() => Rock();

    void Rock()
    {
        var (sin, cos) = Math.SinCos(Time.Now * 1.3 + rest.Z);
        Transform.LocalPosition = rest + new Vector3(.7f * (float)sin, .12f * (float)cos, 0);
    }
}
