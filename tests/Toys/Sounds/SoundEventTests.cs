using Toybox.Toys.Sounds;

namespace Toybox.Toys.Tests;

public sealed class SoundEventTests
{
    readonly Transform thing;

    public SoundEventTests()
    {
        World.Start();
        Sound.Library = new SoundLibrary();
        thing = new SceneObject("Thing").Transform;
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
    public void A_loop_begins_and_ends_with_its_events(string begin, string group, string end)
    {
        Sound.RaiseEvent(begin, thing);
        Sound.RaiseEvent(begin, thing);
        World.Simulate(12);
        Assert.Single(Sound.GetGroup(group).Sounds);
        Assert.True(Sound.IsPlaying(group));
        Sound.RaiseEvent(end, thing);
        Assert.False(Sound.IsPlaying(group));
    }

    [Fact]
    public void Single_sounds_play_under_the_name_that_is_asked_about()
    {
        foreach (var (name, group) in new[]
        {
            ("default_prompt", "sfx_default_prompt_01"), ("firetruck_tyre_skid", "sfx_fr_mobbi_firetruck_tyre_skid"),
            ("firetruck_beep", "sfx_fr_mobbi_firetruck_beep"), ("helicopter_full_takeoff", "sfx_fr_helicopter_full_takeoff"),
            ("teacups_star_on_tap", "sfx_ap_teacups_star_on_tap"), ("truck_engine_rev", "sfx_rg_truck_engine_rev"),
            ("firetruck_engine_start", "firetruck_engine_start"),
        })
        {
            Sound.RaiseEvent(name, thing);
            Assert.True(Sound.IsPlaying(group), name);
            World.Simulate(4);
            Assert.False(Sound.IsPlaying(group), name);
        }
    }

    [Fact]
    public void Crazy_music_makes_way_for_what_was_there_before()
    {
        var music = Sound.GetPlaylist();
        Sound.RaiseEvent("play_fr_wu_bg_music", thing);
        World.Simulate(1);
        Sound.RaiseEvent("play_alarm_crazy_music", thing);
        World.Simulate(1);
        Assert.True(music.IsPlaying);
        Assert.Equal("play_alarm_crazy_music", music.Current);
        Assert.False(Sound.IsPlaying("play_fr_wu_bg_music"));
        Sound.RaiseEvent("stop_alarm_crazy_music", thing);
        Assert.True(music.IsPlaying);
        Assert.Equal("play_fr_wu_bg_music", music.Current);
        Sound.RaiseEvent("mute_master_playlist", thing);
        Assert.True(music.IsMuted);
    }

    [Fact]
    public void A_crowd_cheers_for_every_reward_even_if_nobody_touches_anything()
    {
        var diary = new SoundStatistics();
        for (int reward = 0; reward < 2; reward++)
        {
            Sound.Play("sfx_default_kids_cheer", thing);
            Sound.Play("vo_character_kid_celebrate", thing);
            for (int frame = 0; frame < 600; frame++, diary.Update()) World.Step();
        }
        Assert.Contains(diary.Heard, static sound => sound is { Name: "sfx_default_kids_cheer", Count: 2 });
    }

    [Fact]
    public void Each_command_does_something_and_unknown_events_are_told_apart()
    {
        foreach (var (name, _, _) in SoundNameList.All)
        {
            Assert.True(Sound.HasEvent(name), name);
            Assert.True(Sound.HasEvent(name + "_ended"), name);
        }
        Assert.False(Sound.HasEvent("nobody_ever_heard_of_it"));
    }
}
