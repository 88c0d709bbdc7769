namespace Mobbi.WinterHoliday.Tests;

public sealed class GrottoTests
{
    const float SantaHandHeight = .75f;
    const float ChildHandHeight = .5f;

    readonly PlaySession play;

    public GrottoTests()
    {
        WinterHolidaySet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("WinterHoliday/Grotto")).Wait(1);
        play.WaitUntil(() => Queue.First is { IsReadyForPresent: true });
    }

    static SantaGrottoActivityController Grotto => SantaGrottoActivityController.Instance;

    static Santa Santa => Grotto.santa;

    static SantaQueueController Queue => SantaQueueController.Instance;

    static SantaPresent FindAvailablePresent() => Scenes.FindAll<SantaPresent>().First(static present => present.IsInRow);

    [Fact]
    public void Santa_gives_a_present_to_each_child_in_the_queue()
    {
        for (int i = 0; i < 5; i++)
        {
            var child = Queue.QueueingHumans[0];
            var nextChild = Queue.QueueingHumans[1];
            play.WaitUntil(() => Scenes.FindAll<SantaPresent>().Exists(static present => present.IsInRow));
            var present = FindAvailablePresent();

            play.Tap(present.Transform.Position.Add(y: .3f));

            play.WaitUntil(() => child.PresentInHands == present);
            play.WaitUntil(() => Queue.First == nextChild).WaitUntil(() => nextChild.IsReadyForPresent);
        }
        play.WaitUntil(() => Queue.QueueingHumans.Count == Queue.maxQueueLength);
    }

    [Fact]
    public void Santa_on_a_stump_keeps_a_present_until_it_is_dragged_out_of_his_hands()
    {
        Drag(Santa, Grotto.snapPegs[0].Transform.Position);
        play.WaitUntil(() => Santa.SnapPeg is not null).Wait(1);
        var present = FindAvailablePresent();

        Drag(present, Santa.Transform.Position.Add(y: SantaHandHeight));
        play.Wait(8);
        Assert.Equal(present, Santa.PresentInHands);

        var child = Queue.First!;
        play.WaitUntil(() => child.IsReadyForPresent);
        Drag(present, child.Transform.Position.Add(y: ChildHandHeight));
        Assert.Null(Santa.PresentInHands);
        Assert.Equal(present, child.PresentInHands);
    }

    [Fact]
    public void Santa_and_a_child_that_are_dragged_along_the_ground_return_to_their_positions()
    {
        var home = Santa.Transform.Position;
        var child = Queue.First!;

        Drag(Santa, home.Add(x: -1.5f));
        Drag(child, child.Transform.Position.Add(x: .4f));

        Assert.Equal(child, Queue.QueueingHumans[^1]);
        play.WaitUntil(() => Vector3.Distance(Santa.Transform.Position, home) < .2f);
        play.WaitUntil(() => child.ReachedDestination);
    }

    [Fact]
    public void Santa_still_returns_to_his_place_after_a_present_was_offered_and_taken_away()
    {
        var home = Santa.Transform.Position;
        var present = FindAvailablePresent();
        Drag(Santa, home.Add(x: -1.5f));

        var finger = play.Touch(present.Transform.Position.Add(y: .3f))
            .MoveTo(Santa.Transform.Position.Add(y: SantaHandHeight), seconds: .1f);
        play.WaitUntil(() => Santa.PresentInHands == present);
        Assert.True(Vector3.Distance(Santa.Transform.Position, home) > .3f);

        finger.MoveTo(home.Add(x: -2, y: 3.5f), seconds: .3f).Wait(.3f).Lift();
        play.WaitUntil(() => Vector3.Distance(Santa.Transform.Position, home) < .2f && Santa.PresentInHands is null);
    }

    [Fact]
    public void A_present_that_is_flicked_away_is_replaced_by_exactly_one()
    {
        var present = FindAvailablePresent();
        int spot = present.QueueIndex;

        play.Touch(present.Transform.Position.Add(y: .3f))
            .MoveTo(present.Transform.Position.Add(x: -2, y: 2), seconds: .12f).Lift();

        play.WaitUntil(() => !present.IsAlive());
        var replacement = Assert.Single(Scenes.FindAll<SantaPresent>(), other => other.QueueIndex == spot);
        play.WaitUntil(() => replacement.IsInRow);
    }

    [Fact]
    public void A_tapped_reindeer_floats_for_a_while_and_the_camera_moves_closer()
    {
        var reindeer = Grotto.reindeer;
        float usualDistance = GetCameraDistance();

        play.Tap("reindeer").WaitUntil(() => reindeer.Transform.Position.Y > .5f);
        Assert.InRange(GetCameraDistance(), 0, usualDistance - .5f);

        play.WaitUntil(() => !reindeer.IsLevitating);
        Assert.Equal(0, reindeer.Transform.Position.Y);

        float GetCameraDistance() => Vector3.Distance(Camera.Main!.Transform.Position, reindeer.Transform.Position);
    }

    [Fact]
    public void A_reindeer_that_is_tapped_while_it_falls_rises_again()
    {
        var reindeer = Grotto.reindeer;
        reindeer.Transform.Position = reindeer.Transform.Position with { Y = 2 };
        reindeer.Drop();
        play.Wait(.1f);

        reindeer.AddSpirit(1, 1);

        play.WaitUntil(() => reindeer.Transform.Position.Y == 0).WaitUntil(() => reindeer.Transform.Position.Y > .5f);
    }

    void Drag(Component component, Vector3 destination)
    {
        play.Touch(component.Transform.Position.Add(y: .4f)).MoveTo(destination.Add(y: .4f), seconds: .6f).Wait(.4f)
            .Lift().Wait(.1f);
    }
}
