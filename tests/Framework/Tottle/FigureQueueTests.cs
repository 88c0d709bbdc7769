using Mobbi;
using Mobbi.Tottle;

namespace Toybox.Framework.Tests;

public sealed class FigureQueueTests
{
    const float FirstPlaceX = -3;
    const float SecondPlaceX = -1;

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly FigureQueue<MobbiTottle> queue = new();
    readonly List<string> events = [];
    readonly MobbiTottle ann = TestFigures.Create<MobbiTottle>(name: "Ann", 1);
    readonly MobbiTottle ben = TestFigures.Create<MobbiTottle>(name: "Ben", 2.5f);
    readonly MobbiTottle cem = TestFigures.Create<MobbiTottle>(name: "Cem", 4);

    public FigureQueueTests()
    {
        foreach (float x in new[] { FirstPlaceX, SecondPlaceX })
        {
            queue.Places.Add(new SceneObject(name: "Place").Transform);
            queue.Places[^1].Position = new(x, 0, 0);
        }
        queue.Joined += figure => events.Add($"{figure.Name} joins");
        queue.Left += figure => events.Add($"{figure.Name} leaves");
        queue.HeadArrived += figure => events.Add($"{figure.Name} is first");
        play.Wait(.1f);
    }

    [Fact]
    public void Figure_can_join_and_leave_only_once()
    {
        Assert.True(queue.Join(ann));
        Assert.False(queue.Join(ann));

        Assert.True(queue.Leave(ann));
        Assert.False(queue.Leave(ann));
    }

    [Fact]
    public void Figures_walk_to_their_places_in_the_order_in_which_they_join()
    {
        JoinAll();

        AssertStandsAt(FirstPlaceX, ann);
        AssertStandsAt(SecondPlaceX, ben);
        // The queue has only two places.
        AssertStandsAt(4, cem);
        Assert.Same(ann, queue.CallNext());
    }

    [Fact]
    public void Figures_move_up_when_the_first_one_leaves()
    {
        JoinAll();

        queue.Leave(ann);
        play.Wait(4);

        AssertStandsAt(FirstPlaceX, ben);
        AssertStandsAt(SecondPlaceX, cem);
        Assert.Equal(["Ann joins", "Ben joins", "Cem joins", "Ann is first", "Ann leaves", "Ben is first"], events);
    }

    [Fact]
    public void Sitting_and_busy_figures_stay_where_they_are()
    {
        var task = QueueSittingAnnAndBusyBen();

        play.Wait(1);
        Assert.True(ann.IsAttached);
        Assert.True(task.IsRunning);

        play.Wait(1.1f);
        Assert.Null(queue.CallNext());
    }

    [Fact]
    public void Sitting_figure_that_is_called_loses_the_first_place_to_the_next_one()
    {
        QueueSittingAnnAndBusyBen();
        play.Wait(2.1f);

        Assert.Null(queue.CallNext());
        play.Wait(4);

        Assert.Same(ben, queue.CallNext());
        AssertStandsAt(FirstPlaceX, ben);
    }

    [Fact]
    public void Figure_that_leaves_on_its_way_stops_and_the_next_one_takes_its_place()
    {
        queue.Join(ann);
        queue.Join(ben);
        play.Wait(.5f);
        queue.Leave(ann);
        play.Wait(4);

        AssertStandsAt(0, ann);
        AssertStandsAt(FirstPlaceX, ben);
    }

    [Fact]
    public void Figure_that_joins_during_a_drag_walks_to_its_place_when_it_is_released()
    {
        var finger = play.Touch("Ann").MoveTo(new Vector3(0, 2, 0));
        queue.Join(ann);
        queue.Join(ben);
        finger.Wait(1).Lift().Wait(5);

        AssertStandsAt(FirstPlaceX, ann);
        AssertStandsAt(SecondPlaceX, ben);
    }

    [Fact]
    public void Figure_that_is_carried_away_returns_to_its_place_when_the_queue_changes()
    {
        queue.Join(ann);
        play.Wait(4).Drag("Ann", new Vector3(0, .5f, 0)).Wait(3);
        AssertStandsAt(0, ann);
        queue.Join(ben);
        play.Wait(4);
        AssertStandsAt(FirstPlaceX, ann);
    }

    [Fact]
    public void Queueing_figure_stays_in_its_place_and_another_one_there_steps_aside()
    {
        new SceneObject(name: "Place").Add<CrowdAvoidance>();
        play.Wait(1);
        cem.Transform.Position = queue.Places[0].Position;
        // A figure that joins this queue leaves the other one, like in a scene with a counter and a toilet.
        FigureQueue<MobbiTottle> otherQueue = new();
        queue.Joined += figure => otherQueue.Leave(figure);
        otherQueue.Join(ann);

        queue.Join(ann);
        play.Wait(12);

        AssertStandsAt(FirstPlaceX, ann);
        AssertKeepsAwayFrom(FirstPlaceX, cem);
    }

    [Fact]
    public void Figure_that_is_carried_out_of_the_queue_and_onto_another_one_steps_aside()
    {
        queue.Join(ann);
        play.Wait(4).Drag("Ann", cem.Transform.Position.Add(y: .5f)).Wait(6);
        AssertKeepsAwayFrom(ann.Transform.Position.X, cem);
    }

    static void AssertStandsAt(float x, MobbiTottle figure) => Assert.Equal(x, figure.Transform.Position.X, .35f);

    static void AssertKeepsAwayFrom(float x, MobbiTottle figure) => Assert.True(MathF.Abs(figure.Transform.Position.X - x) >= .75f);

    void JoinAll()
    {
        foreach (var figure in new[] { ann, ben, cem }) queue.Join(figure);
        play.Wait(4);
    }

    // Queues Ann, who is sitting, and Ben, who is busy for two seconds. Returns Ben's task.
    FigureTask QueueSittingAnnAndBusyBen()
    {
        ann.AttachToPoint(TestFigures.CreateSeat("Seat", 1));
        var task = ben.StartTask(Dawdle);
        queue.Join(ann);
        queue.Join(ben);
        return task;

        static IEnumerator<Wait> Dawdle(FigureTask task)
        {
            yield return Wait.Seconds(2);
        }
    }
}
