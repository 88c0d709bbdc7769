using Mobbi;
using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.States;
using static Mobbi.Props.HoldPosition;

namespace Toybox.Framework.Tests;

public sealed class FigureStateTests : FigureFixture
{
    readonly Transform target;

    public FigureStateTests() => target = new SceneObject(name: "Target").Transform;

    [Theory]
    [InlineData(-90)]
    [InlineData(180)]
    public void Figure_hops_to_face_a_target(float degrees)
    {
        const float PauseSeconds = .25f;
        var direction = PlaceTarget(degrees);
        Assert.True(leo.TurnTo(target, () => events.Add("looks")));

        play.Wait(PauseSeconds);
        Assert.Equal(0, Angle.Between(leo.Transform.Forward, -Vector3.UnitZ), .1f);

        Assert.Equal(.6f - PauseSeconds, SecondsUntilIdle(), .03f);
        Assert.Equal(0, Angle.Between(leo.Transform.Forward, direction), 11f);
        Assert.Equal("looks", TakeEvents());
    }

    [Fact]
    public void Figure_that_almost_faces_a_target_does_not_turn()
    {
        PlaceTarget(degrees: -20);
        Assert.True(leo.TurnTo(target, () => events.Add("looks")));

        Assert.Equal(0, SecondsUntilIdle(), .03f);
        Assert.Equal(0, Angle.Between(leo.Transform.Forward, -Vector3.UnitZ), .1f);
        Assert.Equal("looks", TakeEvents());
    }

    [Fact]
    public void Figure_with_a_prop_in_its_hand_turns_quickly_and_without_a_hop()
    {
        leo.Hand(LeftHand).Attach(TestFigures.CreateProp<RotatingTouchable>("Wheel"));
        target.Position = new(5, 0, 0);
        leo.TurnTo(target);
        Assert.Equal(.25f, SecondsUntilIdle(), .03f);
        Assert.False(leo.animator.animator.GetBool("Hop"));
    }

    [Fact]
    public void Figure_jumps_to_the_position_that_the_target_had_at_the_start()
    {
        var curve = new KeyframeCurve((0, 0), (.5f, 1), (1, 0));
        target.Position = new(2, 1, 0);
        Assert.True(leo.JumpTo(target, duration: 1, curve, curveMultiplier: 2, () => events.Add("arrived"), () => events.Add("ended")));

        target.Position = new(9, 9, 9);
        play.Wait(.25f);
        Assert.Equal(default, leo.Transform.Position);

        play.Wait(.55f);
        // Halfway through the jump, the figure has covered three quarters of the distance and is at the top of its arc.
        Assert.Equal(0, Vector3.Distance(new(1.5f, 2.75f, 0), leo.Transform.Position), .05f);

        play.Wait(.55f);
        Assert.Equal(new Vector3(2, 1, 0), leo.Transform.Position);
        Assert.Equal("arrived, ended", TakeEvents());
    }

    [Fact]
    public void Jump_can_be_interrupted_by_a_fall_but_not_by_the_idle_state()
    {
        target.Position = new(2, 1, 0);
        leo.JumpTo(target, duration: 1, Utils.JumpCurve, curveMultiplier: 1, () => events.Add("arrived"), () => events.Add("ended"));
        play.Wait(.5f);
        Assert.False(leo.TrySetState(new IdleState()));

        leo.TrySetState(new FallingState(MobbiTottle.FacingCamera));
        Assert.Equal("ended", TakeEvents());
    }

    [Fact]
    public void State_without_a_known_animation_takes_no_time()
    {
        leo.animator.animatorStates.Clear();
        leo.Laugh();
        Assert.Equal(0, SecondsUntilIdle(), .05f);
        leo.JumpTo(target, duration: .5f, Utils.JumpCurve);
        Assert.Equal(.5f, SecondsUntilIdle(), .05f);
    }

    [Fact]
    public void Celebration_lasts_as_long_as_its_animation()
    {
        Assert.True(leo.Celebrate());
        Assert.Equal(1, SecondsUntilIdle(), .04f);
    }

    [Fact]
    public void Celebration_of_a_sitting_figure_lasts_as_long_as_its_animation()
    {
        leo.AttachToPoint(TestFigures.CreateSeat("Seat", 0));
        Assert.True(leo.Celebrate());
        Assert.Equal(2, SecondsUntilIdle(), .04f);
    }

    [Fact]
    public void Arm_sinks_if_its_prop_is_taken_away_during_a_celebration()
    {
        var flag = TestFigures.CreateProp<RotatingTouchable>("Flag");
        leo.Hand(RightHand).Attach(flag);
        play.Wait(.2f);
        leo.Celebrate();
        play.Wait(.2f);
        flag.Detach();

        Assert.Equal(1 - .2f, SecondsUntilIdle(), .04f);
        Assert.Equal(0, leo.GetArmLifts().Right);
    }

    float SecondsUntilIdle()
    {
        double start = Time.Now;
        play.WaitUntil(() => leo.IsIdle);
        return (float)(Time.Now - start);
    }

    // Places the target high above the floor, at a horizontal angle from the figure's viewing direction. Returns the horizontal direction
    // of the target.
    Vector3 PlaceTarget(float degrees)
    {
        var direction = Vector3.Transform(-Vector3.UnitZ, Angle.Euler(0, degrees, 0));
        target.Position = 5 * direction + new Vector3(0, 7, 0);
        return direction;
    }
}
