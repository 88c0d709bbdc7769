using Mobbi;
using Mobbi.Tottle;

namespace Toybox.Framework.Tests;

public sealed class HeadTests
{
    sealed class Sleeper : TottleHead
    {
        public override bool CanLookAround { get => false; set { } }
    }

    readonly SceneObject body;
    readonly Transform eyes;

    public HeadTests()
    {
        World.Start();
        body = new("Body");
        eyes = body.AddChild("Neck", new(0, 1, 0)).Transform;
    }

    MobbiCharacterHead Head(params Transform[] bones) => Head<MobbiCharacterHead>(bones);

    T Head<T>(params Transform[] bones) where T : AbstractCharacterHead, new() =>
        body.Add<T>(head => head.neckSegments = bones.Length > 0 ? bones : [eyes]);

    static Transform AddThing(float x, float y, float z) => new SceneObject("Thing") { Transform = { Position = new(x, y, z) } }.Transform;

    [Theory]
    [InlineData(5, 1, 5, 0, 45)]
    [InlineData(5, 1, 1, 0, 45)]
    [InlineData(-1, 1, 10, 0, -5.71f)]
    [InlineData(0, 50, 5, 310, 0)]
    [InlineData(0, 0, 1.732f, 30, 0)]
    [InlineData(0, 9, 0, 0, 0)]
    [InlineData(4, 1, -3, 0, 45)]
    public void It_turns_to_what_interests_it_within_limits(float x, float y, float z, float nods, float turns)
    {
        Head().ObjectOfInterest = AddThing(x, y, z);
        World.Simulate(2);
        Assert.Equal(nods, eyes.EulerAngles.X, .5f);
        Assert.Equal(0, Angle.Difference(turns, eyes.EulerAngles.Y), .5f);
    }

    [Fact]
    public void Bones_further_down_take_half_as_much_each()
    {
        var middle = eyes.Object.AddChild("Middle").Transform;
        var top = middle.Object.AddChild("Top").Transform;
        Head(top, middle, eyes).ObjectOfInterest = AddThing(3, 1, 3);
        World.Simulate(2);
        // The base looks from where it is at rest: it takes its quarter of the way anew, and the others theirs.
        Assert.Equal([11.25f, 45 / 2f, 45], [eyes.EulerAngles.Y, middle.EulerAngles.Y, top.EulerAngles.Y],
            (a, b) => MathF.Abs(a - b) < .6f);
    }

    [Fact]
    public void A_short_interest_ends_and_newer_ones_take_over()
    {
        Transform target = AddThing(2, 1, 4);
        Transform other = AddThing(-2, 1, 4);
        var head = Head();
        head.SetTemporaryObjectOfInterest(target, 1, overrideCurrent: false);
        World.Simulate(.5f);
        head.SetTemporaryObjectOfInterest(other, 1, overrideCurrent: false);
        Assert.Equal(target, head.ObjectOfInterest);
        head.SetTemporaryObjectOfInterest(other, 1, overrideCurrent: true);
        World.Simulate(.8f);
        Assert.Equal(other, head.ObjectOfInterest);
        World.Simulate(.3f);
        Assert.Null(head.ObjectOfInterest);

        head.SetTemporaryObjectOfInterest(target, 9, overrideCurrent: false);
        body.IsActive = false;
        body.IsActive = true;
        Assert.Null(head.ObjectOfInterest);
    }

    [Fact]
    public void One_look_in_five_meets_the_camera_but_never_two_in_a_row()
    {
        var camera = new SceneObject("Camera") { Transform = { Position = new(0, 2, -20) } }.Add<Camera>();
        var owner = body.Add<Actorless>();
        Attention attention = new(owner) { IntervalMin = .1f, IntervalMax = .1f };
        attention.LookAround();
        int looks = 0, met = 0;
        for (bool was = false; looks < 1500; looks++, World.Simulate(.1f))
        {
            bool meets = attention.RandomTarget == camera.Transform.Position;
            Assert.False(was && meets);
            if (!meets) Assert.True(attention.RandomTarget is { X: >= -10 and <= 10, Y: >= 0 and <= 3, Z: >= 1.5f and <= 6 });
            met += meets ? 1 : 0;
            was = meets;
        }
        Assert.InRange(met, 200, 300);
    }

    [Theory, InlineData(145), InlineData(180), InlineData(215), InlineData(250)]
    public void Whoever_faces_the_viewer_or_stands_aside_never_shows_the_back_of_his_head(float yaw)
    {
        Vector3 viewer = new(0, 2, -20);
        new SceneObject("Camera") { Transform = { Position = viewer } }.Add<Camera>();
        body.Transform.LocalEulerAngles = new(0, yaw, 0);
        Attention attention = new(body.Add<Actorless>()) { IntervalMin = .1f, IntervalMax = .1f };
        attention.LookAround();
        for (int looks = 0; looks < 300; looks++, World.Simulate(.1f))
            Assert.True(Vector3.Dot(attention.RandomTarget - body.Transform.Position, viewer - body.Transform.Position) > 0);
    }

