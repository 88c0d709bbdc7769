using Toybox.Toys.Sounds;

namespace Toybox.Toys.Tests;

public sealed class EventCatalogueTests
{
    public EventCatalogueTests()
    {
        World.Start();
        Sound.Library = new SoundLibrary();
    }

    [Fact]
    public void All_listed_events_exist_and_unknown_ones_do_not()
    {
        foreach (var (name, _, _) in SoundNameList.All)
        {
            Assert.True(Sound.HasEvent(name), name);
            Assert.True(Sound.HasEvent(name + "_ended"), name);
        }
        Assert.False(Sound.HasEvent("nobody_ever_heard_of_it"));
    }

    [Fact]
    public void Temporary_music_is_followed_by_the_previous_one()
    {
        var music = Sound.GetPlaylist();
        Sound.RaiseEvent("play_fr_wu_bg_music");
        World.Simulate(1);
        Sound.RaiseEvent("play_alarm_crazy_music");
        World.Simulate(1);
        Assert.True(music.IsPlaying);
        Assert.Equal("play_alarm_crazy_music", music.CurrentName);
        Assert.False(Sound.IsPlaying("play_fr_wu_bg_music"));

        Sound.RaiseEvent("stop_alarm_crazy_music");
        Assert.True(music.IsPlaying);
        Assert.Equal("play_fr_wu_bg_music", music.CurrentName);

        Sound.RaiseEvent("mute_master_playlist");
        Assert.True(music.IsMuted);
    }

    [Fact]
    public void Cheering_is_repeated_for_every_reward()
    {
        var statistics = new SoundStatistics();
        for (int reward = 0; reward < 2; reward++)
        {
            Sound.Play("sfx_default_kids_cheer");
            Sound.Play("vo_character_kid_celebrate");
            for (int frame = 0; frame < 600; frame++)
            {
                World.Step();
                statistics.Update();
            }
        }
        Assert.Contains(statistics.Heard, static sound => sound is { Name: "sfx_default_kids_cheer", Count: 2 });
    }
}
