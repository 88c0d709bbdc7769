using static Mobbi.FamilyCamping.CanoeController;

namespace Mobbi.FamilyCamping.Tests;

public sealed class CanoesTests
{
    readonly PlaySession play = Trip.ArriveAt("Canoes");

    public CanoesTests()
    {
        foreach (var figure in River.canoeAdventureCharacters)
        {
            Assert.False(River.IsParalaxingEnabled);
            play.Tap(figure.Name).WaitUntil(figure.IsInCanoe, atMost: 3);
        }
        play.Wait(2.2f);
    }

    static CanoeAdventureController River => CanoeAdventureController.Instance!;

    [Fact]
    public void The_river_flows_when_all_figures_are_aboard_and_also_after_the_player_returns()
    {
        Assert.True(River.IsParalaxingEnabled);

        play.LeaveAndReturn();

        Assert.True(River.IsParalaxingEnabled);
        play.WaitUntil(static () => River.Object.Scene.FindAll<RiverFish>().Any(static fish => fish.Object.IsActive), atMost: 15);
    }

    [Fact]
    public void The_river_stops_while_a_figure_is_overboard()
    {
        var swimmer = (CanoeAdventureCharacter)River.foregroundCanoe.canoeSnapPegs[0].AttachedItem!;
        int pointerId = play.Press(swimmer.Name);
        play.Move(pointerId, play.GetTouchPoint("Right arrow") * new Vector2(.75f, 1)).Release(pointerId)
            .WaitUntil(() => swimmer.IsSwimming, atMost: 2);
        Assert.False(River.IsParalaxingEnabled);

        play.Wait(1).Tap(swimmer.Name).WaitUntil(static () => River.IsBothCanoesFullyLoaded, atMost: 3);
    }

    [Fact]
    public void A_canoe_passes_over_a_turtle_that_dives_after_a_tap()
    {
        var canoe = River.foregroundCanoe;
        var template = River.turtleRiverObstacle;
        var turtle =
            template.Object.Copy(parent: null, canoe.Transform.Position.Add(x: 5, y: .1f), template.Transform.Rotation, isActive: true);
        turtle.Name = "Diver";

        play.Wait(.1f).Tap("Diver").WaitUntil(() =>
        {
            Assert.False(canoe.IsSpinningOut());
            return turtle.Transform.Position.X < canoe.Transform.Position.X;
        }, atMost: 6);
    }

    [Fact]
    public void Rapids_carry_a_canoe_ahead_and_it_glides_back_without_a_jump()
    {
        var canoe = River.foregroundCanoe;
        float rest = canoe.Transform.Position.X;
        float previousX = rest;
        float farthest = rest;
        var template = River.rapidsRiverObstacle;
        template.Object.Copy(parent: null, canoe.Transform.Position.Add(x: 3.5f), template.Transform.Rotation, isActive: true);
        play.WaitUntil(() => canoe.canoeState == CanoeState.Rapids, atMost: 6);

        play.WaitUntil(() =>
        {
            float x = canoe.Transform.Position.X;
            Assert.InRange(x - previousX, -.5f, .5f);
            previousX = x;
            farthest = MathF.Max(farthest, x);
            return canoe.IsIdle && x < rest + .5f;
        }, atMost: 15);

        Assert.True(farthest > rest + 4);
    }

    [Fact]
    public void Rapids_release_a_canoe_even_if_the_river_stops()
    {
        var canoe = River.foregroundCanoe;
        var template = River.rapidsRiverObstacle;
        template.Object.Copy(parent: null, canoe.Transform.Position.Add(x: 3.5f), template.Transform.Rotation, isActive: true);
        play.WaitUntil(() => canoe.canoeState == CanoeState.Rapids, atMost: 6);
        string swimmer = ((CanoeAdventureCharacter)River.backgroundCanoe.canoeSnapPegs[0].AttachedItem!).Name;
        int pointerId = play.Press(swimmer);
        play.Move(pointerId, play.GetTouchPoint("Right arrow") * new Vector2(.75f, 1)).Release(pointerId)
            .WaitUntil(() => canoe.IsIdle, atMost: 12);

        for (int frame = 0; frame < 600; frame++)
        {
            play.Wait(Time.FrameSeconds);
            Assert.True(canoe.IsIdle);
        }
    }

    [Fact]
    public void Rapids_release_a_canoe_at_the_edge_of_the_screen_when_the_river_stops()
    {
        var canoe = River.foregroundCanoe;
        var template = River.rapidsRiverObstacle;
        template.Object.Copy(parent: null, canoe.Transform.Position with { X = 5 }, template.Transform.Rotation, isActive: true);
        int pointerId = play.Press(canoe.Name);
        play.Move(pointerId, play.GetTouchPoint("Right arrow") - new Vector2(100, 100))
            .WaitUntil(() => canoe.canoeState == CanoeState.Rapids, atMost: 6);
        play.Release(pointerId);

        River.SetParallaxState(false);

        play.WaitUntil(() => canoe.IsIdle, atMost: 12);
    }

    [Fact]
    public void Rapids_carry_away_a_figure_that_is_dropped_into_them()
    {
        var swimmer = (CanoeAdventureCharacter)River.foregroundCanoe.canoeSnapPegs[0].AttachedItem!;
        var template = River.rapidsRiverObstacle;
        var position = River.riverLanePositions[^1].Position with { X = 2 };
        template.Object.Copy(parent: null, position, template.Transform.Rotation, isActive: true);

        play.Drag(swimmer.Name, position.Add(y: 1.5f), holdFor: .3f)
            .WaitUntil(() => swimmer.characterState == RiverSwimmer.CharacterState.Rapids, atMost: 4);
        float x = swimmer.Transform.Position.X;
        play.Wait(.5f);

        Assert.True(swimmer.Transform.Position.X > x + .3f);
        play.Tap(swimmer.Name).WaitUntil(swimmer.IsInCanoe, atMost: 3);
    }
}
