namespace Mobbi;

/// <summary>Light source for the specular highlights of the whole scene, independent of the sun.</summary>
public class FakeSpecularLightingSettings : Component
{
    /// <summary>X component of the direction towards the light source.</summary>
    public float XLightDirection;

    /// <summary>Y component of the direction towards the light source.</summary>
    public float YLightDirection = .146f;

    /// <summary>Z component of the direction towards the light source.</summary>
    public float ZLightDirection = .052f;

    /// <summary>Colour and intensity of the specular highlights. Medium grey is as bright as the sun.</summary>
    public RgbaColour LightColor = new(.5f, .5f, .5f);

    public Vector4 LightDirection { get; private set; }

    protected override void OnStarted() => ApplyLightDirection();

    protected void ApplyLightDirection()
    {
        LightDirection = new(XLightDirection, YLightDirection, ZLightDirection, 0);
        ShaderMaterial.Global.Set(Surface.SpecularDirection, LightDirection);
        ShaderMaterial.Global.Set(Surface.SpecularLight, LightColor);
    }
}