    sealed class Actorless : Component;

    [Fact]
    public void Told_to_stop_it_drifts_back_and_a_reset_is_sudden()
    {
        var head = Head();
        head.ObjectOfInterest = AddThing(5, 1, 5);
        World.Simulate(2);
        head.CanLookAround = false;
        World.Step();
        Assert.Equal(45, eyes.EulerAngles.Y, 1f);
        World.Simulate(1.5f);
        Assert.Equal(0, Angle.Difference(0, eyes.EulerAngles.Y), .5f);

        head.CanLookAround = true;
        World.Simulate(2);
        head.ResetNeckRotations();
        Assert.Equal(Quaternion.Identity, eyes.LocalRotation);
        using var log = new LogLines();
        eyes.Object.DestroyNow();
        head.ResetNeckRotations();
        Assert.Contains("[MobbiCharacterHead::ResetNeckRotations] Called at bad time (", log.Text);
    }

    [Fact]
    public void Somebody_who_faces_the_camera_does_not_go_stiff()
    {
        // Right there, the angle of the body jumps between its two ends.
        body.Transform.LocalEulerAngles = new(0, 180, 0);
        var head = Head();
        head.ObjectOfInterest = AddThing(5, 1, -5);
        for (int i = 0; i < 6; i++)
        {
            body.Transform.LocalEulerAngles = new(0, i % 2 == 0 ? 179.9f : 180.1f, 0);
            World.Step();
        }
        Assert.InRange(Angle.Between(eyes.Rotation, body.Transform.Rotation), 1, 40);
    }

    [Fact]
    public void Derived_heads_decide_whether_they_look()
    {
        var head = Head<Sleeper>();
        head.CanLookAround = true;
        head.ObjectOfInterest = AddThing(5, 1, 5);
        World.Simulate(1);
        Assert.Equal(Quaternion.Identity, eyes.LocalRotation);
        Assert.Equal(eyes, head.HeadTransform);
    }

    [Fact]
    public void Crumbs_fly_only_from_those_who_can_eat()
    {
        var clean = Head<TottleHead>();
        clean.SetFoodColors(RgbaColour.White, RgbaColour.Black);
        clean.TakeBite(3);
        Assert.False(clean.CanEat);

        var crumbs = eyes.Object.Add<ParticleSystem>(static system => (system.PlaysOnStart, system.Rate) = (false, 60));
        clean.foodParticles = eyes.Add<FoodParticles>();
        clean.SetFoodColors(RgbaColour.White, RgbaColour.Black);
        clean.TakeBite(3);
        World.Simulate(.1f);
        Assert.True(clean.CanEat && crumbs.Count > 0);
        Assert.Equal(3, crumbs.SpeedFactor);
        Assert.Equal((RgbaColour.White, RgbaColour.Black), crumbs.StartColour);
    }

    [Fact]
    public void Ears_flick_both_at_once_more_often_among_small_figures()
    {
        Assert.Equal((300, 420, 280), CountFlicks<MobbiAnimalEars>(), Near);
        Assert.Equal((300, 300, 400), CountFlicks<TottleAnimalEars>(), Near);

        static bool Near((int, int, int) a, (int, int, int) b) =>
            Math.Abs(a.Item1 - b.Item1) < 60 && Math.Abs(a.Item2 - b.Item2) < 60 && Math.Abs(a.Item3 - b.Item3) < 60;
    }

    /// <summary>How often it was the left one, the right one and both, of a thousand.</summary>
    static (int, int, int) CountFlicks<T>() where T : AbstractAnimalEars, new()
    {
        var rabbit = new SceneObject("Rabbit");
        var animator = rabbit.Add<Animator>(static ears => ears.Controller =
            new("Ears", new AnimatorLayer("All", AnimatorState.Else(Clip.Loop("Still", 1, static (_, _) => { }))))
            {
                Triggers = ["DoEarFlick_L", "DoEarFlick_R"],
            });
        var ears = rabbit.Add<T>();
        int left = 0;
        int right = 0;
        int both = 0;
        for (int i = 0; i < 1000; i++)
        {
            ears.RandomEarFlick();
            bool isLeft = animator.GetBool("DoEarFlick_L");
            bool isRight = animator.GetBool("DoEarFlick_R");
            if (isLeft && isRight) both++;
            else if (isLeft) left++;
            else if (isRight) right++;
            animator.ResetTrigger("DoEarFlick_L");
            animator.ResetTrigger("DoEarFlick_R");
        }
        return (left, right, both);
    }
}
