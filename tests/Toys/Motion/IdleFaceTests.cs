using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class IdleFaceTests
{
    readonly SceneObject leo;

    public IdleFaceTests()
    {
        Meadow.Open();
        leo = Toy.Person(Characters.Leo).Instantiate(yaw: 180);
        World.Step();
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
}
