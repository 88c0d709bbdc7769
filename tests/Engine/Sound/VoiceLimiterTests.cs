namespace Toybox.Engine.Tests;

public sealed class VoiceLimiterTests
{
    public VoiceLimiterTests()
    {
        World.Start();
        Sound.Library = new TestSoundLibrary();
    }

    static void Tap()
    {
        Pointers.Press(0, new(5, 5));
        World.Step();
        Pointers.Release(0);
    }

    [Fact]
    public void Until_somebody_touches_a_voice_comes_back_seldom_and_softer_and_still_takes_its_time()
    {
        var heard = new List<(int At, float Loudness)>();
        for (int second = 0; second < 90; second += 8)
        {
            var call = Sound.Play("vo_1")!;
            World.Simulate(.9f);
            if (call.CurrentGain > 0) heard.Add((second, call.CurrentGain));
            Assert.True(Sound.IsPlaying("vo_1"));
            World.Simulate(.2f);
            Assert.False(call.IsPlaying);
            World.Simulate(6.9f);
        }
        Assert.Equal([0, 32, 64], heard.Select(call => call.At));
        Assert.True(heard[0].Loudness == 1 && heard[1].Loudness < .8f && heard[2].Loudness < heard[1].Loudness);
    }

    [Fact]
    public void A_touch_is_answered_at_once_and_in_full_although_the_same_voice_is_keeping_quiet()
    {
        Sound.Play("vo_2");
        World.Simulate(5);
        Assert.Equal(0, Sound.Play("vo_2")!.CurrentGain);
        World.Simulate(.5f);
        Assert.Null(Sound.PlayIfIdle("vo_2"));
        Tap();
        Assert.False(Sound.IsPlaying("vo_2"));
        var answer = Sound.PlayIfIdle("vo_2")!;
        World.Step();
        Assert.Equal(1, answer.CurrentGain);
        World.Simulate(3);
        Assert.Equal(1, Sound.Play("vo_2")!.CurrentGain);
    }

    [Fact]
    public void A_crowd_says_no_more_than_six_things_in_a_minute_and_things_that_go_on_sink_into_the_background()
    {
        var diary = new SoundStatistics();
        PlayingSound knock = null!;
        for (int i = 0; i < 60; i++)
        {
            Sound.Play($"vo{i}_0.5");
            knock = Sound.Play("knock_0.5")!;
            for (int frame = 0; frame < 60; frame++, diary.Update()) World.Step();
        }
        Assert.InRange(diary.Voices, 4, 6);
        Assert.Equal(60, diary.Heard.First().Count);
        Assert.InRange(knock.CurrentGain, .1f, .5f);
    }

    [Fact]
    public void A_scale_that_is_played_again_and_again_sinks_too_although_its_notes_have_numbers()
    {
        PlayingSound note = null!;
        for (int round = 0; round < 10; round++)
        {
            note = Sound.Play($"note_{1 + round % 4}")!;
            World.Simulate(8);
        }
        Assert.InRange(note.LimiterGain, .1f, .5f);
    }

    [Theory]
    [InlineData(5, 30, .1f, .5f)]
    [InlineData(1, 40, 1, 1)]
    public void What_rests_between_its_rounds_sinks_too_and_what_is_seldom_heard_does_not(int knocks, float rest, float min, float max)
    {
        PlayingSound knock = null!;
        for (int round = 0; round < 4; round++)
        {
            World.Simulate(rest);
            for (int i = 0; i < knocks; i++, World.Simulate(1)) knock = Sound.Play("knock_0.5")!;
        }
        Assert.InRange(knock.LimiterGain, min, max);
    }

    [Fact]
    public void Small_talk_that_comes_again_is_soft_unless_a_finger_has_asked_for_it()
    {
        Transform target = new SceneObject("One").Transform;
        Transform other = new SceneObject("Other").Transform;
        Tap();
        World.Simulate(.5f);
        Assert.Equal(1, Talk(target).LimiterGain);
        Assert.Equal(.4f, Talk(other).LimiterGain);
        Tap();
        Assert.Equal(1, Talk(other).LimiterGain);
        World.Simulate(1);
        // Nobody cuts himself short for it.
        var answer = Sound.Play("vo_2", target)!;
        World.Simulate(.1f);
        Assert.True(Talk(target).IsSuppressed);
        Assert.False(answer.IsSuppressed);

        static PlayingSound Talk(Transform transform)
        {
            var talk = Sound.Play("vo_talk", transform)!;
            World.Simulate(.1f);
            return talk;
        }
    }

    [Fact]
    public void Whoever_is_asked_for_the_same_once_more_goes_on_with_it()
    {
        var target = new SceneObject("One").Transform;
        Assert.Equal([false, true, true, false], Enumerable.Range(0, 4).Select(_ =>
        {
            Tap();
            World.Simulate(.4f);
            return Sound.Play("vo_cheer_1", target)!.IsSuppressed;
        }));
        Tap();
        World.Simulate(.1f);
        Assert.False(Sound.Play("vo_cheer_2", target)!.IsSuppressed);
        World.Simulate(.1f);
        Sound.FadeOut("vo_cheer_2", .3f, target);
        Assert.False(Sound.PlayIfIdle("vo_cheer_2", target)!.IsSuppressed);
    }

    [Fact]
    public void Of_a_crowd_that_nobody_has_asked_three_speak_up_and_then_one_at_a_time()
    {
        Tap();
        World.Simulate(.5f);
        Assert.Equal([1, 1, 1, .5f, .5f], Enumerable.Range(0, 5).Select(Cheer));
        World.Simulate(4);
        Assert.Equal([1, .5f], Enumerable.Range(5, 2).Select(Cheer));
        Tap();
        Assert.Equal(1, Cheer(7));

        static float Cheer(int who) => Sound.Play($"vo{who}_1", new SceneObject("Somebody").Transform)!.LimiterGain;
    }

    [Fact]
    public void An_engine_that_runs_on_becomes_a_murmur()
    {
        var engine = Sound.Play("hum_loop")!;
        World.Simulate(30);
        Assert.InRange(engine.CurrentGain, .3f, .4f);
        Tap();
        World.Simulate(.2f);
        Assert.Equal(1, engine.CurrentGain);
    }

    [Fact]
    public void Only_the_one_who_is_played_with_steps_aloud()
    {
        new SceneObject("Camera").Add<Camera>().Transform.Position = new(0, 0, -10);
        SceneObject hero = new("Hero");
        SceneObject other = new("Other");
        hero.Add<BoxCollider>();
        hero.Add<Toy>();
        World.Step();
        Pointers.Press(0, new(Screen.Width / 2, Screen.Height / 2));
        World.Step();
        Pointers.Release(0);
        World.Simulate(1);
        Assert.Equal(1, Step(hero));
        Assert.Equal(.4f, Step(other));
        World.Simulate(40);
        Assert.Equal(.14f, Step(hero), .001f);

        static float Step(SceneObject sceneObject) => Sound.Play($"step {sceneObject.Name}", sceneObject.Transform)!.CurrentGain;
    }

    sealed class Toy : Component, IPointerClick
    {
        public void OnPointerClick(PointerEvent pointer) { }
    }
}
