using static Mobbi.FamilyCamping.CampingFunBall;

namespace Mobbi.FamilyCamping.Tests;

public sealed class CampTests
{
    readonly PlaySession play = CampingTestScene.Open("Camp");

    static CampingFunController Controller => CampingFunController.Instance!;

    static CampingFunBall Ball => Controller.beachBall;

    [Fact]
    public void The_van_opens_at_the_first_tap_after_its_roof_has_been_unpacked()
    {
        UnpackRoof();
        Assert.False(Controller.van.IsOpen);

        TapVan();

        Assert.True(Controller.van.IsOpen);
    }

    [Fact]
    public void The_van_closes_when_everything_inside_has_been_unpacked()
    {
        UnpackRoof();
        TapVan();
        for (int inside = CampingFunController.insideVanCount; inside > 0; inside--)
        {
            Assert.False(Controller.isVanEmpty);
            TapVan();
        }

        Assert.True(Controller.isVanEmpty);
        play.WaitUntil(static () => !Controller.van.IsOpen, timeout: 3);
    }

    [Fact]
    public void Tapping_the_held_ball_makes_its_holder_throw_it()
    {
        Unpack();
        play.LeaveAndReturn().Wait(3);
        if (Ball.GetHolder() is null) Controller.children[0].AssignItem(Ball);
        play.Wait(1);

        Ball.HandleTap(null!);

        play.WaitUntil(static () => Ball.State == BallState.Thrown, timeout: 3);
    }

    [Fact]
    public void A_ball_lost_off_the_screen_returns_past_a_figure_at_the_edge()
    {
        LoseBallBehindFigureAtEdge(new(-30, 1, Controller.ballGameDepth));

        play.WaitUntil(IsBallBack, timeout: 5);
    }

    [Fact]
    public void A_ball_lost_below_the_ground_returns_past_a_figure_at_the_edge()
    {
        LoseBallBehindFigureAtEdge(new(0, -3, Controller.ballGameDepth));

        play.WaitUntil(IsBallBack, timeout: 5);
    }

    /// <summary>Moves an adult to the left edge of the view, and the ball to a position that counts as lost.</summary>
    void LoseBallBehindFigureAtEdge(Vector3 ballPosition)
    {
        Unpack();
        FreeBall();
        Controller.parents[0].Transform.Position = new(-4.9f, 0, Controller.ballGameDepth);
        Ball.Transform.Position = ballPosition;
        play.Wait(3.5f);
        Assert.True(Ball.IsLost);
    }

    static bool IsBallBack() => !Ball.IsLost && Ball.Transform.Position.X > -4;

    [Fact]
    public void A_thrown_ball_that_comes_to_rest_above_the_ground_can_be_picked_up()
    {
        Unpack();
        FreeBall();
        MovePeopleTo(new(-4, 0, 2));
        foreach (float x in (float[])[-.75f, .75f])
            Ball.Object.Scene.Add("Crate", new(x, .4f, Controller.ballGameDepth)).WithBoxCollider(new(1, .8f, 3));
        Ball.Transform.Position = new(0, 1.2f, Controller.ballGameDepth);
        Ball.ThrowTo(Ball.Transform.Position, thrower: null, 0);
        Assert.Equal(BallState.Thrown, Ball.State);

        play.WaitUntil(static () => Ball.IsLoose, timeout: 8);
    }

    [Fact]
    public void A_ball_at_the_front_edge_of_the_pitch_can_be_thrown_back()
    {
        Unpack();
        FreeBall();
        MovePeopleTo(new(-4, 0, 2));
        Ball.Transform.Position = new(0, Ball.floorLevel, Controller.ballGameDepth - Ball.rollingDepth);
        play.Wait(.5f);

        Ball.ThrowTo(new(1.5f, 0, Controller.ballGameDepth), thrower: null, 0);

        play.WaitUntil(static () => Ball.Transform.Position.Z > Controller.ballGameDepth, timeout: 3);
    }

    static void FreeBall()
    {
        Ball.GetHolder()?.ReleaseItem();
        Ball.Release();
    }

    static void MovePeopleTo(Vector3 position)
    {
        foreach (var person in Controller.parents.Concat(Controller.children)) person.Transform.Position = position;
    }

    [Fact]
    public void A_figure_dragged_off_the_screen_can_be_picked_up_again()
    {
        Unpack();
        string dad = Controller.parents[1].Name;
        var beyondLeftEdge = new Vector2(-.15f, .3f) * Screen.Size;

        play.Touch(dad).MoveTo(beyondLeftEdge, seconds: 1).Lift().Wait(2);

        play.AssertCanBeTouched(dad);
    }

