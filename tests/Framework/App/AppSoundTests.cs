using Mobbi;
using Mobbi.Settings;
using Quillmark.Core;
using R3;
using Toybox.Synth;

namespace Toybox.Framework.Tests;

public sealed class AppSoundTests : IDisposable
{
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

    static SoundClip Clip(string name, double seconds = 1) => new(name, Audio.Silence(seconds));

    [Fact]
    public void Music_and_ambience_change_with_the_sub_scene_and_go_on_where_they_are_the_same()
    {
        var row = new TestActivity(3);
        SoundClip farm = Clip("farm", 20);
        SoundClip sea = Clip("sea", 20);
        SoundClip wind = Clip("wind", 20);
        foreach (var (name, loop) in new[] { ("A", farm), ("B", farm), ("C", sea) })
            row.With(name, data => (data.musicLoop, data.ambientLoop) = (loop, name == "B" ? null : wind));
        var play = row.Open().Wait(1.1f);
        var sources = row.System.Object.GetAll<SoundSource>();
        string Playing() =>
            string.Join(' ', sources.Where(source => source.IsPlaying).Select(source => $"{source.Clip} {source.Volume:F1}").Order());
        Assert.Equal("farm 1.0 wind 1.0", Playing());

        var music = sources.Single(source => source is { IsPlaying: true, Clip: var clip } && clip == farm);
        float at = music.Position;
        row.System.TransitionRight();
        play.Wait(.25f);
        Assert.Equal("farm 1.0 wind 0.5", Playing());
        play.WaitUntil(() => row.IsStill).Wait(.5f);
        Assert.Equal("farm 1.0", Playing());
        Assert.True(music.Position > at + .5f);

        // The newest change wins.
        row.System.TransitionRight();
        play.Wait(.8f).WaitUntil(() => row.IsStill);
        row.System.TransitionRight();
        play.Wait(1.2f).WaitUntil(() => row.IsStill);
        Assert.Equal("farm 1.0 wind 1.0", Playing());
    }

    [Fact]
    public void Without_music_only_the_place_is_heard()
    {
        ForbidMusic();
        var row = new TestActivity(2);
        foreach (string name in row.Names) row.With(name, data => (data.musicLoop, data.ambientLoop) = (Clip("farm"), Clip("wind")));
        Scenes.Load("Row");
        World.Simulate(2);
        Assert.Equal(["wind"],
            row.System.Object.GetAll<SoundSource>().Where(source => source.IsPlaying).Select(source => source.Clip!.Name));
    }

    static void ForbidMusic()
    {
        ServiceContainer.AddService<SettingsService>(MobbiSettingsService.Instance);
        MobbiSettingsService.Instance.StoreSetting(PreferenceKeys.BackgroundMusic, false);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Scenes_do_what_the_parents_have_settled_about_music(bool isAllowed)
    {
        if (!isAllowed) ForbidMusic();
        var ear = new Ear();
        Sound.AddListener(ear);
        new SceneObject("Settings").Add<AudioManagerSettingsHandler>();
        SoundSource music = Source("Music", Clip("tune", 5));
        SoundSource wind = Source("Wind", Clip("wind", 5));
        var player = music.Object.Add<BasicBGMusic>(player => player.aSource = music);
        wind.Object.Add<BasicAmbientSound>(player => player.aSource = wind);
        World.Step();
        Assert.Equal(0, wind.Volume);
        World.Simulate(1.1f);
        Assert.Equal(isAllowed, player.IsAlive());
        Assert.Equal(isAllowed ? 0 : 1, ear.events.Count(name => name == "mute_master_playlist"));
        Assert.Equal(isAllowed, music.IsPlaying);
        Assert.True(wind.IsPlaying);
        Assert.Equal(1f, wind.Volume);
    }

    static SoundSource Source(string name, SoundClip? clip = null) => new SceneObject(name).Add<SoundSource>(source => source.Clip = clip);

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(3)]
    public void Tunes_follow_each_other_without_a_gap_and_none_follows_itself(int count)
    {
        var system = new SceneObject("Music").Add<BGMusicSystem>(system =>
            system.audioClipArray = [.. Enumerable.Range(0, count).Select(i => Clip($"{i}", 2))]);
        var heard = new List<string>();
        World.Simulate(.5f);
        for (int i = 0; i < 30; i++)
        {
            var playing = system.Object.GetAllInChildren<SoundSource>().Where(source => source is { IsPlaying: true, Position: > 0 });
            heard.Add(string.Join('+', playing.Select(source => source.Clip!.Name)));
            World.Simulate(2);
        }
        Assert.Equal(count == 0 ? "" : "0", heard[0]);
        Assert.All(heard, name => Assert.Equal(Math.Min(count, 1), name.Length));
        if (count > 1) Assert.All(heard.Zip(heard.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));
    }

