using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

public sealed class BlueprintTapTests : BlueprintFixture
{
    [Fact]
    public void Taps_rebuild_the_model_and_taps_on_bricks_that_do_not_fit_have_no_effect()
    {
        yard.Explode();
        var startPosition = Brick("Yellow 1").Transform.Position;
        yard.Play.Tap("Yellow 1").Wait(1);
        Assert.Equal(startPosition.X, Brick("Yellow 1").Transform.Position.X, .02f);
        Assert.Equal("", yard.TakeEvents());

        // Only one brick flies at a time, and taps on other bricks have no effect during the flight.
        yard.Play.Tap("Red 2").Tap("Red 1");
        Assert.True(Brick("Red 1").Rigidbody!.IsDynamic);

        yard.Wait(1.2f);
        Assert.True(Brick("Red 2").IsLocked);

        foreach (string name in new[] { "Red 1", "Yellow 2", "Yellow 1" })
        {
            yard.Play.Tap(name).Wait(1.2f);
            Assert.True(Brick(name).IsLocked);
        }
        Assert.Equal("tap, tap, tap, tap, complete, hurray", yard.TakeEvents());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(5)]
    public void Taps_rebuild_the_model_after_random_touches(int seed)
    {
        yard.Explode();
        Pointers.Simulator = new TouchFuzzer(seed);
        yard.Wait(20);
        Pointers.Simulator = null;
        Pointers.CancelAll();
        World.SetFocus(true);
        yard.Wait(6);
        // Takes all misplaced bricks off the building, beginning at the top.
        while (Model.buildComponenets.FirstOrDefault(IsMisplacedOnTop) is { } misplacedBrick) yard.RemoveFromBuilding(misplacedBrick.Name);
        Assert.False(Model.IsBuildComplete);

        for (int i = 0; i < 8 && !Model.IsBuildComplete; i++)
        {
            var nextBrick = Model.buildComponenets.FirstOrDefault(Model.CorrectTapOption);
            if (nextBrick is not null) yard.Play.Tap(nextBrick.Name);
            yard.Wait(3);
        }
        Assert.True(Model.IsBuildComplete);

        static bool IsMisplacedOnTop(FreeBuildKiroBrick brick) => brick.IsClicked && !brick.IsLocked && brick.IsTopBrick();
    }

    [Fact]
    public void Tapped_brick_only_hops_while_another_brick_occupies_its_position()
    {
        yard.Explode();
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
        yard.Explode();
        yard.DragAndRelease("Red 1", SecondColumn, FirstRow);
        yard.DragAndRelease("Red 2", SecondColumn, SecondRow);
        yard.Play.Tap("Red 2").Wait(.1f);
        Assert.Equal(Brick("Red 2"), Model.TappedBlock);

        Brick("Yellow 1").Rigidbody!.IsDynamic = false;
        Brick("Yellow 1").Transform.Position = new(ThirdColumn, FirstRow, 0);
        Brick("Yellow 1").SnapBrick();
        yard.Wait(2);
        Assert.Equal([Brick("Red 1"), Brick("Yellow 1")], BrickBuilding.Instance.AnchoredKiroBricks.Skip(1));

        yard.RemoveFromBuilding("Yellow 1");
        yard.Play.Tap("Red 2").Wait(1);
        Assert.True(Brick("Red 2").IsLocked);
    }

    [Fact]
    public void Flying_brick_locks_although_it_is_tapped_again_and_another_position_comes_next()
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", SecondColumn, FirstRow);
        yard.DragAndRelease("Red 2", ThirdColumn, FirstRow);
        yard.Play.Tap("Yellow 1").Wait(.1f);
        Model.RemoveBricks(Brick("Red 2"));
        yard.Play.Tap("Yellow 1");
        Assert.Same(Brick("Yellow 1"), Model.TappedBlock);

        yard.Wait(1.2f);
        Assert.True(Brick("Yellow 1") is { IsLocked: true, Rigidbody.IsDynamic: false });
    }
}
