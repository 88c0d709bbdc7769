namespace Mobbi.OnTheRoad.Tests;

public sealed class BridgeTests
{
    /// <summary>Height of the gap in the bridge, in brick layers.</summary>
    const int GapLayers = 3;

    readonly PlaySession play;

    public BridgeTests()
    {
        OnTheRoadSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("OnTheRoad/Bridge")).Wait(6);
        Game.brickBuilding.Reset();
        play.Wait(.1f);
    }

    static BB_SceneController Game => BB_SceneController.Instance;

    static BB_BrickBuilding Bridge => Game.brickBuilding;

    static bool CanCallBulldozer => Game.bulldozerButton.Object.IsActive;

    [Fact]
    public void Bricks_only_count_up_to_the_level_of_the_road()
    {
        AddBrick(layer: 0);
        AddBrick(layer: 1);
        Assert.Equal(0, Bridge.PercentageFilled);

        // The upper half of this brick protrudes above the road.
        AddBrick(layer: 2, offset: Grid.LayerHeight);
        Assert.InRange(Bridge.PercentageFilled, 49, 53);
    }

    [Fact]
    public void A_brick_outside_the_gap_fills_no_part_of_it()
    {
        var brick = (BB_KiroBrick)AddBrick(layer: 2);
        var corner = Bridge.bridgeCollider.Max;

        Assert.Equal(0, brick.GetVolumeIn(new(corner + Vector3.One, corner + 2 * Vector3.One)));
    }

    [Fact]
    public void The_bulldozer_can_only_be_called_while_the_gap_is_filled()
    {
        AddBrick(layer: 0);
        AddBrick(layer: 1);
        var topBrick = AddBrick(layer: 2);
        Assert.True(CanCallBulldozer);

        Bridge.ReleaseBrick(topBrick);
        Assert.False(CanCallBulldozer);
    }

    [Fact]
    public void Leaving_while_the_bulldozer_is_on_the_bridge_opens_the_gap_again()
    {
        LeaveAndReturnDuringCrossing();

        Assert.False(Game.IsCrossing || Game.roadFill.IsActive || Game.bulldozer.Object.IsActive);
        Assert.Equal(0, Bridge.PercentageFilled);
    }

    [Fact]
    public void Leaving_while_the_bulldozer_is_on_the_bridge_brings_the_next_car()
    {
        var previousCar = Game.CurrentCar;

        LeaveAndReturnDuringCrossing();

        Assert.NotSame(previousCar, Game.CurrentCar);
        Assert.True(Game.canvasDispenser.Object.IsActive);
    }

    void LeaveAndReturnDuringCrossing()
    {
        for (int layer = 0; layer < GapLayers; layer++) AddBrick(layer);
        Game.HandleTouchedBulldozerButton();
        play.Wait(4);
        Assert.True(Game.roadFill.IsActive);
        play.LeaveAndReturn(Game);
        play.Wait(4);
    }

    [Fact]
    public void No_object_covers_the_confetti_cannons()
    {
        var cameraPosition = Camera.GetCameraOf(Game).Transform.Position;

        Assert.All([Game.confetti.confettiLeft, Game.confetti.confettiCenter, Game.confetti.confettiRight], cannon =>
            Assert.Null(Toybox.Physics.LineCast(cameraPosition, cannon.Transform.Position)));
    }

    [Fact]
    public void A_brick_released_in_front_of_a_fossil_falls_past_it_into_the_river()
    {
        play.Drag("Brick menu item", play.Find("Ammonite").Transform.Position.Add(y: 1)).Wait(2);

        Assert.Equal(0, Bridge.LooseBricks.Single().Transform.Position.Y, tolerance: .1f);
    }

    [Fact]
    public void A_brick_placed_in_a_hurry_also_clicks()
    {
        AddBrick(layer: 0);
        play.Wait(.05f);

        Assert.True(Bridge.aSource!.IsPlaying);
    }

    /// <summary>Adds a brick that is as wide as the gap in the bridge.</summary>
    /// <param name="layer">Zero-based index of the brick's layer, from the bottom up.</param>
    /// <param name="offset">Vertical offset of the brick from its layer, in units. Positive upward.</param>
    static KiroBrick AddBrick(int layer, float offset = 0)
    {
        var brick = Game.Menu.Buttons[^1].RespawnFirstBrick(Game.firstBrickFinalPosition);
        float bottomLayerY = Bridge.AnchoredKiroBricks[0].Transform.Position.Y + Grid.LayerHeight;
        brick.Transform.Position = new(0, bottomLayerY + layer * Grid.BrickHeight + offset, 0);
        brick.SnapBrick();
        return brick;
    }
}
