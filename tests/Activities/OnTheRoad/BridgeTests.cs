namespace Mobbi.OnTheRoad.Tests;

public sealed class BridgeTests
{
    readonly PlaySession play;

    public BridgeTests()
    {
        OnTheRoadSet.Register();
        play = PlaySession.Open(PlaySet.GetEntryScene("OnTheRoad/Bridge")).Wait(6);
        Game.brickBuilding.Reset();
        play.Wait(.1f);
    }

    static BB_SceneController Game => BB_SceneController.Instance;

    static BB_BrickBuilding Bridge => Game.brickBuilding;

    bool CanCallBulldozer => Game.bulldozerButton.Object.IsActive;

    [Fact]
    public void Bricks_count_up_to_the_level_of_the_road_and_the_bulldozer_can_be_called_from_four_fifths_on()
    {
        var gap = Bridge.bridgeCollider;
        AddBrick(0);
        AddBrick(1);
        Assert.Equal(0, Bridge.PercentageFilled);
        // The upper half of this brick protrudes above the road.
        var high = AddBrick(2, offset: Grid.LayerHeight);
        Assert.InRange(Bridge.PercentageFilled, 49, 53);
        Bridge.ReleaseBrick(high);
        high = AddBrick(2);
        Assert.True(CanCallBulldozer);
        Bridge.ReleaseBrick(high);
        Assert.False(CanCallBulldozer);
        Assert.Equal(0, ((BB_KiroBrick)high).GetVolumeIn(new(gap.Max + Vector3.One, gap.Max + 2 * Vector3.One)));
    }

    [Fact]
    public void Leaving_while_the_bulldozer_is_on_the_bridge_opens_the_gap_again_and_brings_the_next_car()
    {
        for (int layer = 0; layer < 3; layer++) AddBrick(layer);
        var car = Game.CurrentCar;
        Game.HandleTouchedBulldozerButton();
        play.Wait(4);
        Assert.True(Game.roadFill.IsActive);
        Game.HandleTransitionAway();
        Game.HandleTransitionIn();
        Game.HandleTransitionInComplete();
        play.Wait(4);

        Assert.False(Game.IsCrossing || Game.roadFill.IsActive || Game.bulldozer.Object.IsActive);
        Assert.NotSame(car, Game.CurrentCar);
        Assert.Equal(0, Bridge.PercentageFilled);
        Assert.True(Game.canvasDispenser.Object.IsActive);
    }

    [Fact]
    public void No_object_covers_the_confetti_cannons()
    {
        var cameraPosition = Camera.GetCameraOf(Game).Transform.Position;
        Assert.All([Game.confetti.confettiLeft, Game.confetti.confettiCenter, Game.confetti.confettiRight], cannon =>
            Assert.Null(Toybox.Physics.LineCast(cameraPosition, cannon.Transform.Position)));
    }

    [Fact]
    public void A_brick_placed_in_a_hurry_also_clicks()
    {
        AddBrick(0);
        play.Wait(.05f);
        Assert.True(Bridge.aSource!.IsPlaying);
    }

    /// <summary>Adds a brick as wide as the gap.</summary>
    KiroBrick AddBrick(int layer, float offset = 0)
    {
        var brick = Game.Menu.Buttons[^1].RespawnFirstBrick(Game.firstBrickFinalPosition);
        brick.Transform.Position =
            new(0, Bridge.AnchoredKiroBricks[0].Transform.Position.Y + Grid.LayerHeight + layer * Grid.BrickHeight + offset, 0);
        brick.SnapBrick();
        return brick;
    }
}
