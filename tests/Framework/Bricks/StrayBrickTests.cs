using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

public sealed class StrayBrickTests : BlueprintFixture
{
    [Fact]
    public void Brick_that_has_slipped_out_of_the_model_can_be_played_with_again()
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", SecondColumn, FirstRow);
        yard.DragAndRelease("Red 2", ThirdColumn, FirstRow);
        Brick("Red 2").Transform.Position = new(.5f, -4, 0);
        yard.DragAndRelease("Yellow 1", SecondColumn, SecondRow);
        yard.Wait(2);
        Assert.Equal(BlueprintTestScene.FrontZ, Brick("Red 2").Transform.Position.Z, 1e-3f);

        yard.Play.Tap("Red 2").Wait(1.2f);
        Assert.True(Brick("Red 2").IsLocked);
    }

    [Fact]
    public void Brick_outside_the_view_returns_from_above()
    {
        yard.Explode();
        Brick("Red 1").Transform.Position = new(9, 0, BlueprintTestScene.FrontZ);
        yard.Wait(.1f);
        Assert.Equal("bang", yard.TakeEvents());
        Assert.InRange(Brick("Red 1").Transform.Position.X, -4, 4);

        yard.Wait(2);
        Assert.True(Brick("Red 1") is { Interactable: true, IsAlive: true });
    }

    [Fact]
    public void Brick_that_is_released_behind_a_panel_returns_from_above()
    {
        yard.Explode();
        yard.Controller.IsPanelEverywhere = true;
        yard.DragAndRelease("Red 2", SecondColumn, FirstRow);
        yard.Controller.IsPanelEverywhere = false;
        Assert.Equal("bang", yard.TakeEvents());
        Assert.Equal(["Base"], yard.BrickYard.AnchoredNames);

        yard.Wait(2).DragAndRelease("Red 2", SecondColumn, FirstRow);
        Assert.True(Brick("Red 2").IsLocked);
    }

    [Fact]
    public void Returning_brick_that_snaps_to_the_building_in_flight_stays_there()
    {
        yard.Explode();
        Brick("Red 1").OffScreen();
        yard.Wait(.1f);

        Brick("Red 1").Transform.Position = new(ThirdColumn, FirstRow, 0);
        Brick("Red 1").SnapBrick();
        yard.Wait(.5f);

        Assert.False(Brick("Red 1").Rigidbody!.IsDynamic);
    }
}
