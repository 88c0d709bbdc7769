namespace Mobbi;

/// <summary>Tells all shaders about the one light that moulded plastic shines in.</summary>
public class FakeSpecularLightingSettings : Component
{
    static readonly ValueId lightDirectionID = "_FakeSpecularLightDirection", lightColorID = "_FakeSpecularLightColor";

    public float XLightDirection, YLightDirection = .146f, ZLightDirection = .052f;

    public Tint LightColor = new(.5f, .5f, .5f);

    public Vector4 LightDirection { get; private set; }

    protected void Tell()
    {
        LightDirection = new(XLightDirection, YLightDirection, ZLightDirection, 0);
        PaintMaterial.Everywhere.Set(lightDirectionID, LightDirection);
        PaintMaterial.Everywhere.Set(lightColorID, LightColor);
    }

    protected override void OnStarted() => Tell();
}
