namespace Mobbi;

/// <summary>Applies the light direction in every frame, for trying out values while the app is running.</summary>
public class FakeSpecularSettingsTest : FakeSpecularLightingSettings
{
    public FakeSpecularSettingsTest()
    {
        YLightDirection = 1;
        ZLightDirection = 0;
    }

    protected override void OnUpdate() => ApplyLightDirection();
}
