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

    /// <summary>The head hides the far hand of a person who is turned to the side.</summary>
    [Theory]
    [InlineData(90)]
    [InlineData(270)]
    public void Person_waves_with_the_hand_nearer_to_the_player(float yaw)
    {
        foreach (var toy in (Toy[])[Toy.Person(Characters.Leo), Toy.RoundPerson(Characters.Leo)])
        {
            var person = toy.Instantiate(yaw: yaw);
            World.Simulate(.2f);
            person.Get<Animator>()!.SetTrigger("Wave");
            World.Simulate(.6f);

            var right = person.Find(HoldSockets.RightHand)!.Transform.Position;
            var left = person.Find(HoldSockets.LeftHand)!.Transform.Position;
            Assert.Equal(right.Z < left.Z, right.Y > left.Y);
        }
    }

    [Theory]
    [InlineData("Celebrate")]
    [InlineData("Cheer")]
    [InlineData("Freak")]
    [InlineData("Jump")]
    public void Round_person_keeps_hold_of_an_object_during_a_gesture(string trigger)
    {
        var mei = Toy.RoundPerson(Characters.Mei).Instantiate();
        var animator = mei.Get<Animator>()!;
        animator.SetBool("isHoldingItem", true);
        World.Simulate(.5f);
        float distance = MeasureHandDistance();

        animator.SetTrigger(trigger);
        World.Simulate(.5f);
        Assert.True(animator.IsInState(trigger));
        Assert.Equal(distance, MeasureHandDistance(), .1f);

        float MeasureHandDistance() => Vector3.Distance(
            mei.Find(HoldSockets.RightHand)!.Transform.Position, mei.Find(HoldSockets.LeftHand)!.Transform.Position);
    }
}
