using Mobbi;
using Mobbi.Tottle;

namespace Toybox.Framework.Tests;

public sealed class HeadTests
{
    sealed class SleepingHead : TottleHead
    {
        public override bool CanLookAround { get => false; set { } }
    }

    readonly SceneObject body;
    readonly Transform headBone;

    public HeadTests()
    {
        World.Start();
        body = new(name: "Body");
        headBone = body.AddChild("Neck", new(0, 1, 0)).Transform;
    }

    MobbiCharacterHead AddHead(params Transform[] bones) => AddHead<MobbiCharacterHead>(bones);

    T AddHead<T>(params Transform[] bones) where T : AbstractCharacterHead, new() =>
        body.Add<T>(head => head.neckSegments = bones.Length > 0 ? bones : [headBone]);

    static Transform AddTarget(float x, float y, float z) =>
        new SceneObject(name: "Thing") { Transform = { Position = new(x, y, z) } }.Transform;

    [Theory]
    [InlineData(5, 1, 5, 0, 45)]
    [InlineData(5, 1, 1, 0, 45)]
    [InlineData(-1, 1, 10, 0, -5.71f)]
    [InlineData(0, 50, 5, 310, 0)]
    [InlineData(0, 0, 1.732f, 30, 0)]
    [InlineData(0, 9, 0, 0, 0)]
    [InlineData(4, 1, -3, 0, 45)]
    public void Head_turns_to_its_object_of_interest_within_limits(float x, float y, float z, float pitch, float yaw)
    {
        AddHead().ObjectOfInterest = AddTarget(x, y, z);
        World.Simulate(2);
        Assert.Equal(pitch, headBone.EulerAngles.X, .5f);
        Assert.Equal(0, Angle.Difference(yaw, headBone.EulerAngles.Y), .5f);
    }

    [Fact]
    public void Lower_neck_bones_take_half_as_much_of_the_rotation_each()
    {
        var middle = headBone.Object.AddChild("Middle").Transform;
        var top = middle.Object.AddChild("Top").Transform;

        AddHead(top, middle, headBone).ObjectOfInterest = AddTarget(3, 1, 3);
        World.Simulate(2);
        // The lowest bone takes a quarter of the rotation. The others add their own parts to it.
        Assert.Equal([11.25f, 45 / 2f, 45], [headBone.EulerAngles.Y, middle.EulerAngles.Y, top.EulerAngles.Y],
            (a, b) => MathF.Abs(a - b) < .6f);
    }

    [Fact]
    public void Temporary_interest_ends_and_can_be_replaced()
    {
        Transform firstTarget = AddTarget(2, 1, 4);
        Transform secondTarget = AddTarget(-2, 1, 4);
        var head = AddHead();

        head.SetTemporaryObjectOfInterest(firstTarget, timeOut: 1, overrideCurrent: false);
        World.Simulate(.5f);
        head.SetTemporaryObjectOfInterest(secondTarget, timeOut: 1, overrideCurrent: false);
        Assert.Equal(firstTarget, head.ObjectOfInterest);

        head.SetTemporaryObjectOfInterest(secondTarget, timeOut: 1, overrideCurrent: true);
        World.Simulate(.8f);
        Assert.Equal(secondTarget, head.ObjectOfInterest);

        World.Simulate(.3f);
        Assert.Null(head.ObjectOfInterest);

        head.SetTemporaryObjectOfInterest(firstTarget, timeOut: 9, overrideCurrent: false);
        body.IsActive = false;
        body.IsActive = true;
        Assert.Null(head.ObjectOfInterest);
    }

    [Fact]
    public void One_glance_in_six_meets_the_camera_but_never_two_in_a_row()
    {
        var camera = new SceneObject(name: "Camera") { Transform = { Position = new(0, 2, -20) } }.Add<Camera>();
        var owner = body.Add<EmptyComponent>();
        Attention attention = new(owner) { IntervalMin = .1f, IntervalMax = .1f };
        attention.LookAround();
        int glancesAtCamera = 0;
        bool wasAtCamera = false;
        for (int glance = 0; glance < 1500; glance++)
        {
            bool isAtCamera = attention.RandomTarget == camera.Transform.Position;
            Assert.False(wasAtCamera && isAtCamera);
            if (isAtCamera) glancesAtCamera++;
            else Assert.True(attention.RandomTarget is { X: >= -10 and <= 10, Y: >= 0 and <= 3, Z: >= 1.5f and <= 6 });
            wasAtCamera = isAtCamera;
            World.Simulate(.1f);
        }

        Assert.InRange(glancesAtCamera, 200, 300);
    }

