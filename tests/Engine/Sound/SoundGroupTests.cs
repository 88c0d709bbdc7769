namespace Toybox.Engine.Tests;

public sealed class SoundGroupTests
{
    readonly TestSoundLibrary library = new();

    public SoundGroupTests()
    {
        World.Start();
        Sound.Library = library;
    }

    [Fact]
    public void Sound_ends_after_its_length()
    {
        Sound.Play("tone_0.5");

        World.Simulate(.4f);
        Assert.True(Sound.IsPlaying("tone_0.5"));

        World.Simulate(.2f);
        Assert.False(Sound.IsPlaying("tone_0.5"));
        Assert.Equal(.6, Sound.Now, 6);
    }

    [Fact]
    public void Sound_with_a_low_pitch_lasts_longer_and_ignores_the_time_scale()
    {
        var slowTone = Sound.Play("tone_0.5", pitch: .5f)!;
        Time.Scale = 0;

        World.Simulate(.9f);
        Assert.True(slowTone.IsPlaying);

        World.Simulate(.2f);
        Assert.False(slowTone.IsPlaying);
    }

    [Fact]
    public void PlayIfIdle_does_nothing_while_the_sound_plays()
    {
        var source = new SceneObject(name: "Source").Transform;
        Assert.NotNull(Sound.PlayIfIdle("tone_2", source));

        World.Simulate(.5f);

        Assert.Null(Sound.PlayIfIdle("tone_2"));
        Assert.Single(Sound.GetGroup("tone_2").Sounds);
    }

    [Fact]
    public void Restart_replaces_the_playing_sound()
    {
        Sound.Play("tone_2", new SceneObject(name: "Source").Transform);
        World.Simulate(.5f);

        var restarted = Sound.Restart("tone_2")!;
        Assert.Equal(0, restarted.Position);

        World.Step();
        Assert.Same(restarted, Assert.Single(Sound.GetGroup("tone_2").Sounds));
    }

    [Theory]
    [InlineData("mus_f_loop", 5)]
    [InlineData("mus_g_loop", -5)]
    [InlineData("mus_loop", 0)]
    public void Fanfare_is_transposed_to_the_key_of_the_current_tune(string tune, int semitones)
    {
        Sound.Play(tune);
        Assert.Equal(MathF.Pow(2, semitones / 12f), Sound.Play("fanfare")!.Pitch, .001f);
        Assert.Equal(1, Sound.Play("tone_1")!.Pitch);

        Sound.Stop(tune);
        Assert.Equal(1, Sound.Play("fanfare", delay: 1)!.Pitch);
    }

    [Fact]
    public void Stop_ends_all_sounds_of_a_group_or_those_of_one_object()
    {
        Transform first = new SceneObject(name: "Here").Transform;
        Transform second = new SceneObject(name: "There").Transform;
        Sound.Play("hum_loop", first);
        Sound.Play("hum_loop", second);

        World.Simulate(3);
        Sound.Stop("hum_loop", first);
        Assert.True(Sound.IsPlaying("hum_loop"));

        Sound.Stop("hum_loop");
        Assert.False(Sound.IsPlaying("hum_loop"));

        Sound.Stop("never heard of");
    }