    [Fact]
    public void Sounds_are_played_by_id_in_their_own_way()
    {
        var sceneObject = new SceneObject("Sounds");
        var template = sceneObject.Add<SoundSource>(source => source.SpatialBlend = .5f);
        SoundClip[] three = [Clip("1", 1), Clip("2", 2), Clip("3", 3)];
        var sounds = sceneObject.Add<AudioSourceAsset>(sounds => sounds.Assets =
        [
            new() { AudioID = "Steps", AudioType = AudioSourceAsset.AudioAssetType.SeqentialOneShot, AudioClips = three, Volume = .5f },
            new() { AudioID = "Any", AudioType = AudioSourceAsset.AudioAssetType.RandomOneShot, AudioClips = three },
            new() { AudioID = "Engine", AudioType = AudioSourceAsset.AudioAssetType.Loop, AudioClips = [Clip("engine", 4)], Volume = .8f },
            new() { AudioID = "Nothing" },
        ]);
        Assert.False(template.IsEnabled);
        Assert.Equal([1, 2, 3, 1], new[] { "steps", "STEPS", "Steps", "Steps" }.Select(id => MathF.Round(sounds.Play(id), 2)));
        sounds.ResetAudio("Steps");
        Assert.Equal(1, sounds.Play("Steps", template.Transform), .01f);
        Assert.Equal(.5f, sounds.GetAudioSource("steps")!.SpatialBlend);
        Assert.Equal(.5f, sounds.GetAudioSource("steps")!.Volume);
        Assert.Equal(3, Enumerable.Range(0, 40).Select(_ => MathF.Round(sounds.Play("Any"))).Distinct().Count());
        Assert.Equal(0f, sounds.Play("Nothing"));
        Assert.Equal(0f, sounds.Play("Unknown"));
        Assert.Null(sounds.GetAudioSource("Engine"));

        var target = new SceneObject("Car").Transform;
        sounds.Play("Engine", target, 1, 1.5f);
        var engine = sounds.GetAudioSource("Engine")!;
        World.Simulate(.5f);
        Assert.Equal(target, engine.Transform.Parent);
        Assert.Equal(1.5f, engine.Pitch);
        Assert.Equal(.4f, MathF.Round(engine.Volume, 2));
        World.Simulate(1);
        sounds.Pause("Engine", 1);
        World.Simulate(1.1f);
        float at = engine.Position;
        Assert.True(engine.IsPaused && at > 0);
        sounds.Play("Engine");
        World.Simulate(.1f);
        Assert.True(engine.IsPlaying);
        Assert.Equal(.8f, engine.Volume);
        Assert.InRange(engine.Position, at, at + .3f);
        sounds.Stop("Engine", 2);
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
    public void Numbers_are_spoken_in_the_language_of_the_app_or_else_in_English()
    {
        var reader = new NumberReader(Source("Numbers"));
        Assert.Equal([1, 2, 10], new[] { 1, 2, 10 }.Select(number => (int)MathF.Round(10 * reader.Read(number))));
        Assert.Empty(lines);
        Assert.Equal([0, 0], new[] { 0, 11 }.Select(reader.Read));
        Assert.Equal("[NumberReader::ReadNumber] Number to read is out of 1-10 range (11)", lines[^1]);
    }

    [Fact]
    public void Movements_ask_for_sounds_and_steps_by_marks()
    {
        var toy = new SceneObject("Toy");
        var relay = toy.Add<AnimationEventHandler>();
        var heard = new List<string>();
        relay.OnSFX.Subscribe(heard.Add);
        relay.OnVO.Subscribe(heard.Add);
        var steps = toy.Add<FootstepAudioHandler>();
        foreach (string mark in new[] { "sfx_chew", "Step", "vo_laugh" })
            foreach (var listener in toy.GetAll<IClipEventListener>()) listener.OnClipEvent(mark);
        Assert.Equal(["sfx_chew", "vo_laugh"], heard);

        (steps.aSource, steps.footStepClip) = (toy.Add<SoundSource>(), Clip("step"));
        ((IClipEventListener)steps).OnClipEvent("Step");
        Assert.True(steps.aSource.IsPlaying);
    }

    [Fact]
    public void What_is_tapped_is_heard_only_where_the_child_is()
    {
        var row = new TestActivity(2);
        row.Open();
        foreach (string name in row.Names)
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

    sealed class Ear : ISoundEventListener
    {
        public readonly List<string> events = [];

        public bool ListensTo(string name) => true;

        public void OnSoundEvent(string name, Transform? from) => events.Add(name);
    }

    sealed class StubSoundLibrary : ISoundLibrary
    {
        static readonly string[] numbers = ["one", "two", "three", "four", "five", "six", "seven", "eight", "nine", "ten"];

        public void WarmUp() { }

        public SoundTraits GetTraits(string name) => default;

        public SoundClip Find(string name, int take) => Clip(name);

        public IReadOnlyList<SoundClip> GetClipsInFolder(string path) =>
            path == "VO/English" ? [.. numbers.Select((name, i) => Clip($"VO_{name.ToUpperInvariant()}", .1 * (i + 1)))] : [];

        public bool HasEvent(string name) => false;

        public void HandleEvent(string name, Transform? from) { }
    }
}