    [Theory]
    [InlineData(145)]
    [InlineData(180)]
    [InlineData(215)]
    [InlineData(250)]
    public void Figure_that_stands_sideways_or_faces_the_camera_never_shows_the_back_of_its_head(float yaw)
    {
        Vector3 cameraPosition = new(0, 2, -20);
        new SceneObject(name: "Camera") { Transform = { Position = cameraPosition } }.Add<Camera>();
        body.Transform.LocalEulerAngles = new(0, yaw, 0);
        Attention attention = new(body.Add<EmptyComponent>()) { IntervalMin = .1f, IntervalMax = .1f };
        attention.LookAround();
        Vector3 directionToCamera = cameraPosition - body.Transform.Position;
        for (int glance = 0; glance < 300; glance++)
        {
            Assert.True(Vector3.Dot(attention.RandomTarget - body.Transform.Position, directionToCamera) > 0);
            World.Simulate(.1f);
        }
    }

    sealed class EmptyComponent : Component;

    [Fact]
    public void Head_returns_slowly_when_it_may_not_look_around_and_at_once_on_a_reset()
    {
        var head = AddHead();
        head.ObjectOfInterest = AddTarget(5, 1, 5);

        World.Simulate(2);
        head.CanLookAround = false;
        World.Step();
        Assert.Equal(45, headBone.EulerAngles.Y, 1f);

        World.Simulate(1.5f);
        Assert.Equal(0, Angle.Difference(0, headBone.EulerAngles.Y), .5f);

        head.CanLookAround = true;
        World.Simulate(2);
        head.ResetNeckRotations();
        Assert.Equal(Quaternion.Identity, headBone.LocalRotation);

        using var log = new LogRecorder();
        headBone.Object.DestroyNow();
        head.ResetNeckRotations();
        Assert.Contains("[MobbiCharacterHead::ResetNeckRotations] Called at bad time (", log.Text);
    }

    [Fact]
    public void Head_of_a_figure_that_faces_the_camera_keeps_moving()
    {
        // At 180 degrees, the yaw of the body jumps between the two ends of its range.
        body.Transform.LocalEulerAngles = new(0, 180, 0);
        var head = AddHead();
        head.ObjectOfInterest = AddTarget(5, 1, -5);

        for (int i = 0; i < 6; i++)
        {
            body.Transform.LocalEulerAngles = new(0, i % 2 == 0 ? 179.9f : 180.1f, 0);
            World.Step();
        }

        Assert.InRange(Angle.Between(headBone.Rotation, body.Transform.Rotation), 1, 40);
    }

    [Fact]
    public void Derived_heads_decide_whether_they_look_around()
    {
        var head = AddHead<SleepingHead>();
        head.CanLookAround = true;
        head.ObjectOfInterest = AddTarget(5, 1, 5);
        World.Simulate(1);
        Assert.Equal(Quaternion.Identity, headBone.LocalRotation);
        Assert.Equal(headBone, head.HeadTransform);
    }

    [Fact]
    public void Crumbs_appear_only_if_the_head_can_eat()
    {
        var head = AddHead<TottleHead>();
        head.SetFoodColors(RgbaColour.White, RgbaColour.Black);
        head.TakeBite(3);
        Assert.False(head.CanEat);

        var crumbs = headBone.Object.Add<ParticleSystem>(static system =>
        {
            system.PlaysOnStart = false;
            system.Rate = 60;
        });
        head.foodParticles = headBone.Add<FoodParticles>();
        head.SetFoodColors(RgbaColour.White, RgbaColour.Black);
        head.TakeBite(3);
        World.Simulate(.1f);
        Assert.True(head.CanEat);
        Assert.True(crumbs.Count > 0);
        Assert.Equal(3, crumbs.SpeedFactor);
        Assert.Equal((RgbaColour.White, RgbaColour.Black), crumbs.StartColourRange);
    }

    [Fact]
    public void Both_ears_flick_together_more_often_on_small_figures_than_on_animals()
    {
        AssertFlicks<MobbiAnimalEars>(expectedLeft: 300, expectedRight: 420, expectedBoth: 280);
        AssertFlicks<TottleAnimalEars>(expectedLeft: 300, expectedRight: 300, expectedBoth: 400);

        static void AssertFlicks<T>(int expectedLeft, int expectedRight, int expectedBoth) where T : AbstractAnimalEars, new()
        {
            var (left, right, both) = CountFlicks<T>();
            AssertNear(expectedLeft, left);
            AssertNear(expectedRight, right);
            AssertNear(expectedBoth, both);
        }

        static void AssertNear(int expected, int actual)
        {
            const int Tolerance = 59;
            Assert.InRange(actual, expected - Tolerance, expected + Tolerance);
        }
    }

    /// <summary>
    /// Makes an animal flick its ears a thousand times. Returns how many flicks moved only the left ear, only the right ear, and both ears.
    /// </summary>
    static (int Left, int Right, int Both) CountFlicks<T>() where T : AbstractAnimalEars, new()
    {
        var rabbit = new SceneObject(name: "Rabbit");
        var animator = rabbit.Add<Animator>(static animator => animator.Controller =
            new("Ears", new AnimatorLayer("All", AnimatorState.Else(Clip.Loop("Still", seconds: 1, static (_, _) => { }))))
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
