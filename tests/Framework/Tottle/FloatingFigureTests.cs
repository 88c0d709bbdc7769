using Mobbi.Tottle;
using Mobbi.Tottle.States;
using Mobbi.Tottle.Update2024;
using static Mobbi.Props.HoldPosition;
using Falling = Mobbi.Tottle.States.Update2024.FallingWithBalloonState;
using Floating = Mobbi.Tottle.States.Update2024.FloatWithBalloonState;

namespace Toybox.Framework.Tests;

public sealed class FloatingFigureTests : BalloonFigureFixture
{
    [Fact]
    public void Floating_figure_drifts_away_after_a_collision()
    {
        var leo = AddFloatingFigure();
        var holder = leo.Get<BalloonHoldingBehaviorUpdate2024>()!;
        float startX = leo.Transform.Position.X;
        var mia = TestFigures.Create<MobbiTottle>(name: "Mia", startX - 1);

        holder.HandleCollisionStart(mia);
        Assert.True(holder.Velocity.X > .5f);

        play.Wait(2);
        Assert.True(leo.Transform.Position.X > startX + .2f);
    }

    [Fact]
    public void Floating_figure_bobs_in_the_middle_of_the_view()
    {
        const float ViewHeight = 3.6f;
        var leo = AddFloatingFigure();
        play.Wait(8);
        Assert.InRange(leo.Transform.Position.Y, .28f * ViewHeight - .3f, .56f * ViewHeight + .3f);

        float minY = float.MaxValue;
        float maxY = 0;
        for (int frame = 0; frame < 60; frame++)
        {
            play.Wait(Time.FrameSeconds);
            minY = MathF.Min(minY, leo.Transform.Position.Y);
            maxY = MathF.Max(maxY, leo.Transform.Position.Y);
        }
        Assert.InRange(maxY - minY, .02f, .5f);
    }

    [Fact]
    public void Floating_figure_spins_when_it_is_tapped()
    {
        var leo = AddFloatingFigure();
        leo.Get<BalloonHoldingBehaviorUpdate2024>()!.OnSpin += _ => events.Add("spin");
        play.Wait(8).Tap("Leo");
        Assert.Equal("FloatSpinWithBalloon", leo.StateName());

        var oldForward = leo.Transform.Forward;
        play.Wait(.1f);
        Assert.True(Angle.Between(oldForward, leo.Transform.Forward) > 60);

        play.Wait(2.7f);
        Assert.True(leo.CurrentState is Floating);
        Assert.Equal(["spin"], events);
    }

    [Fact]
    public void Floating_figure_falls_faster_without_any_balloon()
    {
        var leo = AddFloatingFigure();
        play.Wait(8);

        red.Detach();
        Assert.True(leo.CurrentState is Falling);

        blue.Detach();
        Assert.Equal(typeof(FallingState), leo.CurrentState!.GetType());

        play.WaitUntil(() => leo.IsIdle);
    }

    /// <summary>Adds a figure that floats with a balloon in each hand.</summary>
    MobbiTottle AddFloatingFigure()
    {
        var leo = AddFigure<BalloonHoldingBehaviorUpdate2024>();
        play.Drag("Red", leo.Hand(LeftHand).Transform.Position, holdSeconds: .3f);
        play.Drag("Blue", leo.Hand(RightHand).Transform.Position, holdSeconds: .3f);
        Assert.True(leo.CurrentState is Floating);
        return leo;
    }
}
