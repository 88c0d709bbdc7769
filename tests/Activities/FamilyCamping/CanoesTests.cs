using static Mobbi.FamilyCamping.CanoeController;

namespace Mobbi.FamilyCamping.Tests;

public sealed class CanoesTests
{
    readonly PlaySession play = CampingTestScene.Open("Canoes");

    public CanoesTests()
    {
        foreach (var figure in Controller.canoeAdventureCharacters)
        {
            Assert.False(Controller.IsParalaxingEnabled);
            play.Tap(figure.Name).WaitUntil(figure.IsInCanoe, timeout: 3);
        }
        play.Wait(2.2f);
    }

    static CanoeAdventureController Controller => CanoeAdventureController.Instance!;

    [Fact]
    public void The_river_flows_when_all_figures_are_aboard_and_also_after_the_player_returns()
    {
        Assert.True(Controller.IsParalaxingEnabled);

        play.LeaveAndReturn();

        Assert.True(Controller.IsParalaxingEnabled);
        play.WaitUntil(static () => Controller.Object.Scene.FindAll<RiverFish>().Any(static fish => fish.Object.IsActive), timeout: 15);
    }

    [Theory]
    [InlineData(.1f)]
    [InlineData(1.2f)]
    public void A_tap_with_a_sliding_finger_makes_a_canoe_paddle_ahead(float seconds)
    {
        var canoe = Controller.foregroundCanoe;

        play.TapWithSlidingFinger(canoe.Name, seconds);

        Assert.Equal(CanoeState.JumpForward, canoe.canoeState);
    }

    [Fact]
    public void Taps_with_a_sliding_finger_on_a_paddler_do_not_stop_the_river()
    {
        play.TapWithSlidingFinger(GetPassenger(Controller.foregroundCanoe).Name).Wait(.5f);

        Assert.True(Controller.IsParalaxingEnabled);
    }

    [Fact]
    public void The_river_stops_while_a_figure_is_overboard()
    {
        var swimmer = GetPassenger(Controller.foregroundCanoe);
        DropIntoRiver(swimmer);
        play.WaitUntil(() => swimmer.IsSwimming, timeout: 2);
        Assert.False(Controller.IsParalaxingEnabled);

        play.Wait(1).Tap(swimmer.Name).WaitUntil(static () => Controller.IsBothCanoesFullyLoaded, timeout: 3);
    }

    [Fact]
    public void A_canoe_passes_over_a_turtle_that_dives_after_a_tap()
    {
        var canoe = Controller.foregroundCanoe;
        var turtle = AddObstacle(Controller.turtleRiverObstacle, canoe.Transform.Position.Add(x: 5, y: .1f));
        turtle.Name = "Diver";

        play.Wait(.1f).Tap("Diver").WaitUntil(() =>
        {
            Assert.False(canoe.IsSpinningOut());
            return turtle.Transform.Position.X < canoe.Transform.Position.X;
        }, timeout: 6);
    }

    [Fact]
    public void A_canoe_that_is_steered_into_a_rock_from_the_next_lane_does_not_stop_on_the_rock()
    {
        const int RockLane = 1;
        var canoe = Controller.foregroundCanoe;
        var rock = AddRock(RockLane, canoe.Transform.Position.X + 3);

        TouchHull(canoe).MoveTo(rock.Name).WaitUntil(canoe.IsSpinningOut, timeout: 5).Lift().Wait(2);

        Assert.NotEqual(RockLane, canoe.ActiveLane);
    }

    [Fact]
    public void A_canoe_that_hits_a_rock_does_not_move_into_the_other_canoe_while_the_player_drags_it()
    {
        var canoe = Controller.backgroundCanoe;
        var draggedCanoe = Controller.foregroundCanoe;
        var finger = TouchHull(draggedCanoe).MoveTo(Controller.riverLanePositions[1].Position with { X = -2 }).Wait(1);

        AddRock(canoe.ActiveLane, canoe.Transform.Position.X + 3);
        finger.WaitUntil(canoe.IsSpinningOut, timeout: 5).Wait(2);

        Assert.NotEqual(draggedCanoe.ActiveLane, canoe.ActiveLane);
    }

