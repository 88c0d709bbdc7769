using Toybox.Toys.Motion;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class ProceduralAnimationTests
{
    sealed class Meadow : Scene
    {
        protected override void Build() => Add<Camera>(new(0, 2, -12)).IsMain = true;
    }

    readonly SceneObject leo;

    public ProceduralAnimationTests()
    {
        World.Start();
        Scenes.Open(new Meadow());
        leo = Toy.Person(Characters.Leo).Instantiate(yaw: 180);
        World.Step();
    }

    [Fact]
    public void Head_turns_to_the_look_point_and_back()
    {
        var head = leo.Require(Joint.Head);
        leo.Get<ProceduralAnimation>()!.LookPoint = new(-4, 2, -4);
        World.Simulate(1);
        Assert.True(head.Forward.X < -.5f);
        Assert.True(head.Forward.Z < -.5f);

        leo.Get<ProceduralAnimation>()!.LookPoint = null;
        World.Simulate(1);
        Assert.True(head.Forward.Z < -.99f);
    }

    [Fact]
    public void Head_keeps_its_pose_while_the_animator_is_disabled()
    {
        var head = leo.Require(Joint.Head);
        leo.Get<ProceduralAnimation>()!.LookPoint = new(-4, 2, -4);
        World.Simulate(.1f);
        leo.Get<Animator>()!.IsEnabled = false;
        var rotation = head.Rotation;

        World.Simulate(1);

        Assert.Equal(rotation, head.Rotation);
    }

    [Fact]
    public void Standing_figure_looks_around_and_a_walking_one_looks_ahead()
    {
        var head = leo.Require(Joint.Head);
        Assert.InRange(MeasureSidewaysLook(), .25f, 1);

        leo.Get<Animator>()!.SetFloat("WalkSpeed", 1);
        World.Simulate(1);
        Assert.InRange(MeasureSidewaysLook(), 0, .2f);

        // Returns the largest sideways component of the head's direction within 20 seconds.
        float MeasureSidewaysLook()
        {
            float max = 0;
            for (int i = 0; i < 1200; i++)
            {
                World.Step();
                max = MathF.Max(max, MathF.Abs(head.Forward.X));
            }
            return max;
        }
    }

    [Fact]
    public void Eyes_blink_sometimes_and_can_be_kept_shut()
    {
        var face = leo.Get<RiggedModelRenderer>()!;
        int framesShut = 0;
        for (int i = 0; i < 600; i++)
        {
            World.Step();
            if (face.AreEyesShut) framesShut++;
        }
        Assert.InRange(framesShut, 8, 60);

        leo.Get<Animator>()!.SetBool("EyesOpen", false);
        World.Simulate(.2f);
        Assert.True(face.AreEyesShut);
    }

    [Fact]
    public void Held_object_stays_upright_when_the_arm_is_raised()
    {
        var cup = leo.Find(HoldSockets.RightHand)!.AddChild("Cup").Transform;
        var animator = leo.Get<Animator>()!;
        float initialY = cup.Position.Y;

        animator.SetLayerWeight(1, 1);
        animator.SetFloat("RightArmLiftAmount", 1);
        World.Simulate(.3f);

        Assert.True(cup.Position.Y > initialY + .5f);
        Assert.Equal(1, cup.Up.Y, .001f);
    }

    [Fact]
    public void Rider_moves_with_the_vehicle_and_its_wheels_turn_without_slipping()
    {
        var tractor = Toy.Tractor().Instantiate();
        var rider = Toy.Person(Characters.Farmer).Instantiate(tractor.Find("Seat")!.Transform);
        World.Step();
        var wheel = tractor.Require(Joint.WheelBackRight);
        float radius = wheel.LocalPosition.Y;
        float quarterTurn = radius * MathF.PI / 2;
        float initialZ = rider.Transform.Position.Z;

        const int Frames = 30;
        for (int i = 0; i < Frames; i++)
        {
            tractor.Transform.Position += new Vector3(0, 0, quarterTurn / Frames);
            World.Step();
        }

        Assert.Equal(quarterTurn, rider.Transform.Position.Z - initialZ, .05f);
        Assert.Equal(90, wheel.LocalEulerAngles.X, 1f);
    }

    [Fact]
    public void Dragged_figure_swings_and_comes_to_rest()
    {
        var animator = leo.Get<Animator>()!;
        var foot = leo.Require(Joint.FootRight);
        animator.SetBool("IsDragged", true);
        animator.SetBool("IsInAir", true);
        World.Simulate(1);
        float restOffset = GetFootOffset();

        for (int i = 0; i < 15; i++)
        {
            leo.Transform.Position += new Vector3(.1f, 0, 0);
            World.Step();
        }
        Assert.True(GetFootOffset() < restOffset - .3f);

        World.Simulate(4);
        Assert.Equal(restOffset, GetFootOffset(), .25f);

        float GetFootOffset() => foot.Position.X - leo.Transform.Position.X;
    }
}
