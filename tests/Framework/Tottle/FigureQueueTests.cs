using Mobbi;
using Mobbi.Tottle;

namespace Toybox.Framework.Tests;

public sealed class FigureQueueTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly FigureQueue<MobbiTottle> queue = new();
    readonly List<string> events = [];
    readonly MobbiTottle ann = TestFigures.Create<MobbiTottle>("Ann", 1);
    readonly MobbiTottle ben = TestFigures.Create<MobbiTottle>("Ben", 2.5f);
    readonly MobbiTottle cem = TestFigures.Create<MobbiTottle>("Cem", 4);

    public FigureQueueTests()
    {
        foreach (float x in new[] { -3f, -1 })
        {
            queue.Places.Add(new SceneObject("Place").Transform);
            queue.Places[^1].Position = new(x, 0, 0);
        }
        queue.Joined += figure => events.Add($"{figure.Name} joins");
        queue.Left += figure => events.Add($"{figure.Name} leaves");
        queue.HeadArrived += figure => events.Add($"{figure.Name} is first");
        play.Wait(.1f);
    }

    string Events => string.Join(", ", events);

    static void AssertStandsAt(float x, MobbiTottle figure) => Assert.Equal(x, figure.Transform.Position.X, .35f);

    [Fact]
    public void Everybody_joins_once_and_those_without_a_place_wait_where_they_are_until_they_move_up()
    {
        Assert.Equal([true, true, false, true], new[] { ann, ben, ann, cem }.Select(queue.Join).ToArray());
        play.Wait(4);
        AssertStandsAt(-3, ann);
        AssertStandsAt(-1, ben);
        AssertStandsAt(4, cem);

        Assert.Same(ann, queue.CallNext());
        Assert.True(queue.Leave(ann));
        Assert.False(queue.Leave(ann));
        play.Wait(4);
        AssertStandsAt(-3, ben);
        AssertStandsAt(-1, cem);
        Assert.Equal("Ann joins, Ben joins, Cem joins, Ann is first, Ann leaves, Ben is first", Events);
    }

    [Fact]
    public void Who_leaves_on_the_way_stops_and_the_next_makes_for_the_better_place()
    {
        queue.Join(ann);
        queue.Join(ben);
        play.Wait(.5f);
        queue.Leave(ann);
        play.Wait(4);
        AssertStandsAt(0, ann);
        AssertStandsAt(-3, ben);
    }

    [Fact]
    public void Who_joins_on_a_finger_walks_to_its_own_place_when_it_is_let_go()
    {
        int pointerId = play.Press("Ann");
        play.Move(pointerId, Camera.Main!.ToScreen(new(0, 2, 0)).AsVector2());
        queue.Join(ann);
        queue.Join(ben);
        play.Wait(1).Release(pointerId).Wait(5);
        AssertStandsAt(-3, ann);
        AssertStandsAt(-1, ben);
    }

    [Fact]
    public void Who_is_carried_off_keeps_its_place_and_comes_back_with_the_next_move()
    {
        queue.Join(ann);
        play.Wait(4).Drag("Ann", new Vector3(0, .5f, 0)).Wait(3);
        AssertStandsAt(0, ann);
        queue.Join(ben);
        play.Wait(4);
        AssertStandsAt(-3, ann);
    }

    [Fact]
    public void Who_waits_its_turn_stays_there_and_whoever_stood_there_makes_room()
    {
        new SceneObject("Place").Add<CrowdAvoidance>();
        play.Wait(1);
        cem.Transform.Position = queue.Places[0].Position;
        // As with a counter and a toilet: who queues for one has given up the other.
        FigureQueue<MobbiTottle> other = new();
        queue.Joined += figure => other.Leave(figure);
        other.Join(ann);

        queue.Join(ann);
        play.Wait(12);

        AssertStandsAt(-3, ann);
        Assert.True(MathF.Abs(cem.Transform.Position.X + 3) >= .75f);
    }

    [Fact]
    public void Who_is_carried_out_of_the_line_and_onto_somebody_makes_room_like_anybody()
    {
        queue.Join(ann);
        play.Wait(4).Drag("Ann", cem.Transform.Position.Add(y: .5f)).Wait(6);
        Assert.True(MathF.Abs(cem.Transform.Position.X - ann.Transform.Position.X) >= .75f);
    }

    [Fact]
    public void Nobody_is_called_from_a_seat_or_from_an_errand_and_a_sitting_head_is_dropped()
    {
        ann.AttachToPoint(TestFigures.CreateSeat("Seat", 1));
        var task = ben.Do(Dawdle);
        queue.Join(ann);
        queue.Join(ben);
        play.Wait(1);
        Assert.True(ann.IsAttached && task.IsRunning);

        play.Wait(1.1f);
        Assert.Null(queue.CallNext());
        play.Wait(4);
        Assert.Same(ben, queue.CallNext());
        AssertStandsAt(-3, ben);

        static IEnumerator<Wait> Dawdle(FigureTask task)
        {
            yield return Wait.Seconds(2);
        }
    }
}
