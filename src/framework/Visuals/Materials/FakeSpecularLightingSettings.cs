namespace Mobbi;

/// <summary>Sets the light source for the specular highlights of the scene. This light source is independent of the sun.</summary>
public class FakeSpecularLightingSettings : Component
{
    /// <summary>X component of the direction towards the light source for specular highlights.</summary>
    public float XLightDirection;

    /// <summary>Y component of the direction towards the light source for specular highlights.</summary>
    public float YLightDirection = .146f;

    /// <summary>Z component of the direction towards the light source for specular highlights.</summary>
    public float ZLightDirection = .052f;

    /// <summary>Colour and intensity of the light source for specular highlights. Medium grey has the intensity of the sun.</summary>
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