    [Fact]
    public void Figures_do_not_step_into_the_river_to_make_room()
    {
        Unpack();
        var dad = Controller.parents[1];
        var others = Controller.children.Prepend(Controller.parents[0]);
        foreach (var (i, human) in others.Index()) human.Transform.Position = new(dad.maxXDrag - i, 0, Controller.ballGameDepth);

        play.Drag(dad.Name, new Vector3(dad.maxXDrag, .5f, Controller.ballGameDepth)).Wait(5);

        Assert.InRange(dad.Transform.Position.X, -5, dad.maxXDrag);
    }

    [Fact]
    public void Children_can_be_put_into_the_canoe()
    {
        Unpack();
        for (int i = 0; i < 2; i++) play.Drag(Controller.children[i].Name, Controller.canoePegs[i].Transform.Position.Add(y: .6f)).Wait(2);

        Assert.All(Controller.children, child => Assert.Contains(child.Seat, Controller.canoePegs));
    }

    [Fact]
    public void A_throw_lands_on_its_target()
    {
        Vector3 start = new(1, 1, 0);
        Vector3 target = new(4, 1, 4);

        var velocity = GetThrowVelocity(start, target, angleInDegrees: 60);

        float seconds = 2 * velocity.Y / Physics.Gravity.Length();
        var landingPosition = start + velocity.With(y: 0) * seconds;
        Assert.InRange(Vector3.Distance(landingPosition, target), 0, .01f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(.5f)]
    public void A_throw_to_a_target_steeply_below_is_a_drop(float distance) =>
        Assert.Equal(Vector3.Zero, GetThrowVelocity(new(0, 5, 0), new(distance, 0, 0), angleInDegrees: 60));

    [Fact]
    public void Dragging_the_guitar_to_a_figure_during_a_scene_transition_starts_no_song()
    {
        Unpack();
        string? tune = Sound.GetPlaylist().CurrentName;
        string guitar = Scenes.FindAll<CampingFunGuitar>().Single().Name;
        string mom = Controller.parents[0].Name;

        play.Tap("Right arrow");
        play.Touch(guitar).MoveTo(mom, seconds: .05f).Lift().Wait(1);
        Assert.Equal(tune, Sound.GetPlaylist().CurrentName);

        play.Wait(2).Tap("Left arrow").Wait(3).Drag(guitar, onto: mom).Wait(1);
        Assert.NotEqual(tune, Sound.GetPlaylist().CurrentName);
    }

    [Fact]
    public void Taps_with_a_sliding_finger_start_a_song_and_do_not_interrupt_it()
    {
        Unpack();
        var guitar = Scenes.FindAll<CampingFunGuitar>().Single();
        play.TapWithSlidingFinger(guitar.Name).Wait(1);
        Assert.NotNull(guitar.guitarist);

        play.TapWithSlidingFinger(guitar.guitarist.Name).Wait(.5f);

        Assert.NotNull(guitar.guitarist);
    }

    [Fact]
    public void The_player_can_hand_the_guitar_from_one_parent_to_the_other()
    {
        Unpack();
        var guitar = Scenes.FindAll<CampingFunGuitar>().Single();
        foreach (var parent in Controller.parents)
        {
            play.Drag(guitar.Name, onto: parent.Name).Wait(1);
            Assert.Equal(parent, guitar.guitarist);
        }
    }

    [Fact]
    public void A_figure_lands_in_the_river_wherever_the_player_drops_it_there()
    {
        Unpack();
        var parent = Controller.parents[0];
        var river = new Vector2(.97f, .12f) * Screen.Size;

        play.Touch(parent.Name).MoveTo(river).Wait(.5f).Lift().Wait(.5f);

        Assert.IsType<CampingFurRiverSnapPeg>(parent.Seat);
    }

    void TapVan() => play.WaitUntil(static () => !Controller.van.IsInteracting, timeout: 3).Tap(Controller.van.Name).Wait(.5f);

    void UnpackRoof()
    {
        for (int onRoof = Controller.sceneObjectGOs.Count - CampingFunController.insideVanCount; onRoof > 0; onRoof--) TapVan();
    }

    void Unpack()
    {
        for (int taps = 0; taps <= Controller.sceneObjectGOs.Count; taps++) TapVan();
        play.Wait(3);
    }
}
