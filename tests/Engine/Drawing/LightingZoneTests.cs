namespace Toybox.Engine.Tests;

public sealed class LightingZoneTests
{
    readonly Camera camera = new VisibilityScene().Camera;

    [Fact]
    public void Lighting_is_blended_between_zones()
    {
        AddZone(0, LightingPresets.Day);
        AddZone(30, LightingPresets.Evening);
        var lighting = new Lighting();
        var average = (LightingPresets.Day.SkyLight + LightingPresets.Evening.SkyLight) / 2;

        Assert.Equal(LightingPresets.Day.SkyLight, SkyLightAt(3));
        Assert.Equal(LightingPresets.Evening.SkyLight, SkyLightAt(29));
        Assert.Equal(0, Vector3.Distance(average, SkyLightAt(15)), 1e-4f);

        static void AddZone(float x, LightingPreset preset)
        {
            var zone = new SceneObject(name: "Stage").Add<LightingZone>();
            zone.Transform.Position = new(x, 0, 0);
            zone.Lighting = preset;
        }

        Vector3 SkyLightAt(float x)
        {
            camera.Transform.Position = new(x, 8, -24);
            lighting.Update(camera);
            return lighting.SkyLight;
        }
    }
}
