namespace Mobbi;

/// <summary>
/// Test component that reapplies the light direction for specular highlights every frame, so that it can be changed at runtime.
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
