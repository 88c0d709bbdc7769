using Toybox.Toys.Scenery;

namespace Toybox.Toys.Tests;

public sealed class LightingTests
{
    [Fact]
    public void Flame_and_its_light_can_be_extinguished_and_lit_again()
    {
        var flicker = BackdropScene.Open(new Flame()).FindAll<Flicker>()[0];
        foreach (float strength in (float[])[0, 1])
        {
            flicker.strength = strength;
            World.Simulate(.6f);
            Assert.All(flicker.tongues, tongue => Assert.Equal(strength > 0, tongue.Object.IsActive));
            Assert.Equal(strength, flicker.glow.Intensity, .1f);
        }
    }

    [Fact]
    public void Fading_continues_from_the_current_lighting()
    {
        var zone = BackdropScene.Open(new Flame()).FindAll<LightingZone>()[0];
        zone.FadeTo(LightingPresets.Night, seconds: 2);
        World.Simulate(1);
        Assert.Equal(.5f, zone.Lighting.Stars, .05f);

        zone.FadeTo(LightingPresets.Dawn, seconds: .5f);
        Assert.Equal(.5f, zone.Lighting.Stars, .05f);

        World.Simulate(2);
        Assert.Same(LightingPresets.Dawn, zone.Lighting);
    }

    [Fact]
    public void Fading_ends_when_the_lighting_is_set()
    {
        var zone = BackdropScene.Open(new Flame()).FindAll<LightingZone>()[0];
        zone.FadeTo(LightingPresets.Night, seconds: 1);
        zone.Lighting = LightingPresets.Snow;
        World.Simulate(2);
        Assert.Same(LightingPresets.Snow, zone.Lighting);
    }
}
