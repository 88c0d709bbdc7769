namespace Toybox.Toys.Tests;

public sealed class AnimationPriorityTests
{
    public AnimationPriorityTests() => Meadow.Open();

    [Fact]
    public void Drag_interrupts_a_celebration()
    {
        var figure = Meadow.AddFigure();
        figure.SetTrigger("Celebrate");
        World.Simulate(.2f);

        figure.SetBool("IsDragged", true);
        figure.SetBool("IsInAir", true);
        World.Step();

        Assert.Equal("Hanging", figure.CurrentState()!.Name);
    }

    [Fact]
    public void Drag_does_not_interrupt_eating()
    {
        var figure = Meadow.AddFigure();
        figure.SetTrigger("Eat");
        World.Simulate(.2f);

        figure.SetBool("IsDragged", true);
        World.Step();

        Assert.Equal("Eating", figure.CurrentState()!.Name);
    }

    [Fact]
    public void Waving_is_visible_while_both_arms_are_raised()
    {
        var figure = Meadow.AddFigure();
        figure.SetBool("IsIdle", true);
        figure.SetFloat("RightArmLiftAmount", .6f);
        figure.SetFloat("LeftArmLiftAmount", .6f);
        World.Simulate(.5f);
        var root = figure.Get<RiggedModelRenderer>()![Joint.Root]!;
        float standingHeight = root.LocalPosition.Y;

        figure.SetTrigger("Wave");
        float maxHeight = standingHeight;
        for (int frame = 0; frame < 60; frame++)
        {
            World.Step();
            maxHeight = MathF.Max(maxHeight, root.LocalPosition.Y);
        }

        Assert.True(maxHeight > standingHeight + .05f);
    }
}
