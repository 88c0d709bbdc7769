using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class FigurePhysicsTests
{
    readonly SceneObject leo;

    public FigurePhysicsTests()
    {
        Meadow.Open();
        leo = Toy.Person(Characters.Leo).Instantiate(yaw: 180);
        World.Step();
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
