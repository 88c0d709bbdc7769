using Mobbi.Tottle.States;

namespace Mobbi.FireRescue.Tests;

public sealed class TowerTests
{
    readonly PlaySession play;
    readonly RT_SceneController training;

    public TowerTests()
    {
        FireRescueSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("FireRescue/Tower")).Wait(.1f);
        training = RT_SceneController.Instance!;
        play.WaitUntil(() => training.Volunteer is { IsAttached: false, IsIdle: true }).Wait(3);
    }

    [Fact]
    public void The_rescuer_can_be_dragged_up_the_ladder()
    {
        var finger = play.Touch(training.Rescuer.HeadTransform.Position);

        DragUpLadder(finger);

        Assert.Equal(training.Level.ladders[0].top, training.Rescuer.AttachPoint);
    }

    [Fact]
    public void The_rescuer_can_be_dragged_to_the_fire_but_not_past_it()
    {
        var finger = play.Touch(training.Rescuer.HeadTransform.Position);
        DragUpLadder(finger);

        finger.MoveTo(training.Volunteer.Transform.Position, seconds: .5f).Wait(.3f);

        Assert.Equal(training.Level.extinguishPoint, training.Rescuer.AttachPoint);
        Assert.True(training.Level.fire.IsExtinguishing);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(.1f)]
    [InlineData(.4f)]
    public void A_fast_drag_does_not_lose_the_rescuer_between_the_rungs(float seconds)
    {
        var ladder = training.Level.ladders[0];
        var head = PixelOf(training.Rescuer.HeadTransform);
        var headOffset = head - PixelOf(training.Rescuer.Transform);
        var finger = play.Touch(head);

        finger.MoveTo(PixelOf(ladder.bottom.Transform) + headOffset, seconds: 0)
            .MoveTo(PixelOf(ladder.top.Transform) + headOffset, seconds);
        finger.Lift().Wait(.5f);

        Assert.Equal(ladder.top, training.Rescuer.AttachPoint);
    }

    [Fact]
    public void A_rescuer_dragged_to_the_end_of_the_yard_does_not_step_behind_the_dog()
    {
        float lane = training.Rescuer.Transform.Position.Z;

        play.Touch(training.Rescuer.HeadTransform.Position).MoveTo(new Vector2(Screen.Width - 20, 200)).Lift().Wait(1);

        Assert.Equal(lane, training.Rescuer.Transform.Position.Z, .01f);
    }

    [Fact]
    public void Taps_do_not_call_the_rescuer_away_while_he_sprays()
    {
        TapRescuerUntil(() => training.Level.fire.IsExtinguishing);

        play.Tap(training.Volunteer.HeadTransform.Position)
            .Tap(PixelOf(training.Level.ladders[0].Transform) + new Vector2(0, 40)).Wait(.3f);

        Assert.Equal(training.Level.extinguishPoint, training.Rescuer.AttachPoint);
    }

    [Fact]
    public void The_tower_changes_after_each_level_and_the_firefighter_changes_after_the_third()
    {
        var first = training.Rescuer;
        for (int level = 0; level < 3; level++)
        {
            Assert.Equal((level, first), (training.levelIndex, training.Rescuer));
            TapRescuerUntil(() => training.levelIndex != level);
            // Waits until both firefighters have walked back without further taps.
            play.WaitUntil(() => training.Rescuer.AttachPoint == training.Level.start && training.Rescuer.IsTouchable);
        }
        Assert.Equal(0, training.levelIndex);
        Assert.NotEqual(first, training.Rescuer);
    }

    /// <param name="distance">Distance between the rescuer and the last stop when the pizza appears, in units.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(.6f)]
    [InlineData(.3f)]
    public void A_volunteer_with_a_pizza_on_its_way_eats_before_he_slides(float distance)
    {
        float lastStopX = training.Level.rescuePoint.Transform.Position.X;
        TapRescuerUntil(() => training.Rescuer.Transform.Position.X > lastStopX - distance);

        training.Level.pizzaPoints[0].SpawnPizza();

        play.Tap("Pizza").WaitUntil(() => training.levelIndex == 1, timeout: 20);
    }

    [Fact]
    public void A_volunteer_dragged_while_a_pizza_flies_towards_him_eats_it_afterwards()
    {
        var head = PixelOf(training.Volunteer.HeadTransform);
        training.Level.pizzaPoints[0].SpawnPizza();

        play.Tap("Pizza").Touch(head).MoveTo(head + new Vector2(30, 0), seconds: .1f)
            .WaitUntil(() => training.Volunteer.IsHoldingProp, timeout: 1).Lift();

        play.WaitUntil(() => !training.Volunteer.IsHoldingProp, timeout: 5);
    }

    [Fact]
    public void After_each_return_only_the_current_volunteer_is_there_and_gets_the_pizza()
    {
        for (int visit = 0; visit < 4; visit++)
        {
            LeaveAndReturn();
            Assert.Equal([training.Volunteer], training.volunteers.Where(static figure => figure.Object.IsActive));

            play.Tap("Pizza").Wait(.6f);
            Assert.Equal([training.Volunteer], training.volunteers.Where(static figure => figure.IsHoldingProp));
        }
    }

    [Fact]
    public void A_ladder_reserved_by_the_previous_rescuer_is_free_after_the_player_returns()
    {
        // Selects the level with the longest distance between two ladders.
        training.levelIndex = 2;
        LeaveAndReturn();
        for (int visit = 0; visit < 4; visit++)
        {
            TapRescuerUntil(() => training.Rescuer is { CurrentState: SeekState, Transform.Position.Y: > 2 });

            LeaveAndReturn();

            Assert.All(training.Level.ladders, ladder => Assert.True(ladder.bottom.CanAttach(training.Rescuer)));
        }
    }

    [Fact]
    public void The_volunteer_cannot_be_dragged_off_the_platform()
    {
        var previous = training.Volunteer.Transform.Position;

        play.Touch(training.Volunteer.HeadTransform.Position).MoveTo(new Vector2(Screen.Width * .4f, Screen.Height - 20), seconds: .5f)
            .Lift().Wait(1);

        Assert.InRange(Vector3.Distance(previous, training.Volunteer.Transform.Position), 0, .6f);
    }

    [Fact]
    public void The_sound_of_the_helicopter_starts_once_on_its_way_across_the_screen()
    {
        var copter = Scenes.FindAll<FireRescueCopterCameo>(includeInactive: true).Single();
        play.WaitUntil(() => copter.Object.IsActive, timeout: 200);

        int startCount = 0;
        bool wasPlaying = false;
        while (copter.Object.IsActive)
        {
            bool isPlaying = copter.loopAudio!.IsPlaying;
            if (isPlaying && !wasPlaying) startCount++;
            wasPlaying = isPlaying;
            play.Wait(1 / 60f);
        }

        Assert.Equal(1, startCount);
    }

    /// <summary>Drags the rescuer up a ladder by his head, rung by rung.</summary>
    void DragUpLadder(TestFinger finger)
    {
        Vector2 headOffset = new(0, 80);
        var ladder = training.Level.ladders[0];
        foreach (var stop in (RT_CheckPoint[])[ladder.bottom, .. ladder.rungs, ladder.top])
            finger.MoveTo(PixelOf(stop.Transform) + headOffset, seconds: .4f).Wait(.2f);
    }

    void LeaveAndReturn() => play.Tap("Right arrow").Wait(4).Tap("Left arrow").Wait(7);

    void TapRescuerUntil(Func<bool> condition) => play.WaitUntil(() =>
    {
        if (!condition() && training.Rescuer is { IsTouchable: true, IsIdle: true } rescuer) play.Tap(rescuer.HeadTransform.Position);
        return condition();
    }, timeout: 60);

    static Vector2 PixelOf(Transform target) => Camera.Main!.ToScreen(target.Position).AsVector2();
}
