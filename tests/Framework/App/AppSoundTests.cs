using Mobbi;
using Mobbi.Settings;
using Quillmark.Core;
using R3;
using Toybox.Synth;

namespace Toybox.Framework.Tests;

public sealed class AppSoundTests : IDisposable
{
    // Difference in length between the recordings of two successive numbers.
    const double SecondsPerNumber = .1;

    readonly ISoundLibrary previousLibrary = Sound.Library;
    readonly List<string> lines = [];

    public AppSoundTests()
    {
        World.Start();
        Sound.Library = new StubSoundLibrary();
        Log.LineWritten += AddLine;
    }

    public void Dispose()
    {
        Log.LineWritten -= AddLine;
        World.End();
        Sound.Library = previousLibrary;
    }

    void AddLine(Log.Line line)
    {
        if (line.Level > Log.Level.Info) lines.Add(line.Text);
    }

    static SoundClip CreateClip(string name, double seconds = 1) => new(name, Audio.Silence(seconds));

    /// <summary>Creates an activity with the same music in the sub-scenes A and B, and the same ambience in A and C.</summary>
    static TestActivity CreateActivityWithMusic(string firstSubScene)
    {
        SoundClip farm = CreateClip("farm", seconds: 20);
        SoundClip sea = CreateClip("sea", seconds: 20);
        SoundClip wind = CreateClip("wind", seconds: 20);
        var activity = new TestActivity(3, system => system.initSceneName = $"Row/{firstSubScene}");
        foreach (var (name, music, ambience) in new[] { ("A", farm, wind), ("B", farm, null), ("C", sea, wind) })
        {
            activity.With(name, data =>
            {
                data.musicLoop = music;
                data.ambientLoop = ambience;
            });
        }
        return activity;
    }

    static IEnumerable<SoundSource> GetPlayingSources(TestActivity activity) =>
        activity.System.Object.GetAll<SoundSource>().Where(static source => source.IsPlaying);

    /// <summary>Returns the names and volumes of the playing sounds in alphabetical order.</summary>
    static string DescribePlayingSounds(TestActivity activity) =>
        string.Join(' ', GetPlayingSources(activity).Select(static source => $"{source.Clip} {source.Volume:F1}").Order());

    static void DisableMusic()
    {
        ServiceContainer.AddService<SettingsService>(MobbiSettingsService.Instance);
        MobbiSettingsService.Instance.StoreSetting(PreferenceKeys.BackgroundMusic, false);
    }

    static SoundSource AddSource(string name, SoundClip? clip = null) =>
        new SceneObject(name).Add<SoundSource>(source => source.Clip = clip);

    /// <summary>Adds an audio asset with two one-shot sounds, a loop, and a sound without clips. Its sound source is a prefab.</summary>
    static AudioSourceAsset AddAudioAsset()
    {
        var sceneObject = new SceneObject(name: "Sounds");
        sceneObject.Add<SoundSource>(source => source.SpatialBlend = .5f);
        SoundClip[] clips = [CreateClip("1", seconds: 1), CreateClip("2", seconds: 2), CreateClip("3", seconds: 3)];
        return sceneObject.Add<AudioSourceAsset>(sounds => sounds.Assets =
        [
            new() { AudioID = "Steps", AudioType = AudioSourceAsset.AudioAssetType.SeqentialOneShot, AudioClips = clips, Volume = .5f },
            new() { AudioID = "Any", AudioType = AudioSourceAsset.AudioAssetType.RandomOneShot, AudioClips = clips },
            new()
            {
                AudioID = "Engine", AudioType = AudioSourceAsset.AudioAssetType.Loop,
                AudioClips = [CreateClip("engine", seconds: 4)], Volume = .8f,
            },
            new() { AudioID = "Nothing" },
        ]);
    }

    [Fact]
    public void Music_and_ambience_change_with_the_sub_scene_and_continue_if_they_are_the_same()
    {
        var activity = CreateActivityWithMusic(firstSubScene: "A");
        var play = activity.Open().Wait(1.1f);
        Assert.Equal("farm 1.0 wind 1.0", DescribePlayingSounds(activity));

        var musicSource = activity.System.Object.GetAll<SoundSource>()
            .Single(static source => source is { IsPlaying: true, Clip.Name: "farm" });
        float oldPosition = musicSource.Position;
        activity.System.TransitionRight();
        play.Wait(.25f);
        Assert.Equal("farm 1.0 wind 0.5", DescribePlayingSounds(activity));

        play.WaitUntil(() => activity.IsIdle).Wait(.5f);
        Assert.Equal("farm 1.0", DescribePlayingSounds(activity));
        Assert.True(musicSource.Position > oldPosition + .5f);
    }

