using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class MusicSettingTests : AppSoundTestBase
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Music_setting_applies_to_all_music_players(bool isEnabled)
    {
        if (!isEnabled) DisableMusic();
        var listener = new SoundEventLog();
        Sound.AddListener(listener);
        new SceneObject(name: "Settings").Add<AudioManagerSettingsHandler>();
        SoundSource music = AddSource("Music", CreateClip("tune", seconds: 5));
        SoundSource wind = AddSource("Wind", CreateClip("wind", seconds: 5));
        var player = music.Object.Add<BasicBGMusic>(player => player.aSource = music);
        wind.Object.Add<BasicAmbientSound>(player => player.aSource = wind);
        World.Step();
        Assert.Equal(0, wind.Volume);

        World.Simulate(1.1f);
        Assert.Equal(isEnabled, player.IsAlive());
        Assert.Equal(isEnabled ? 0 : 1, listener.events.Count(static name => name == "mute_master_playlist"));
        Assert.Equal(isEnabled, music.IsPlaying);
        Assert.True(wind.IsPlaying);
        Assert.Equal(1f, wind.Volume);
    }

    sealed class SoundEventLog : ISoundEventListener
    {
        public readonly List<string> events = [];

        public bool ListensTo(string name) => true;

        public void OnSoundEvent(string name, Transform? from) => events.Add(name);
    }
}
