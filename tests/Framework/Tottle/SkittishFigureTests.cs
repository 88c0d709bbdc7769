using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Toybox.Framework.Tests;

public sealed class SkittishFigureTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly SkittishTottle mum = TestFigures.Create<SkittishTottle>("Mum");
    readonly Transform ball = FlatTestScene.AddBox("Ball", 4).Transform;

    public SkittishFigureTests()
    {
        play.Wait(.1f);
        mum.AttachToPoint(TestFigures.CreateSeat("Chair", 0, 1.5f));
        mum.animator.IsSitting = true;
    }

    [Theory]
    [InlineData(false, "Freaking, Jumping, Idle")]
    [InlineData(true, "Freaking, Falling, Landing, StandUp, TurnToObject, Idle")]
    public void A_fright_sends_it_from_its_seat_to_safety_or_to_the_floor(bool isTaken, string does)
    {
        var stool = TestFigures.CreateSeat("Stool", 3);
        stool.shouldTriggerSit = false;
        if (isTaken) TestFigures.Create<MobbiTottle>("Dad", 3).AttachToPoint(stool);
        mum.Alarmed(stool, ball);
        var did = new List<string> { mum.StateName() };
        for (int i = 0; i < 300; i++)
        {
            play.Wait(Time.FrameSeconds);
            if (mum.StateName() != did[^1]) did.Add(mum.StateName());
        }
        Assert.Equal(does, string.Join(", ", did));
        Assert.Equal(isTaken ? null : stool, mum.AttachPoint);
        Assert.False(mum.IsSitting);
        if (isTaken) Assert.Equal(0, mum.Transform.Position.Y);
    }

    [Fact]
    public void Seated_it_does_not_turn_and_on_a_finger_nothing_scares_it()
    {
        Assert.False(mum.TurnTo(ball));
        mum.animator.IsSitting = false;
        Assert.True(mum.TurnTo(ball));
        play.Wait(2);
        int pointerId = play.Press("Mum");
        play.Move(pointerId, FlatTestScene.PixelAt(-3, 2));
        Assert.False(mum.Freak() || mum.CanEnterState(new TurnToObjectState(ball)));
        play.Release(pointerId);
    }

    [Fact]
    public void A_fright_in_the_middle_of_a_fall_does_not_leave_it_in_the_air()
    {
        play.Drag("Mum", new Vector3(-3, 2, 0)).Wait(.1f);
        Assert.True(mum.IsInAir);
        mum.Freak();
        play.Wait(2);
        Assert.Equal(0, mum.Transform.Position.Y);
    }
}