    [Fact]
    public void New_transition_during_a_fade_replaces_the_fade()
    {
        var activity = CreateActivityWithMusic(firstSubScene: "B");
        var play = activity.Open().Wait(1.1f);

        activity.System.TransitionRight();
        play.Wait(.8f).WaitUntil(() => activity.IsIdle);
        activity.System.TransitionRight();
        play.Wait(1.2f).WaitUntil(() => activity.IsIdle);

        Assert.Equal("farm 1.0 wind 1.0", DescribePlayingSounds(activity));
    }

    [Fact]
    public void Ambience_plays_without_music_if_music_is_disabled()
    {
        DisableMusic();
        var activity = new TestActivity(2);
        foreach (string name in activity.Names)
            activity.With(name, static data =>
            {
                data.musicLoop = CreateClip("farm");
                data.ambientLoop = CreateClip("wind");
            });
        Scenes.Load("Row");
        World.Simulate(2);

        Assert.Equal(["wind"], GetPlayingSources(activity).Select(static source => source.Clip!.Name));
    }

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

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(3)]
    public void Music_system_plays_tunes_without_gaps_and_never_twice_in_a_row(int count)
    {
        var system = new SceneObject(name: "Music").Add<BGMusicSystem>(system =>
            system.audioClipArray = [.. Enumerable.Range(0, count).Select(i => CreateClip($"{i}", seconds: 2))]);
        var playedTunes = new List<string>();

        World.Simulate(.5f);
        for (int i = 0; i < 30; i++)
        {
            var playing = system.Object.GetAllInChildren<SoundSource>()
                .Where(static source => source is { IsPlaying: true, Position: > 0 });
            playedTunes.Add(string.Join('+', playing.Select(static source => source.Clip!.Name)));
            World.Simulate(2);
        }

        Assert.Equal(count == 0 ? "" : "0", playedTunes[0]);
        Assert.All(playedTunes, name => Assert.Equal(Math.Min(count, 1), name.Length));
        if (count > 1) Assert.All(playedTunes.Zip(playedTunes.Skip(1)), static pair => Assert.NotEqual(pair.First, pair.Second));
    }

    [Fact]
    public void One_shot_sounds_play_their_clips_in_sequence_or_at_random()
    {
        var sounds = AddAudioAsset();
        Assert.False(sounds.Get<SoundSource>()!.IsEnabled);

        // Play returns the length of the clip, in seconds.
        Assert.Equal([1, 2, 3, 1], new[] { "steps", "STEPS", "Steps", "Steps" }.Select(id => MathF.Round(sounds.Play(id), 2)));
        Assert.Equal(3, Enumerable.Range(0, 40).Select(_ => MathF.Round(sounds.Play("Any"))).Distinct().Count());

        sounds.ResetAudio("Steps");
        Assert.Equal(1, sounds.Play("Steps", sounds.Transform), .01f);
        Assert.Equal(.5f, sounds.GetAudioSource("steps")!.SpatialBlend);
        Assert.Equal(.5f, sounds.GetAudioSource("steps")!.Volume);
    }

    [Fact]
    public void Sound_that_is_unknown_or_has_no_clips_does_not_play()
    {
        var sounds = AddAudioAsset();
        Assert.Equal(0f, sounds.Play("Nothing"));
        Assert.Equal(0f, sounds.Play("Unknown"));
        Assert.Null(sounds.GetAudioSource("Engine"));
    }

    [Fact]
    public void Looping_sound_fades_in_at_its_target()
    {
        var sounds = AddAudioAsset();
        var car = new SceneObject(name: "Car").Transform;

        sounds.Play("Engine", car, 1, 1.5f);
        World.Simulate(.5f);

        var engine = sounds.GetAudioSource("Engine")!;
        Assert.Equal(car, engine.Transform.Parent);
        Assert.Equal(1.5f, engine.Pitch);
        Assert.Equal(.4f, MathF.Round(engine.Volume, 2));
    }

    [Fact]
    public void Paused_sound_continues_where_it_was_paused()
    {
        var sounds = AddAudioAsset();
        sounds.Play("Engine");
        World.Simulate(1);
        var engine = sounds.GetAudioSource("Engine")!;

        sounds.Pause("Engine", fadeDuration: 1);
        World.Simulate(1.1f);
        float pausedPosition = engine.Position;
        Assert.True(engine.IsPaused);
        Assert.True(pausedPosition > 0);

        sounds.Play("Engine");
        World.Simulate(.1f);
        Assert.True(engine.IsPlaying);
        Assert.Equal(.8f, engine.Volume);
        Assert.InRange(engine.Position, pausedPosition, pausedPosition + .3f);
    }

    [Fact]
    public void Stopped_sound_fades_out()
    {
        var sounds = AddAudioAsset();
        sounds.Play("Engine");
        World.Simulate(.1f);
        var engine = sounds.GetAudioSource("Engine")!;

        sounds.Stop("Engine", fadeDuration: 2);
        World.Simulate(1);
        Assert.True(engine.IsPlaying);
        Assert.Equal(.4f, MathF.Round(engine.Volume, 1));

        World.Simulate(1.1f);
        Assert.False(engine.IsPlaying);

        sounds.Play("Engine");
        sounds.StopAll(0);
        Assert.False(engine.IsPlaying);
    }

    [Fact]
    public void Numbers_are_read_aloud_if_there_are_recordings()
    {
        var reader = new NumberReader(AddSource("Numbers"));
        foreach (int number in new[] { 1, 2, 10 }) Assert.Equal(number * SecondsPerNumber, reader.Read(number), .01);
        Assert.Empty(lines);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(11)]
    public void Number_out_of_range_is_not_read_aloud(int number)
    {
        var reader = new NumberReader(AddSource("Numbers"));
        Assert.Equal(0, reader.Read(number));
        Assert.Equal([$"[NumberReader::ReadNumber] Number to read is out of 1-10 range ({number})"], lines);
    }

    [Fact]
    public void Animation_events_play_sounds_and_footsteps()
    {
        var figure = new SceneObject(name: "Toy");
        var handler = figure.Add<AnimationEventHandler>();
        var soundNames = new List<string>();
        handler.OnSFX.Subscribe(soundNames.Add);
        handler.OnVO.Subscribe(soundNames.Add);
        var steps = figure.Add<FootstepAudioHandler>();
        foreach (string clipEvent in new[] { "sfx_chew", "Step", "vo_laugh" })
            foreach (var listener in figure.GetAll<IClipEventListener>()) listener.OnClipEvent(clipEvent);
        Assert.Equal(["sfx_chew", "vo_laugh"], soundNames);

        steps.aSource = figure.Add<SoundSource>();
        steps.footStepClip = CreateClip("step");
        ((IClipEventListener)steps).OnClipEvent("Step");
        Assert.True(steps.aSource.IsPlaying);
    }

    [Fact]
    public void Tap_sounds_play_only_in_the_current_sub_scene()
    {
        var activity = new TestActivity(2);
        activity.Open();
        foreach (string name in activity.Names)
        {
            var sceneObject = new SceneObject(name, Scenes.Find($"Row/{name}")!.Roots.First().Transform);
            var sounds = sceneObject.Add<MobbiTapEventSound>();
            sounds.PlayOnEvent(MobbiTapEventSound.TapEventId, $"tap {name}");
            sounds.OnPointerClick(new() { IsDragging = true });
            Assert.False(Sound.IsPlaying($"tap {name}"));
            sounds.OnPointerClick(new());
            Assert.Equal(name == "A", Sound.IsPlaying($"tap {name}"));
        }
    }

    sealed class SoundEventLog : ISoundEventListener
    {
        public readonly List<string> events = [];

        public bool ListensTo(string name) => true;

        public void OnSoundEvent(string name, Transform? from) => events.Add(name);
    }

    /// <summary>
    /// Test double of the sound library, which returns silent clips. The spoken English numbers have different lengths, so that tests can
    /// distinguish them.
    /// </summary>
    sealed class StubSoundLibrary : ISoundLibrary
    {
        static readonly string[] numbers = ["one", "two", "three", "four", "five", "six", "seven", "eight", "nine", "ten"];

        public void WarmUp() { }

        public SoundTraits GetTraits(string name) => default;

        public SoundClip Find(string name, int take) => CreateClip(name);

        public IReadOnlyList<SoundClip> GetClipsInFolder(string path) =>
            path == "VO/English"
                ? [.. numbers.Select((name, i) => CreateClip($"VO_{name.ToUpperInvariant()}", SecondsPerNumber * (i + 1)))]
                : [];

        public bool HasEvent(string name) => false;

        public void HandleEvent(string name, Transform? from) { }
    }
}
