namespace Mobbi;

/// <summary>
/// Test component that applies the light direction for specular highlights in every frame, so that its values can be changed while the app
/// is running.
/// </summary>
public class FakeSpecularSettingsTest : FakeSpecularLightingSettings
{
    public FakeSpecularSettingsTest()
    {
        YLightDirection = 1;
        ZLightDirection = 0;
    }

    protected override void OnUpdate() => ApplyLightDirection();
}
