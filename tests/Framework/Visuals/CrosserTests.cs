using Mobbi;
using Toybox.Synth;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class CrosserTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly TransitionData transitionData = new SceneObject(name: "Here").Add<TransitionData>();

    sealed class FakeSceneCheck : Component, IActiveSceneCheck
    {
        public bool IsActiveScene { get; set; }
    }

    sealed class Balloon : ScreenCrosser
    {
        public int taps;

        protected override void OnTapped() => taps++;
    }

    [Fact]
    public void Object_crosses_the_screen_from_edge_to_edge_and_can_be_touched()
    {
        var balloon = AddBox("Balloon", y: 2).Add<Balloon>(balloon =>
        {
            balloon.transitionData = transitionData;
            balloon.chanceToAppear = 1;
            balloon.direction = ScreenCrosser.Direction.LEFT;
            balloon.timeToMoveAcrossScreen = 4;
        });

        play.Wait(9.9f);
        Assert.False(balloon.Object.IsActive);

        play.Wait(.2f);
        Assert.Equal(new(12.4f, 2, 0), balloon.Transform.Position, (a, b) => Vector3.Distance(a, b) < 1);

        play.Wait(1.9f).Tap("Balloon");
        Assert.Equal(1, balloon.taps);
        Assert.True(balloon.isMoving);
        Assert.Equal(0, balloon.Transform.Position.X, 1f);

        play.Wait(2.1f);
        Assert.False(balloon.Object.IsActive);
        Assert.False(balloon.isMoving);

        play.Wait(7);
        Assert.True(balloon.Object.IsActive);
    }

    [Fact]
    public void Chance_to_appear_grows_whenever_the_object_stays_away()
    {
        var balloon = AddBox("Balloon").Add<Balloon>(balloon =>
        {
            balloon.transitionData = transitionData;
            balloon.chanceToAppear = -.95f;
            balloon.timeBetweenAppearances = 1;
        });

        play.Wait(.1f);
        for (int absences = 1; absences < 10; absences++)
        {
            play.Wait(1);
            Assert.Equal(-.95f + .1f * absences, balloon.chanceToAppear, .01f);
        }
        play.WaitUntil(() => balloon.isMoving);
        Assert.Equal(-.95f, balloon.chanceToAppear);
    }

    [Fact]
    public void Object_that_is_hidden_on_its_way_appears_again_later()
    {
        var balloon = AddBox("Balloon").Add<Balloon>(balloon =>
        {
            balloon.transitionData = transitionData;
            balloon.chanceToAppear = 1;
            balloon.timeBetweenAppearances = 1;
        });
        play.WaitUntil(() => balloon.isMoving);

        balloon.Object.IsActive = false;
        play.Wait(1.1f);
        Assert.True(balloon.isMoving);
    }

    [Fact]
    public void Tapped_plane_loops_and_then_continues_upright_at_its_height()
    {
        var puffs = new SceneObject(name: "Puffs").Add<ParticleSystem>(static particles => particles.PlaysOnStart = false);
        var plane = AddBox("Plane").Add<ScreenCrossingPlane>(plane =>
        {
            plane.transitionData = transitionData;
            plane.chanceToAppear = 1;
            plane.direction = ScreenCrosser.Direction.RIGHT;
            plane.heightRange = new(1, 3);
            plane.smokePuffs = [puffs];
            plane.chanceOfSmokePuff = 0;
        });

        play.Wait(15);
        Assert.Equal(3, plane.Transform.Position.Y, .004f);
        Assert.Equal(90, plane.Transform.LocalEulerAngles.Y, .004f);

        play.Tap("Plane").Wait(.4f);
        Assert.True(plane.Transform.Up.Y < 0);

        play.Wait(.7f);
        Assert.Equal(1, plane.Transform.Up.Y, .001f);
        Assert.False(puffs.IsPlaying);

        plane.chanceOfSmokePuff = 1;
        play.Tap("Plane");
        Assert.True(puffs.IsPlaying);
    }

    static AnimatorController CreateGullController()
    {
        var flying = AnimatorState.Else(Clip.Loop("Flying", seconds: 1, static (_, _) => { }));
        return new("Gull", new AnimatorLayer("All", flying)) { Triggers = ["Bounce", "WagTail"] };
    }

    [Fact]
    public void Gull_finishes_its_reaction_before_it_answers_the_next_tap()
    {
        const float SecondsUntilMidScreen = 40;
        var sceneObject = AddBox("Gull");
        var animator = sceneObject.Add<Animator>(static animator => animator.Controller = CreateGullController());
        var voice = new SceneObject(name: "Voice").Add<SoundSource>();
        sceneObject.Add<ScreenCrossingSeagull>(gull =>
        {
            gull.transitionData = transitionData;
            gull.chanceToAppear = 1;
            gull.timeToMoveAcrossScreen = 60;
            gull.animator = animator;
            gull.oneShotAudio = voice;
            gull.squawkSounds = [new("squawk", Audio.Silence(.15f))];
        });

        play.Wait(SecondsUntilMidScreen).Tap("Gull");
        Assert.True(voice.IsPlaying);
        Assert.True(animator.GetBool("Bounce") || animator.GetBool("WagTail"));

        play.Wait(.15f).Tap("Gull");
        Assert.False(voice.IsPlaying);

        play.Wait(3).Tap("Gull");
        Assert.True(voice.IsPlaying);
    }

    /// <summary>
    /// Adds a truck that crosses the screen in five seconds, alternately from each side. Its events are added to a list.
    /// </summary>
    static ScreenCrosser2022 AddTruck(bool isActiveScene, List<string> events)
    {
        var sceneCheck = new SceneObject(name: "Place").Add<FakeSceneCheck>(check => check.IsActiveScene = isActiveScene);
        var sound = new SceneObject(name: "Sound").Add<SoundSource>();
        var truck = AddBox("Truck");
        var renderer = truck.Add<SpriteRenderer>();
        renderer.Size = Vector2.One;
        return truck.Add<ScreenCrosser2022>(crosser =>
        {
            crosser.activeSceneCheckObject = sceneCheck;
            crosser.visibiltyRenderer = renderer;
            crosser.loopAudio = sound;
            crosser.baseChanceOfAppearance = 1;
            crosser.direction = ScreenCrosser2022.CameoDirection.Yoyo;
            crosser.timeToCrossScreen = 5;
            crosser.OnCrossingStart += started => events.Add(started.Transform.Position.X > 0 ? "from right" : "from left");
            crosser.OnCrossingEnd += _ => events.Add("end");
            crosser.OnTap += _ => events.Add("tap");
        });
    }

    [Fact]
    public void Crosser_does_not_appear_in_an_inactive_scene()
    {
        List<string> events = [];
        AddTruck(isActiveScene: false, events);
        play.Wait(22);
        Assert.Empty(events);
    }

    [Fact]
    public void Crosser_alternates_its_direction_and_looks_ahead()
    {
        List<string> events = [];
        var crosser = AddTruck(isActiveScene: true, events);
        List<bool> facesRight = [];
        crosser.OnCrossingEnd += ended => facesRight.Add(Angle.Difference(0, ended.Transform.LocalEulerAngles.Y) > 0);

        play.WaitUntil(() => facesRight.Count == 3, timeout: 60);

        string[] sides = [.. events.Where(name => name != "end")];
        Assert.NotEqual(sides[0], sides[1]);
        Assert.Equal(sides[0], sides[2]);
        Assert.Equal(sides.Select(side => side == "from left"), facesRight);
    }

    [Fact]
    public void Tapped_crosser_reports_the_tap_and_continues()
    {
        List<string> events = [];
        AddTruck(isActiveScene: true, events);
        play.WaitUntil(() => events.Count > 0, timeout: 20).Wait(2).Tap("Truck").Wait(4);
        Assert.Equal(["tap", "end"], events[1..]);
    }

    [Fact]
    public void Confetti_comes_from_the_edges_of_the_view_and_only_in_the_active_scene()
    {
        var sceneObject = new SceneObject(name: "Place");
        var sceneCheck = sceneObject.Add<FakeSceneCheck>();
        ParticleSystem[] cannons = [.. Enumerable.Range(0, 3).Select(i => new SceneObject($"Cannon {i}").Add<ParticleSystem>())];
        var party = new SceneObject(name: "Party").Add<CelebrationConfetti>(party =>
        {
            party.activeSceneCheckObject = sceneObject;
            party.confettiLeft = cannons[0];
            party.confettiCenter = cannons[1];
            party.confettiRight = cannons[2];
        });

        party.HandleOnTransitionComplete();
        Assert.Equal(-6.9f, cannons[0].Transform.Position.X, .003f);
        Assert.Equal(4.1f, cannons[1].Transform.Position.Y, .003f);
        Assert.Equal(6.9f, cannons[2].Transform.Position.X, .003f);

        party.RevealConfetti();
        Assert.All(cannons, particles => Assert.False(particles.Object.IsActive));

        sceneCheck.IsActiveScene = true;
        party.RevealConfetti();
        Assert.All(cannons, particles => Assert.True(particles.IsPlaying));
    }
}
