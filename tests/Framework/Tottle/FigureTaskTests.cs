using Mobbi.AttachPoints;
using Mobbi.Tottle;

namespace Toybox.Framework.Tests;

public sealed class FigureTaskTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly List<string> events = [];
    readonly MobbiTottle figure;
    readonly AttachPoint seat = TestFigures.CreateSeat("Seat", 3);

    public FigureTaskTests()
    {
        figure = TestFigures.Create<MobbiTottle>();
        play.Wait(.1f);
    }

    string JoinedEvents => string.Join(", ", events);

    [Fact]
    public void Steps_wait_for_the_figure_and_run_one_after_the_other()
    {
        figure.Laugh();
        figure.StartTask(TakeSeat);
        Assert.Equal("Laughing", figure.StateName());

        play.WaitUntil(() => !figure.IsBusy);
        Assert.Equal("there, seated, tidied", JoinedEvents);
        Assert.Same(seat, figure.AttachPoint);
        Assert.True(figure.IsTouchable);
    }

    [Fact]
    public void Drag_ends_the_task() => AssertWalkEndsAfter(() => play.Drag("Leo", to: new Vector3(-2, .5f, 0)));

    [Fact]
    public void Task_can_be_stopped() => AssertWalkEndsAfter(figure.StopTask);

    [Fact]
    public void Next_task_ends_the_previous_one()
    {
        AssertWalkEndsAfter(() => figure.StartTask(Rest));

        static IEnumerator<Wait> Rest(FigureTask task)
        {
            yield return task.WaitUntilReady();
        }
    }

    [Fact]
    public void Task_ends_when_the_figure_is_deactivated() => AssertWalkEndsAfter(() => figure.Object.IsActive = false);

    [Fact]
    public void Task_ends_in_front_of_a_seat_that_was_taken_in_the_meantime() => AssertTaskEndsAfter(
        () => TestFigures.Create<MobbiTottle>(name: "Other", 5).AttachToPoint(seat), expectedEvents: "there, tidied");

    [Fact]
    public void Failed_step_in_a_part_of_the_task_ends_the_whole_task()
    {
        TestFigures.Create<MobbiTottle>(name: "Other", 5).AttachToPoint(seat);
        figure.StartTask(TakeSeatAndRest);
        play.WaitUntil(() => !figure.IsBusy).Wait(.5f);

        Assert.Equal("there, tidied", JoinedEvents);

        IEnumerator<Wait> TakeSeatAndRest(FigureTask task)
        {
            yield return task.Run(TakeSeat(task));
            events.Add("rested");
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(15)]
    public void Further_taps_do_not_delay_a_task_that_a_tap_has_started(float slipPixels)
    {
        figure.OnTap += _ => figure.StartTaskOnTap(TakeSeat);

        for (int i = 0; i < 10; i++)
        {
            var position = play.GetTouchPoint("Leo");
            play.Touch(position).MoveTo(position + new Vector2(slipPixels, 0), seconds: .1f).Lift().Wait(.1f);
        }
        play.WaitUntil(() => !figure.IsBusy);

        Assert.Equal("there, seated, tidied", JoinedEvents);
    }

    IEnumerator<Wait> TakeSeat(FigureTask task)
    {
        try
        {
            yield return task.Seek(seat.Transform, stoppingDistance: .5f);
            events.Add("there");
            yield return task.PlayGesture(figure.Celebrate);
            yield return task.JumpOnto(seat);
            // A sitting figure does not laugh, so this step of the task ends immediately.
            yield return task.PlayGesture(figure.Laugh);
            events.Add("seated");
        }
        finally { events.Add("tidied"); }
    }

    /// <summary>Interrupts a task, and asserts that it cleans up exactly once and leaves the figure touchable.</summary>
    /// <param name="disturbance">Action that interrupts the task.</param>
    void AssertTaskEndsAfter(Action disturbance, string expectedEvents)
    {
        var task = figure.StartTask(TakeSeat);
        play.Wait(.3f);
        disturbance();
        play.Wait(6);

        Assert.Equal(expectedEvents, JoinedEvents);
        Assert.False(task.IsRunning);
        Assert.False(figure.IsBusy);
        Assert.False(figure.IsAttached);
        Assert.True(figure.IsTouchable);
    }

    void AssertWalkEndsAfter(Action disturbance)
    {
        AssertTaskEndsAfter(disturbance, expectedEvents: "tidied");
        Assert.True(figure.Transform.Position.X < 1);
    }
}
