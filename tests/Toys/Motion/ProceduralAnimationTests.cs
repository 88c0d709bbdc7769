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
    public void The_head_follows_what_it_looks_at_and_comes_back()
    {
        var head = leo.Require(Joint.Head);
        leo.Get<ProceduralAnimation>()!.LookPoint = new(-4, 2, -4);
        World.Simulate(1);
        Assert.True(head.Forward.X < -.5f && head.Forward.Z < -.5f);
        leo.Get<ProceduralAnimation>()!.LookPoint = null;
        World.Simulate(1);
        Assert.True(head.Forward.Z < -.99f);

        // With a disabled animator, the figure keeps its pose, even if its look target changes.
        leo.Get<ProceduralAnimation>()!.LookPoint = new(-4, 2, -4);
        World.Simulate(.1f);
        leo.Get<Animator>()!.IsEnabled = false;
        var kept = head.Rotation;
        World.Simulate(1);
        Assert.Equal(kept, head.Rotation);
    }

    [Fact]
    public void Who_stands_about_looks_around_and_who_walks_looks_ahead()
    {
        var head = leo.Require(Joint.Head);
        Assert.InRange(FurthestAside(), .25f, 1);
        leo.Get<Animator>()!.SetFloat("WalkSpeed", 1);
        World.Simulate(1);
        Assert.InRange(FurthestAside(), 0, .2f);

        float FurthestAside()
        {
            float far = 0;
            for (int i = 0; i < 1200; i++)
            {
                World.Step();
                far = MathF.Max(far, MathF.Abs(head.Forward.X));
            }
            return far;
        }
    }

    [Fact]
    public void Eyes_blink_now_and_then_and_stay_shut_when_told()
    {
        var face = leo.Get<RiggedModelRenderer>()!;
        int shut = 0;
        for (int i = 0; i < 600; i++)
        {
            World.Step();
            if (face.AreEyesShut) shut++;
        }
        Assert.InRange(shut, 8, 60);
        leo.Get<Animator>()!.SetBool("EyesOpen", false);
        World.Simulate(.2f);
        Assert.True(face.AreEyesShut);
    }

    [Fact]
    public void Held_things_stay_upright_in_a_lifted_hand()
    {
        var cup = leo.Find(HoldSockets.RightHand)!.AddChild("Cup").Transform;
        var animator = leo.Get<Animator>()!;
        float low = cup.Position.Y;
        animator.SetLayerWeight(1, 1);
        animator.SetFloat("RightArmLiftAmount", 1);
        World.Simulate(.3f);
        Assert.True(cup.Position.Y > low + .5f);
        Assert.Equal(1, cup.Up.Y, .001f);
    }

    [Fact]
    public void Riders_go_with_their_vehicle_and_its_wheels_turn_as_far_as_it_goes()
    {
        var tractor = Toy.Tractor().Instantiate();
        var rider = Toy.Person(Characters.Farmer).Instantiate(tractor.Find("Seat")!.Transform);
        World.Step();
        var wheel = tractor.Require(Joint.WheelBackRight);
        float radius = wheel.LocalPosition.Y;
        float way = radius * MathF.PI / 2;
        var previous = rider.Transform.Position;
        for (int i = 0; i < 30; i++)
        {
            tractor.Transform.Position += new Vector3(0, 0, way / 30);
            World.Step();
        }
        Assert.Equal(way, rider.Transform.Position.Z - previous.Z, .05f);
        Assert.Equal(90, wheel.LocalEulerAngles.X, 1f);
    }

    [Fact]
    public void Carried_by_a_finger_it_swings_and_comes_to_rest()
    {
        var animator = leo.Get<Animator>()!;
        var foot = leo.Require(Joint.FootRight);
        animator.SetBool("IsDragged", true);
        animator.SetBool("IsInAir", true);
        World.Simulate(1);
        float straight = foot.Position.X - leo.Transform.Position.X;
        for (int i = 0; i < 15; i++)
        {
            leo.Transform.Position += new Vector3(.1f, 0, 0);
            World.Step();
        }
        Assert.True(foot.Position.X - leo.Transform.Position.X < straight - .3f);
        World.Simulate(4);
        Assert.Equal(straight, foot.Position.X - leo.Transform.Position.X, .25f);
    }
}
