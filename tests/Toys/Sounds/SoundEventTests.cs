using Toybox.Toys.Sounds;

namespace Toybox.Toys.Tests;

public sealed class SoundEventTests
{
    readonly Transform source;

    public SoundEventTests()
    {
        World.Start();
        Sound.Library = new SoundLibrary();
        source = new SceneObject(name: "Thing").Transform;
    }

    [Fact]
    public void Event_plays_its_sound_group()
    {
        foreach (var (name, group) in new[]
        {
            ("default_prompt", "sfx_default_prompt_01"), ("firetruck_tyre_skid", "sfx_fr_mobbi_firetruck_tyre_skid"),
            ("firetruck_beep", "sfx_fr_mobbi_firetruck_beep"), ("helicopter_full_takeoff", "sfx_fr_helicopter_full_takeoff"),
            ("teacups_star_on_tap", "sfx_ap_teacups_star_on_tap"), ("truck_engine_rev", "sfx_rg_truck_engine_rev"),
            ("firetruck_engine_start", "firetruck_engine_start"),
        })
        {
            Sound.RaiseEvent(name, source);
            Assert.True(Sound.IsPlaying(group), name);
            World.Simulate(4);
            Assert.False(Sound.IsPlaying(group), name);
        }
    }

    [Theory]
    [InlineData("campfire_burning_loop_start", "sfx_fr_campfire_burning_loop", "campfire_burning_loop_stop")]
    [InlineData("pool_filling_loop_start", "sfx_fr_water_filling_pool_loop", "pool_filling_loop_stop")]
    [InlineData("water_quenching_fire_start", "sfx_fr_water_quenching_fire", "water_quenching_fire_stop")]
    [InlineData("checkup_pen_scribbling_start", "sfx_dd_checkup_pen_scribbling", "checkup_pen_scribbling_stop")]
    [InlineData("byos_ui_vacuum_button_on", "sfx_ap_byos_brick_vacuum_loop", "byos_ui_vacuum_button_off")]
    [InlineData("Cart_Engine_Loop_Play", "Cart_Engine_Loop", "Cart_Engine_Loop_Stop")]
    [InlineData("HoseLoop", "HoseLoop", "StopHoseLoop")]
    [InlineData("SqueakyWheel", "SqueakyWheel", "StopSqueakyWheel")]
    [InlineData("car_engine_loop_01", "car_engine_loop_01", "StopAllLoops")]
    [InlineData("car_engine_loop_01", "car_engine_loop_01", "StopThisLoop")]
    public void Loop_starts_and_stops_with_its_events(string startEvent, string group, string stopEvent)
    {
        Sound.RaiseEvent(startEvent, source);
        Sound.RaiseEvent(startEvent, source);
        World.Simulate(12);
        Assert.Single(Sound.GetGroup(group).Sounds);
        Assert.True(Sound.IsPlaying(group));

        Sound.RaiseEvent(stopEvent, source);
        Assert.False(Sound.IsPlaying(group));
    }
}
