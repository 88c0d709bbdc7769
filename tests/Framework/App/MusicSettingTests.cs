using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class MusicSettingTests : AppSoundTestBase
{
    // Time until sounds have completely faded in, in seconds.
    const float FadeInSeconds = 1.1f;

    readonly SoundEventLog listener = new();

    [Fact]
    public void Music_plays_if_it_is_enabled()
    {
        var player = StartMusic();

        World.Simulate(FadeInSeconds);

        Assert.True(player.IsAlive());
        Assert.True(player.aSource!.IsPlaying);
        Assert.DoesNotContain("mute_master_playlist", listener.events);
    }

    [Fact]
    public void Disabled_music_is_muted_and_its_player_removed()
    {
        DisableMusic();
        var player = StartMusic();
        var music = player.aSource!;

        World.Simulate(FadeInSeconds);

        Assert.False(player.IsAlive());
        Assert.False(music.IsPlaying);
        Assert.Single(listener.events, "mute_master_playlist");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Ambient_sound_fades_in_even_if_music_is_disabled(bool isMusicEnabled)
    {
        if (!isMusicEnabled) DisableMusic();
        SoundSource wind = AddSource("Wind", SilentClip.Create("wind", seconds: 5));
        wind.Object.Add<BasicAmbientSound>(player => player.aSource = wind);
        StartMusic();
        Assert.Equal(0, wind.Volume);

        World.Simulate(FadeInSeconds);
        Assert.True(wind.IsPlaying);
        Assert.Equal(1f, wind.Volume);
    }

    BasicBGMusic StartMusic()
    {
        Sound.AddListener(listener);
        new SceneObject(name: "Settings").Add<AudioManagerSettingsHandler>();
        SoundSource music = AddSource("Music", SilentClip.Create("tune", seconds: 5));
        var player = music.Object.Add<BasicBGMusic>(player => player.aSource = music);
        World.Step();
        return player;
    }

    sealed class SoundEventLog : ISoundEventListener
    {
        public readonly List<string> events = [];

        public bool ListensTo(string name) => true;

        public void OnSoundEvent(string name, Transform? from) => events.Add(name);
    }
}
