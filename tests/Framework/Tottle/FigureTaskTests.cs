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

    [Fact]
    public void Steps_wait_for_the_figure_and_run_one_after_the_other()
    {
        figure.Laugh();
        figure.Do(TakeSeat);
        Assert.Equal("Laughing", figure.StateName());

        play.WaitUntil(() => !figure.IsBusy);
        Assert.Equal("there, seated, tidied", JoinedEvents);
        Assert.Same(seat, figure.AttachPoint);
        Assert.True(figure.IsTouchable);
    }

    [Theory]
    [InlineData("dragged", "tidied")]
    [InlineData("stopped", "tidied")]
    [InlineData("sent elsewhere", "tidied")]
    [InlineData("switched off", "tidied")]
    [InlineData("too late", "there, tidied")]
    public void Interrupted_task_cleans_up_once_and_leaves_the_figure_touchable(string interruption, string expected)
    {
        var task = figure.Do(TakeSeat);
        play.Wait(.3f);
        switch (interruption)
        {
            case "dragged": play.Drag("Leo", to: new Vector3(-2, .5f, 0)); break;
            case "stopped": figure.StopTask(); break;
            case "sent elsewhere": figure.Do(Rest); break;
            case "switched off": figure.Object.IsActive = false; break;
            case "too late": TestFigures.Create<MobbiTottle>(name: "Other", 5).AttachToPoint(seat); break;
            default: throw new ArgumentException(interruption);
        }
        play.Wait(6);

        Assert.Equal(expected, JoinedEvents);
        Assert.False(task.IsRunning);
        Assert.False(figure.IsBusy);
        Assert.False(figure.IsAttached);
        Assert.True(figure.IsTouchable);
        if (interruption != "too late") Assert.True(figure.Transform.Position.X < 1);

        static IEnumerator<Wait> Rest(FigureTask task)
        {
            yield return task.WaitUntilReady();
        }
    }
}