    [Fact]
    public void A_canoe_that_is_released_inside_the_other_one_moves_to_another_lane()
    {
        var canoe = Controller.foregroundCanoe;
        var finger = TouchHull(canoe).MoveTo(Controller.riverLanePositions[1].Position with { X = -2 }).Wait(1);
        Controller.backgroundCanoe.Transform.Position = canoe.Transform.Position;

        finger.Lift().Wait(2);

        Assert.NotEqual(Controller.backgroundCanoe.ActiveLane, canoe.ActiveLane);
    }

    [Fact]
    public void Rapids_carry_a_canoe_ahead_and_it_glides_back_without_a_jump()
    {
        var canoe = Controller.foregroundCanoe;
        float rest = canoe.Transform.Position.X;
        float previousX = rest;
        float farthest = rest;
        AddObstacle(Controller.rapidsRiverObstacle, canoe.Transform.Position.Add(x: 3.5f));
        play.WaitUntil(() => canoe.canoeState == CanoeState.Rapids, timeout: 6);

        play.WaitUntil(() =>
        {
            float x = canoe.Transform.Position.X;
            Assert.InRange(x - previousX, -.5f, .5f);
            previousX = x;
            farthest = MathF.Max(farthest, x);
            return canoe.IsIdle && x < rest + .5f;
        }, timeout: 15);

        Assert.True(farthest > rest + 4);
    }

    [Fact]
    public void Rapids_release_a_canoe_even_if_the_river_stops()
    {
        var canoe = Controller.foregroundCanoe;
        AddObstacle(Controller.rapidsRiverObstacle, canoe.Transform.Position.Add(x: 3.5f));
        play.WaitUntil(() => canoe.canoeState == CanoeState.Rapids, timeout: 6);

        DropIntoRiver(GetPassenger(Controller.backgroundCanoe));
        play.WaitUntil(() => canoe.IsIdle, timeout: 12);

        for (int frame = 0; frame < 600; frame++)
        {
            play.Wait(Time.FrameSeconds);
            Assert.True(canoe.IsIdle);
        }
    }

    [Fact]
    public void Rapids_release_a_canoe_at_the_edge_of_the_screen_when_the_river_stops()
    {
        var canoe = Controller.foregroundCanoe;
        AddObstacle(Controller.rapidsRiverObstacle, canoe.Transform.Position with { X = 5 });
        var finger = play.Touch(canoe.Name).MoveTo(play.GetTouchPoint("Right arrow") - new Vector2(100, 100))
            .WaitUntil(() => canoe.canoeState == CanoeState.Rapids, timeout: 6);
        finger.Lift();

        Controller.SetParallaxState(false);

        play.WaitUntil(() => canoe.IsIdle, timeout: 12);
    }

    [Fact]
    public void Rapids_carry_away_a_figure_that_is_dropped_into_them()
    {
        var swimmer = GetPassenger(Controller.foregroundCanoe);
        var position = Controller.riverLanePositions[^1].Position with { X = 2 };
        AddObstacle(Controller.rapidsRiverObstacle, position);

        play.Drag(swimmer.Name, position.Add(y: 1.5f), holdSeconds: .3f)
            .WaitUntil(() => swimmer.characterState == RiverSwimmer.CharacterState.Rapids, timeout: 4);
        float x = swimmer.Transform.Position.X;
        play.Wait(.5f);

        Assert.True(swimmer.Transform.Position.X > x + .3f);
        play.Tap(swimmer.Name).WaitUntil(swimmer.IsInCanoe, timeout: 3);
    }

    static CanoeAdventureCharacter GetPassenger(CanoeController canoe) => (CanoeAdventureCharacter)canoe.canoeSnapPegs[0].AttachedItem!;

    static SceneObject AddObstacle(RiverObstacle template, Vector3 position) =>
        template.Object.Copy(parent: null, position, template.Transform.Rotation, isActive: true);

    static SceneObject AddRock(int lane, float x)
    {
        var rock = AddObstacle(Controller.riverRockObstacles[0], Controller.riverLanePositions[lane].Position with { X = x });
        rock.Require<RiverObstacle>().SetActiveLane(lane);
        return rock;
    }

    /// <summary>Places a finger on the side of a canoe, below the figures.</summary>
    TestFinger TouchHull(CanoeController canoe) => play.Touch(canoe.Transform.Position.Add(y: .05f, z: -.3f));

    void DropIntoRiver(CanoeAdventureCharacter figure)
    {
        var besideCanoes = play.GetTouchPoint("Right arrow") * new Vector2(.75f, 1);
        play.Touch(figure.Name).MoveTo(besideCanoes).Lift();
    }
}
