namespace Mobbi;

/// <summary>The same, told anew in every frame: for those who try things out.</summary>
public class FakeSpecularSettingsTest : FakeSpecularLightingSettings
{
    public FakeSpecularSettingsTest() => (YLightDirection, ZLightDirection) = (1, 0);

    protected override void OnUpdate() => ApplyLightDirection();
}
