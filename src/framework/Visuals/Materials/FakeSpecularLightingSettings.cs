namespace Mobbi;

/// <summary>Lets everything gleam in one light of its own, wherever the sun is.</summary>
public class FakeSpecularLightingSettings : Component
{
    /// <summary>Where the light is, seen from all things.⧉3</summary>
    public float XLightDirection;
    public float YLightDirection = .146f;
    public float ZLightDirection = .052f;

    /// <summary>Middle grey is as bright as the sun.</summary>
    public Tint LightColor = new(.5f, .5f, .5f);

    public Vector4 LightDirection { get; private set; }

    protected void ApplyLightDirection()
    {
        LightDirection = new(XLightDirection, YLightDirection, ZLightDirection, 0);
        PaintMaterial.Global.Set(Surface.SpecularDirection, LightDirection);
        PaintMaterial.Global.Set(Surface.SpecularLight, LightColor);
    }

    protected override void OnStarted() => ApplyLightDirection();
}