    [Fact]
    public void Fade_out_that_is_requested_every_frame_ends_on_time()
    {
        Sound.Play("hum_loop");

        RequestFadeOut(frames: 45);
        Assert.True(Sound.IsPlaying("hum_loop"));

        RequestFadeOut(frames: 17);
        Assert.False(Sound.IsPlaying("hum_loop"));

        static void RequestFadeOut(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                Sound.FadeOut("hum_loop", seconds: 1);
                World.Step();
            }
        }
    }

    [Fact]
    public void Sound_that_fades_out_counts_as_idle()
    {
        Sound.Play("hum_loop");
        Sound.FadeOut("hum_loop", seconds: 1);
        World.Simulate(.7f);

        Assert.True(Sound.IsPlaying("hum_loop"));
        Assert.NotNull(Sound.PlayIfIdle("hum_loop"));
    }

    [Fact]
    public void Sounds_stop_with_their_scene()
    {
        var scene = Scenes.Open(new TestScene());
        Sound.Play("hum_loop");
        Sound.Play("tone_5", scene.Find("Source")!.Transform);
        Scenes.Open(new TestScene(), isAdditive: true);
        World.Simulate(.1f);
        Assert.True(Sound.IsPlaying("hum_loop"));

        Scenes.Unload(scene);
        World.Step();

        Assert.False(Sound.IsPlaying("hum_loop"));
        Assert.False(Sound.IsPlaying("tone_5"));
    }

    [Fact]
    public void Only_loops_stop_with_their_object()
    {
        var source = new SceneObject(name: "Source");
        Sound.Play("hum_loop", source.Transform);
        Sound.Play("tone_4", source.Transform);

        source.Destroy();
        World.Simulate(.1f);

        Assert.False(Sound.IsPlaying("hum_loop"));
        Assert.True(Sound.IsPlaying("tone_4"));
    }

    [Fact]
    public void Same_sound_in_the_same_frame_is_played_once()
    {
        var first = Sound.Play("tone_1");
        Assert.Same(first, Sound.Play("tone_1"));

        World.Simulate(.05f);
        Assert.NotSame(first, Sound.Play("tone_1"));
        Assert.NotSame(Sound.Play("hum_loop"), Sound.Play("hum_loop"));
    }

    [Theory]
    [InlineData("tone", "Toy", true)]
    [InlineData("tone", "Controller", true)]
    [InlineData("tone", "Passer-by", false)]
    [InlineData("prompt", "Toy", true)]
    [InlineData("prompt", "Controller", false)]
    [InlineData("step", "Toy", false)]
    public void Object_has_started_its_own_sounds_and_those_of_its_controller_but_no_steps_or_prompts(
        string sound, string source, bool isOwnSound)
    {
        var toy = new SceneObject(name: "Toy").Add<ModelRenderer>().Transform;
        double start = Sound.Now;

        Sound.Play(sound, CreateSource(source, toy));

        Assert.Equal(isOwnSound, Sound.HasStartedSince(toy, start));

        static Transform CreateSource(string kind, Transform toy) => kind switch
        {
            "Toy" => toy,
            "Passer-by" => new SceneObject(kind).Add<ModelRenderer>().Transform,
            _ => new SceneObject(kind).Transform,
        };
    }

    [Fact]
    public void Sound_events_are_sent_to_the_library_and_all_active_listeners()
    {
        var source = new SceneObject(name: "Toy");
        var listener = source.Add<SoundEventLog>();

        Sound.RaiseEvent("play_tone_0.2", source.Transform);
        Assert.Equal(["play_tone_0.2 from Toy"], listener.events);

        World.Simulate(.1f);
        Assert.Equal(["play_tone_0.2 from Toy", "tone_0.2_started from Toy"], listener.events);

        World.Simulate(.2f);
        Assert.Equal("tone_0.2_ended from Toy", listener.events[^1]);
        Assert.Equal(["play_tone_0.2"], library.HandledEvents);

        source.IsActive = false;
        Sound.RaiseEvent("play_tone_0.2");
        Assert.Equal(3, listener.events.Count);
    }

    [Fact]
    public void Event_sounds_play_only_if_allowed()
    {
        var eventSounds = new SceneObject(name: "Toy").Add<OptionalEventSounds>();
        eventSounds.PlayOnEvent("Tap", "tone_1", "tone_2");
        eventSounds.HandleEvent("Tap");
        Assert.False(Sound.IsPlaying("tone_1"));

        eventSounds.isAllowed = true;
        Sound.RaiseEvent("Tap");
        Assert.True(Sound.IsPlaying("tone_1"));
        Assert.True(Sound.IsPlaying("tone_2"));
    }

    [Fact]
    public void Animation_states_have_sounds()
    {
        var walk = AnimatorState.Else(Clip.Loop("Walk", seconds: 1, static (_, _) => { }));
        var hop = AnimatorState.WhenTriggered("Hop", Clip.Once("Hop", seconds: .5f, static (_, _) => { }));
        var animator = new SceneObject(name: "Toy", isActive: false).Add<Animator>();
        animator.Controller = new("Toy", new AnimatorLayer("All", hop, walk)) { Triggers = ["Hop"] };
        animator.Add<StateSounds>()
            .SetStateSounds("Walk", during: "steps_loop")
            .SetStateSounds("Hop", enter: "tone_0.1", exit: "tone_0.2");

        animator.Object.IsActive = true;
        World.Simulate(.1f);
        Assert.True(Sound.IsPlaying("steps_loop", animator.Transform));

        animator.SetTrigger("Hop");
        World.Simulate(.05f);
        Assert.False(Sound.IsPlaying("steps_loop"));
        Assert.True(Sound.IsPlaying("tone_0.1"));

        World.Simulate(.6f);
        Assert.True(Sound.IsPlaying("steps_loop"));
        Assert.True(Sound.IsPlaying("tone_0.2"));

        animator.Object.IsActive = false;
        Assert.False(Sound.IsPlaying("steps_loop"));
    }

    [Fact]
    public void Playlist_plays_its_tunes_in_turn_and_can_be_muted()
    {
        var playlist = Sound.GetPlaylist().SetTunes("mus_a_1", "mus_b_2");
        playlist.Play();
        World.Simulate(.9f);
        Assert.True(playlist.IsPlaying);
        Assert.Equal("mus_a_1", playlist.CurrentName);
        Assert.True(Sound.IsPlaying("mus_a_1"));

        playlist.IsMuted = true;
        World.Simulate(.2f);
        Assert.Equal("mus_b_2", playlist.CurrentName);
        Assert.True(Sound.IsPlaying("mus_b_2"));
        Assert.False(Sound.IsPlaying("mus_a_1"));

        World.Simulate(2);
        Assert.True(Sound.IsPlaying("mus_a_1"));

        playlist.Stop();
        Assert.False(Sound.IsPlaying("mus_a_1"));
    }

    sealed class TestScene : Scene
    {
        protected override void Build() => Add("Source");
    }

    sealed class OptionalEventSounds : EventSounds
    {
        public bool isAllowed;

        protected override bool CanPlay => isAllowed;
    }

    sealed class SoundEventLog : Component, ISoundEventListener
    {
        public List<string> events = [];

        public bool ListensTo(string name) => true;

        public void OnSoundEvent(string name, Transform? from) => events.Add($"{name} from {from?.Name}");

        protected override void OnEnabled() => Sound.AddListener(this);

        protected override void OnDisabled() => Sound.RemoveListener(this);
    }
}
