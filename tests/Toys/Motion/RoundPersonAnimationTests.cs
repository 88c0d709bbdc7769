using Toybox.Toys.Motion;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class RoundPersonAnimationTests
{
    public RoundPersonAnimationTests() => Meadow.Open();

    [Fact]
    public void Arm_can_be_raised_by_a_parameter_in_any_state()
    {
        var mei = Toy.RoundPerson(Characters.Mei).Instantiate();
        var animator = mei.Get<Animator>()!;
        animator.Controller = AnimalControllers.Person.With(ArmClips.CreateRightArmLayer("armLift"));
        animator.SetFloat("walkSpeed", 1);
        float initialHeight = MeasureHandHeight();

        animator.SetFloat("armLift", 1);
        animator.SetLayerWeight(animator.Controller.Layers.Count - 1, 1);

        Assert.True(MeasureHandHeight() > initialHeight + .5f);
        Assert.True(animator.IsInState("Walk"));

        float MeasureHandHeight()
        {
            World.Simulate(.5f);
            return mei.Find(HoldSockets.RightHand)!.Transform.Position.Y;
        }
    }

    [Fact]
    public void Round_person_can_wave_while_walking()
    {
        var mei = Toy.RoundPerson(Characters.Mei).Instantiate().Get<Animator>()!;
        mei.SetFloat("walkSpeed", 1);

        mei.SetTrigger("Wave");
        World.Simulate(.5f);

        Assert.True(mei.IsInState("Walk"));
        Assert.True(mei.IsInState("Wave", layer: 2));
    }

    [Fact]
    public void Round_person_reports_each_bite()
    {
        var mei = Toy.RoundPerson(Characters.Mei).Instantiate().Get<Animator>()!;
        List<string> animationEvents = [];
        mei.EventReached += animationEvents.Add;

        mei.SetTrigger("Eat");
        World.Simulate(3);

        Assert.Equal("Bite Chew Bite Chew Bite Chew Eaten", string.Join(' ', animationEvents));
    }
}
