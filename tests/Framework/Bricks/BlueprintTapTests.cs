using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

public sealed class BlueprintTapTests : BlueprintFixture
{
    public BlueprintTapTests() => yard.Explode();

    [Fact]
    public void Taps_rebuild_the_model()
    {
        RebuildWithTaps();

        Assert.Equal("tap, tap, tap, tap, complete, hurray", yard.TakeEvents());
    }

    [Fact]
    public void Tapped_brick_that_does_not_fit_stays_in_its_place()
    {
        var startPosition = Brick("Yellow 1").Transform.Position;

        yard.Play.Tap("Yellow 1").Wait(1);

        Assert.Equal(startPosition.X, Brick("Yellow 1").Transform.Position.X, .02f);
        Assert.Equal("", yard.TakeEvents());
    }

    [Fact]
    public void Only_one_brick_flies_at_a_time()
    {
        yard.Play.Tap("Red 2").Tap("Red 1");
        Assert.True(Brick("Red 1").Rigidbody!.IsDynamic);

        yard.Wait(FlightSeconds);
        Assert.True(Brick("Red 2").IsLocked);
        Assert.False(Brick("Red 1").IsLocked);

        yard.Play.Tap("Red 1").Wait(FlightSeconds);
        Assert.True(Brick("Red 1").IsLocked);
        Assert.Equal("tap, tap", yard.TakeEvents());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Tap_with_a_slipping_finger_leaves_a_brick_connected_or_loose_while_another_one_flies(bool isConnected)
    {
        yard.Play.Tap("Red 1").Wait(FlightSeconds).Tap("Red 2").Wait(FlightSeconds);
        if (isConnected) yard.Snap("Yellow 2", FourthColumn, FirstRow);
        var position = yard.Play.GetTouchPoint("Yellow 2");

        yard.Play.Tap("Yellow 1").Touch(position).MoveTo(position + new Vector2(15, 0), seconds: .1f).Lift();
        Assert.Same(Brick("Yellow 1"), Model.TappedBlock);
        yard.Wait(2);

        var building = BrickBuilding.Instance;
        Assert.Equal(isConnected, Brick("Yellow 2").IsClicked);
        Assert.Equal(isConnected, building.AnchoredKiroBricks.Contains(Brick("Yellow 2")));
        Assert.Equal(!isConnected, building.LooseBricks.Contains(Brick("Yellow 2")));
    }

    [Fact]
    public void Repeated_taps_do_not_delay_a_flying_brick()
    {
        for (float time = 0; time < FlightSeconds; time += .2f)
            yard.Play.Tap("Red 2").Wait(.1f);

        Assert.True(Brick("Red 2").IsLocked);
        Assert.Equal("tap", yard.TakeEvents());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(5)]
    public void Taps_rebuild_the_model_after_random_touches(int seed)
    {
        yard.Play.TouchRandomly(new TouchFuzzer(seed), seconds: 20).Wait(6);
        RemoveMisplacedBricks();
        Assert.False(Model.IsBuildComplete);

        TapFittingBricks();
        Assert.True(Model.IsBuildComplete);
    }

    [Fact]
    public void Tapped_brick_only_hops_while_another_brick_occupies_its_position()
    {
        yard.DragAndRelease("Red 1", SecondColumn, FirstRow);
        yard.DragAndRelease("Yellow 1", ThirdColumn, FirstRow);
        var previous = Brick("Red 2").Transform.Position;
        yard.Play.Tap("Red 2").Wait(.3f);
        Assert.True(Brick("Red 2").Transform.Position.Y > previous.Y + .2f);

        yard.Wait(1.5f);
        Assert.Equal(previous.Y, Brick("Red 2").Transform.Position.Y, .05f);
        Assert.False(Brick("Red 2").IsClicked);
        Assert.Null(Model.TappedBlock);

        yard.RemoveFromBuilding("Yellow 1");
        yard.Play.Tap("Red 2").Wait(1);
        Assert.True(Brick("Red 2").IsLocked);
    }

    [Fact]
    public void Tapped_brick_falls_if_another_brick_takes_its_position_during_the_flight()
    {
        yard.DragAndRelease("Red 1", SecondColumn, FirstRow);
        yard.DragAndRelease("Red 2", SecondColumn, SecondRow);
        yard.Play.Tap("Red 2").Wait(.1f);
        Assert.Equal(Brick("Red 2"), Model.TappedBlock);

        yard.Snap("Yellow 1", ThirdColumn, FirstRow);
        yard.Wait(2);
        Assert.Equal([Brick("Red 1"), Brick("Yellow 1")], BrickBuilding.Instance.AnchoredKiroBricks.Skip(1));

        yard.RemoveFromBuilding("Yellow 1");
        yard.Play.Tap("Red 2").Wait(1);
        Assert.True(Brick("Red 2").IsLocked);
    }

    [Fact]
    public void Flying_brick_locks_although_it_is_tapped_again_and_another_position_comes_next()
    {
        yard.DragAndRelease("Red 1", SecondColumn, FirstRow);
        yard.DragAndRelease("Red 2", ThirdColumn, FirstRow);
        yard.Play.Tap("Yellow 1").Wait(.1f);
        Model.RemoveBricks(Brick("Red 2"));
        yard.Play.Tap("Yellow 1");
        Assert.Same(Brick("Yellow 1"), Model.TappedBlock);

        yard.Wait(FlightSeconds);
        Assert.True(Brick("Yellow 1") is { IsLocked: true, Rigidbody.IsDynamic: false });
    }
    // Takes all misplaced bricks off the building, beginning at the top.
    void RemoveMisplacedBricks()
    {
        while (Model.buildComponenets.FirstOrDefault(IsMisplacedOnTop) is { } brick) yard.RemoveFromBuilding(brick.Name);

        static bool IsMisplacedOnTop(FreeBuildKiroBrick brick) => brick.IsClicked && !brick.IsLocked && brick.IsTopBrick();
    }

    // Taps bricks that fit the next position until the model is complete. Gives up after two attempts per brick.
    void TapFittingBricks()
    {
        for (int i = 0; i < 2 * Model.buildComponenets.Length && !Model.IsBuildComplete; i++)
        {
            var nextBrick = Model.buildComponenets.FirstOrDefault(Model.CorrectTapOption);
            if (nextBrick is not null) yard.Play.Tap(nextBrick.Name);
            yard.Wait(3);
        }
    }
}
