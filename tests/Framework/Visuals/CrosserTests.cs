using Mobbi;
using Toybox.Synth;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class CrosserTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly TransitionData transitionData = new SceneObject("Here").Add<TransitionData>();

    sealed class Check : Component, IActiveSceneCheck
    {
        public bool IsActiveScene { get; set; }
    }

    sealed class Balloon : ScreenCrosser
    {
        public int taps;

        protected override void OnTapped() => taps++;
    }

    [Fact]
    public void It_goes_from_beyond_one_edge_to_beyond_the_other_and_can_be_touched()
    {
        var balloon = AddBox("Balloon", y: 2).Add<Balloon>(it =>
            (it.transitionData, it.chanceToAppear, it.direction, it.timeToMoveAcrossScreen) =
            (transitionData, 1, ScreenCrosser.Direction.LEFT, 4));
        play.Wait(9.9f);
        Assert.False(balloon.Object.IsActive);
        play.Wait(.2f);
        Assert.Equal(new(12.4f, 2, 0), balloon.Transform.Position, (a, b) => Vector3.Distance(a, b) < 1);
        play.Wait(1.9f).Tap("Balloon");
        Assert.Equal(1, balloon.taps);
        Assert.True(balloon.isMoving);
        Assert.Equal(0, balloon.Transform.Position.X, 1f);
        play.Wait(2.1f);
        Assert.False(balloon.Object.IsActive || balloon.isMoving);
        play.Wait(7);
        Assert.True(balloon.Object.IsActive);
    }

    [Fact]
    public void Each_time_that_it_stays_away_it_is_likelier_to_come()
    {
        var balloon = AddBox("Balloon").Add<Balloon>(it => (it.transitionData, it.chanceToAppear, it.timeBetweenAppearances) =
            (transitionData, -.95f, 1));
        play.Wait(.1f);
        for (float chance = -.85f; chance < 0; chance += .1f)
        {
            play.Wait(1);
            Assert.Equal(chance, balloon.chanceToAppear, .01f);
        }
        play.WaitUntil(() => balloon.isMoving);
        Assert.Equal(-.95f, balloon.chanceToAppear);
        // Hidden in the middle of its way, it comes again.
        balloon.Object.IsActive = false;
        balloon.chanceToAppear = 1;
        play.Wait(1.1f);
        Assert.True(balloon.isMoving);
    }

    [Fact]
    public void A_plane_loops_and_flies_on_upright_at_its_height()
    {
        var puffs = new SceneObject("Puffs").Add<ParticleSystem>(static particles => particles.PlaysOnStart = false);
        var plane = AddBox("Plane").Add<ScreenCrossingPlane>(it =>
        {
            it.transitionData = transitionData;
            it.chanceToAppear = 1;
            it.direction = ScreenCrosser.Direction.RIGHT;
            it.heightRange = new(1, 3);
            it.smokePuffs = [puffs];
            it.chanceOfSmokePuff = 0;
        });
        play.Wait(15);
        Assert.Equal((3, 90), (plane.Transform.Position.Y, plane.Transform.LocalEulerAngles.Y), (a, b) => MathF.Abs(a.Item1 - b.Item1)
            + MathF.Abs(a.Item2 - b.Item2) < .01f);
        play.Tap("Plane").Wait(.4f);
        Assert.True(plane.Transform.Up.Y < 0);
        play.Wait(.7f);
        Assert.Equal(1, plane.Transform.Up.Y, .001f);
        Assert.False(puffs.IsPlaying);
        plane.chanceOfSmokePuff = 1;
        play.Tap("Plane");
        Assert.True(puffs.IsPlaying);
    }

    [Fact]
    public void A_gull_finishes_what_it_does_before_it_answers_again()
    {
        var gull = AddBox("Gull");
        var moves = gull.Add<Animator>(static animator => animator.Controller = new("Gull",
            new AnimatorLayer("All", AnimatorState.Else(Clip.Loop("Flying", 1, static (_, _) => { }))))
        {
            Triggers = ["Bounce", "WagTail"],
        });
        var voice = new SceneObject("Voice").Add<SoundSource>();
        gull.Add<ScreenCrossingSeagull>(it => (it.transitionData, it.chanceToAppear, it.timeToMoveAcrossScreen, it.animator,
            it.oneShotAudio, it.squawkSounds) =
            (transitionData, 1, 60, moves, voice, [new("squawk", Audio.Silence(.15f))]));
        play.Wait(40).Tap("Gull");
        Assert.True(voice.IsPlaying && (moves.GetBool("Bounce") || moves.GetBool("WagTail")));
        play.Wait(.15f).Tap("Gull");
        Assert.False(voice.IsPlaying);
        play.Wait(3).Tap("Gull");
        Assert.True(voice.IsPlaying);
    }

    [Fact]
    public void The_newer_one_alternates_and_tells_what_it_does()
    {
        var check = new SceneObject("Place").Add<Check>();
        var sound = new SceneObject("Sound").Add<SoundSource>();
        var truck = AddBox("Truck");
        var look = truck.Add<SpriteRenderer>();
        look.Size = Vector2.One;
        List<string> told = [];
        var crosser = truck.Add<ScreenCrosser2022>(it =>
        {
            it.activeSceneCheckObject = check;
            it.visibiltyRenderer = look;
            it.loopAudio = sound;
            it.baseChanceOfAppearance = 1;
            it.direction = ScreenCrosser2022.CameoDirection.Yoyo;
            it.timeToCrossScreen = 5;
            it.OnCrossingStart += it => told.Add(it.Transform.Position.X > 0 ? "from right" : "from left");
            it.OnCrossingEnd += _ => told.Add("end");
            it.OnTap += _ => told.Add("tap");
        });
        play.Wait(10.5f);
        Assert.Empty(told);
        check.IsActiveScene = true;
        play.Wait(12).Tap("Truck").Wait(30);
        string[] sides = [.. told.Where(it => it.StartsWith("from", StringComparison.Ordinal))];
        Assert.True(sides.Length >= 3 && sides[0] != sides[1] && sides[0] == sides[2]);
        Assert.Equal([sides[0], "tap", "end", sides[1], "end"], told[..5]);
        Assert.Equal(Angle.Difference(0, crosser.Transform.LocalEulerAngles.Y) > 0 ? "from left" : "from right", sides[^1]);
    }

    [Fact]
    public void Confetti_comes_from_the_edges_of_the_place_that_is_shown()
    {
        var place = new SceneObject("Place");
        var check = place.Add<Check>();
        ParticleSystem[] cannons = [.. Enumerable.Range(0, 3).Select(i => new SceneObject($"Cannon {i}").Add<ParticleSystem>())];
        var party = new SceneObject("Party").Add<CelebrationConfetti>(it =>
            (it.activeSceneCheckObject, it.confettiLeft, it.confettiCenter, it.confettiRight) =
                (place, cannons[0], cannons[1], cannons[2]));
        party.HandleOnTransitionComplete();
        Assert.Equal((-6.9f, 4.1f, 6.9f), (cannons[0].Transform.Position.X, cannons[1].Transform.Position.Y,
            cannons[2].Transform.Position.X),
            (a, b) => MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) + MathF.Abs(a.Item3 - b.Item3) < .01f);
        party.RevealConfetti();
        Assert.All(cannons, particles => Assert.False(particles.Object.IsActive));
        check.IsActiveScene = true;
        party.RevealConfetti();
        Assert.All(cannons, particles => Assert.True(particles.IsPlaying));
    }
}
