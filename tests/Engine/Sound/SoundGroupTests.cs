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
    public void A_group_plays_as_long_as_its_sound_on_the_silent_clock()
    {
        Sound.Play("tone_0.5");
        World.Simulate(.4f);
        Assert.True(Sound.IsPlaying("tone_0.5"));
        World.Simulate(.2f);
        Assert.False(Sound.IsPlaying("tone_0.5"));
        Assert.Equal(.6, Sound.Now, 6);

        var slow = Sound.Play("tone_0.5", pitch: .5f);
        Time.Scale = 0;
        World.Simulate(.9f);
        Assert.True(slow!.IsPlaying);
        World.Simulate(.2f);
        Assert.False(slow.IsPlaying);
    }

    [Fact]
    public void Once_starts_nothing_while_the_group_plays_anywhere_and_again_starts_anew()
    {
        var there = new SceneObject("There").Transform;
        Assert.NotNull(Sound.PlayIfIdle("tone_2", there));
        World.Simulate(.5f);
        Assert.Null(Sound.PlayIfIdle("tone_2"));
        Assert.Single(Sound.GetGroup("tone_2").Sounds);
        var again = Sound.Restart("tone_2")!;
        Assert.Equal(0, again.Position);
        World.Step();
        Assert.Same(again, Assert.Single(Sound.GetGroup("tone_2").Sounds));
    }

    [Theory]
    [InlineData("mus_f_loop", 5)]
    [InlineData("mus_g_loop", -5)]
    [InlineData("mus_loop", 0)]
    public void A_fanfare_comes_home_in_the_key_of_the_tune_that_is_heard(string tune, int halfTones)
    {
        Sound.Play(tune);
        Assert.Equal(MathF.Pow(2, halfTones / 12f), Sound.Play("fanfare")!.Pitch, .001f);
        Assert.Equal(1, Sound.Play("tone_1")!.Pitch);
        Sound.Stop(tune);
        Assert.Equal(1, Sound.Play("fanfare", delay: 1)!.Pitch);
    }

    [Fact]
    public void Stopping_is_read_at_once_and_may_spare_other_places()
    {
        Transform here = new SceneObject("Here").Transform;
        Transform there = new SceneObject("There").Transform;
        Sound.Play("hum_loop", here);
        Sound.Play("hum_loop", there);
        World.Simulate(3);
        Sound.Stop("hum_loop", here);
        Assert.True(Sound.IsPlaying("hum_loop"));
        Sound.Stop("hum_loop");
        Assert.False(Sound.IsPlaying("hum_loop"));
        Sound.Stop("never heard of");
    }

    [Fact]
    public void A_fade_ends_although_it_is_asked_for_in_every_frame_and_the_group_may_start_again_meanwhile()
    {
        Sound.Play("hum_loop");
        for (int i = 0; i < 45; i++)
        {
            Sound.FadeOut("hum_loop", 1);
            World.Step();
        }
        Assert.True(Sound.IsPlaying("hum_loop"));
        Assert.NotNull(Sound.PlayIfIdle("hum_loop"));
        Sound.Stop("hum_loop");
        Sound.Play("hum_loop");
        for (int i = 0; i < 62; i++)
        {
            Sound.FadeOut("hum_loop", 1);
            World.Step();
        }
        Assert.False(Sound.IsPlaying("hum_loop"));
    }

    [Fact]
    public void Groups_end_with_their_scene_and_loops_with_what_they_follow()
    {
        var scene = Scenes.Open(new Small());
        Sound.Play("hum_loop");
        Sound.Play("tone_5", scene.Find("Thing")!.Transform);
        Scenes.Open(new Small(), onTop: true);
        var gone = new SceneObject("Gone");
        Sound.Play("other_loop", gone.Transform);
        Sound.Play("tone_4", gone.Transform);
        gone.Destroy();
        World.Simulate(.1f);
        Assert.False(Sound.IsPlaying("other_loop"));
        Assert.True(Sound.IsPlaying("tone_4"));
        Assert.True(Sound.IsPlaying("hum_loop"));
        Scenes.Unload(scene);
        World.Step();
        Assert.False(Sound.IsPlaying("hum_loop"));
        Assert.False(Sound.IsPlaying("tone_5"));
    }

    [Fact]
    public void Two_of_the_same_at_once_are_one()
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
    public void A_thing_has_begun_what_it_or_its_controller_plays_but_no_step_and_no_invitation_from_elsewhere(
        string name, string maker, bool counts)
    {
        var toy = new SceneObject("Toy").Add<ModelRenderer>().Transform;
        var other = new SceneObject(maker);
        if (maker == "Passer-by") other.Add<ModelRenderer>();
        double since = Sound.Now;
        Sound.Play(name, maker == "Toy" ? toy : other.Transform);
        Assert.Equal(counts, Sound.HasStartedSince(toy, since));
    }

    [Fact]
    public void Events_reach_the_sound_data_and_listeners_and_come_back_when_a_sound_begins_and_ends()
    {
        var sceneObject = new SceneObject("Thing");
        var ears = sceneObject.Add<Ears>();
        Sound.RaiseEvent("play_tone_0.2", sceneObject.Transform);
        Assert.Equal(["play_tone_0.2 from Thing"], ears.events);
        World.Simulate(.1f);
        Assert.Equal(["play_tone_0.2 from Thing", "tone_0.2_started from Thing"], ears.events);
        World.Simulate(.2f);
        Assert.Equal("tone_0.2_ended from Thing", ears.events[^1]);
        Assert.Equal(["play_tone_0.2"], library.HandledEvents);
        sceneObject.IsActive = false;
        Sound.RaiseEvent("play_tone_0.2");
        Assert.Equal(3, ears.events.Count);
    }

    [Fact]
    public void Event_sounds_ask_before_they_play()
    {
        var shy = new SceneObject("Thing").Add<Shy>();
        shy.PlayOnEvent("Tap", "tone_1", "tone_2");
        shy.HandleEvent("Tap");
        Assert.False(Sound.IsPlaying("tone_1"));
        shy.mayPlay = true;
        Sound.RaiseEvent("Tap");
        Assert.True(Sound.IsPlaying("tone_1") && Sound.IsPlaying("tone_2"));
    }

    [Fact]
    public void Movements_have_their_sounds()
    {
        var walk = Clip.Loop("Walk", 1, static (_, _) => { });
        var hop = Clip.Once("Hop", .5f, static (_, _) => { });
        var animator = new SceneObject("Thing", isActive: false).Add<Animator>();
        animator.Controller =
            new("Thing",
            new AnimatorLayer("All", AnimatorState.WhenTriggered("Hop", hop), AnimatorState.Else(walk))) { Triggers = ["Hop"] };
        animator.Add<StateSounds>().SetStateSounds("Walk", during: "steps_loop").SetStateSounds("Hop", enter: "tone_0.1", exit: "tone_0.2");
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
    public void A_playlist_goes_from_tune_to_tune_and_on_in_silence()
    {
        var list = Sound.GetPlaylist().SetTunes("mus_a_1", "mus_b_2");
        list.Play();
        World.Simulate(.9f);
        Assert.True(list.IsPlaying);
        Assert.Equal("mus_a_1", list.Current);
        Assert.True(Sound.IsPlaying("mus_a_1"));
        list.IsMuted = true;
        World.Simulate(.2f);
        Assert.Equal("mus_b_2", list.Current);
        Assert.True(Sound.IsPlaying("mus_b_2"));
        Assert.False(Sound.IsPlaying("mus_a_1"));
        World.Simulate(2);
        Assert.True(Sound.IsPlaying("mus_a_1"));
        list.Stop();
        Assert.False(Sound.IsPlaying("mus_a_1"));
    }

    sealed class Small : Scene
    {
        protected override void Build() => Add("Thing");
    }

    sealed class Shy : EventSounds
    {
        public bool mayPlay;

        protected override bool CanPlay => mayPlay;
    }

    sealed class Ears : Component, ISoundEventListener
    {
        public List<string> events = [];

        public bool ListensTo(string name) => true;

        public void OnSoundEvent(string name, Transform? from) => events.Add($"{name} from {from?.Name}");

        protected override void OnEnabled() => Sound.AddListener(this);

        protected override void OnDisabled() => Sound.RemoveListener(this);
    }
}
