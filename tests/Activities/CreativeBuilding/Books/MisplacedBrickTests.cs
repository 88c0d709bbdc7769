namespace Mobbi.CreativeBuilding.Tests;

/// <summary>Tests for misplaced bricks, which come off the model on their own.</summary>
public sealed class MisplacedBrickTests : BookTest
{
    [Fact]
    public void A_misplaced_brick_in_the_way_of_the_next_brick_comes_down_by_itself()
    {
        TakeModelApart();
        var belly = CurrentBlueprint.buildComponenets[0];
        var head = CurrentBlueprint.buildComponenets.First(static brick => brick.Name.Contains("head"));
        PlaceBrick(head, CurrentBlueprint.BrickPositions[0].Transform.Position);

        belly.Click();
        play.Wait(2);
        Assert.False(belly.IsLocked);

        play.WaitUntil(() => !BrickBuilding.Instance.AnchoredKiroBricks.Contains(head), timeout: 60).Wait(2);
        TapNextBrick();
        Assert.True(belly.IsLocked);
    }

    [Fact]
    public void A_tail_one_peg_off_comes_down_alone()
    {
        var duck = BuildDuckWithMisplacedBrick(static duck => duck.Tail, offset: Grid.PegSpacing);

        Assert.Equal([duck.Belly, duck.Back, duck.Head, duck.Hat], duck.LockedBricks);
        Assert.Contains(duck.Tail, BrickBuilding.Instance.LooseBricks);
        play.Wait(2);
        BuildModel();
    }

    [Fact]
    public void A_head_one_peg_off_comes_down_together_with_the_hat_on_top_of_it()
    {
        var duck = BuildDuckWithMisplacedBrick(static duck => duck.Head, offset: -Grid.PegSpacing);

        Assert.Equal([duck.Belly, duck.Back, duck.Tail], duck.LockedBricks);
        Assert.Contains(duck.Head, BrickBuilding.Instance.LooseBricks);
        play.Wait(2);
        BuildModel();
    }

    [Fact]
    public void A_brick_held_at_its_end_goes_to_the_gap_under_the_finger()
    {
        TakeModelApart();
        var duck = new DuckBricks(CurrentBlueprint.buildComponenets);
        TapNextBrick();
        var gap = CurrentBlueprint.BrickPositions[1].Transform.Position;
        var area = duck.Back.RequireInChildren<Renderer>().Bounds;
        Vector3 centre = area.Centre;
        float width = 2 * (area.Max.X - centre.X);

        play.Touch(centre.Add(x: .4f * width)).MoveTo(gap + (centre - duck.Back.Transform.Position).With(z: 0).Add(x: -.3f * width))
            .Wait(.3f).Lift().Wait(.5f);

        Assert.True(duck.Back.IsLocked);
    }

    /// <summary>Builds the duck with one brick shifted sideways, and waits until this brick has come off.</summary>
    /// <param name="offset">Offset of the misplaced brick from its correct position, in units. Positive to the right.</param>
    DuckBricks BuildDuckWithMisplacedBrick(Func<DuckBricks, FreeBuildKiroBrick> selectMisplacedBrick, float offset)
    {
        TakeModelApart();
        var duck = new DuckBricks(CurrentBlueprint.buildComponenets);
        var misplacedBrick = selectMisplacedBrick(duck);
        foreach (var (brick, spot) in duck.All.Zip(CurrentBlueprint.BrickPositions))
            PlaceBrick(brick, spot.Transform.Position.Add(x: brick == misplacedBrick ? offset : 0));
        Assert.False(Game.BuildComplete);

        play.Wait(5);
        return duck;
    }

    /// <summary>Bricks of the duck, the first model in the book, in building order.</summary>
    sealed record DuckBricks(FreeBuildKiroBrick[] All)
    {
        public FreeBuildKiroBrick Belly => All[0];

        public FreeBuildKiroBrick Back => All[1];

        public FreeBuildKiroBrick Tail => All[2];

        public FreeBuildKiroBrick Head => All[3];

        public FreeBuildKiroBrick Hat => All[4];

        public IEnumerable<FreeBuildKiroBrick> LockedBricks => All.Where(static brick => brick.IsLocked);
    }
}
