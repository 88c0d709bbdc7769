namespace Mobbi.FireRescue.Tests;

public sealed class HoseTests
{
    readonly PlaySession play;
    readonly WhoseHoseSceneController game;

    public HoseTests()
    {
        FireRescueSet.Register();
        play = PlaySession.Open(PlaySet.EntrySceneFor("FireRescue/Hose")).Run(.1f);
        game = WhoseHoseSceneController.Instance!;
        // The demonstration has laid the first three bricks.
        play.Run(5);
    }

    WhoseHoseSystem Board => game.game;

    [Fact]
    public void Sleepers_never_bar_the_way_to_an_outlet()
    {
        for (int i = 0; i < 300; i++)
        {
            Board.StartNewLevel(9, setInteractive: true);
            play.Run(.2f);
            Assert.Equal(WhoseHoseSystem.MaxObstacles, Board.brickGrid.Count(static brick => brick.IsObstacle));
            HashSet<WhoseHoseBrick> reached = [Board.startBrick];
            while (Board.brickGrid.Find(brick => !brick.IsObstacle && !reached.Contains(brick)
                && reached.Any(brick.IsAdjacentTo)) is { } next)
                reached.Add(next);
            Assert.All(Board.endBricks, end => Assert.Contains(end, reached));
        }
    }

    [Fact]
    public void Hints_are_seen_before_the_head_of_the_hose()
    {
        float front = play.Find<HoseHead>("Head of the hose").look.Bounds.Min.Z;

        Assert.All(Board.brickGrid, brick => Assert.True(brick.flashParticles.Transform.Position.Z < front));
    }

    [Fact]
    public void The_hose_follows_a_finger_from_brick_to_brick_and_is_taken_up_on_the_way_back()
    {
        int pointerId = play.Press(PixelAt(2, 3));
        play.Move(pointerId, PixelAt(3, 3), .2f).Move(pointerId, PixelAt(3, 5), .3f);
        Assert.Equal([(0, 3), (1, 3), (2, 3), (3, 3), (3, 4), (3, 5)], Hose());

        play.Move(pointerId, PixelAt(3, 3), .3f);
        Assert.Equal([(0, 3), (1, 3), (2, 3), (3, 3)], Hose());

        // Two bricks further on, no hose follows; it goes on where the finger comes back.
        play.Move(pointerId, PixelAt(5, 5), 0).Run(.1f);
        Assert.Equal((3, 3), Hose()[^1]);
        play.Move(pointerId, PixelAt(4, 3), 0).Release(pointerId).Run(.1f);
        Assert.Equal((4, 3), Hose()[^1]);
    }

    [Fact]
    public void A_tap_lets_the_hose_creep_along_the_row_and_then_the_column_up_to_what_is_in_the_way()
    {
        Board.GetBrickFromGrid(4, 1)!.SetAsObstacle(Sleepers.All[0]);

        play.Tap(PixelAt(4, 0)).Run(1.5f);

        Assert.Equal([(0, 3), (1, 3), (2, 3), (3, 3), (4, 3), (4, 2)], Hose());
    }

    [Fact]
    public void A_sleeper_wakes_for_a_moment_and_leaves_nothing_behind_when_it_goes()
    {
        var brick = Board.GetBrickFromGrid(4, 1)!;
        var sleeper = Sleepers.All[1];
        brick.SetAsObstacle(sleeper);

        play.Tap(PixelAt(4, 1)).Run(.1f);
        Assert.Equal(sleeper.Awake, brick.piece.Model);
        play.Run(2);
        Assert.Equal(sleeper.Asleep, brick.piece.Model);

        brick.Nudge();
        Board.StartNewLevel(0, setInteractive: true);
        play.Run(3);
        Assert.False(brick.piece.IsEnabled);
    }

    [Fact]
    public void The_firemans_own_nozzle_wets_him_for_a_moment_and_the_hose_is_rolled_up_for_another_try()
    {
        var wet = game.fireman;
        play.Tap(PixelAt(0, 3)).Run(1).Tap(PixelAt(0, 6)).RunUntil(() => Board.IsComplete);

        play.RunUntil(() => wet.CurrentState is Tottle.States.LaughingState, 2).RunUntil(() => !Board.IsComplete, 3).Run(.2f);

        Assert.Empty(Hose());
        Assert.False(WhoseHoseSceneController.HasOnboarded);
    }

    [Fact]
    public void A_flower_grows_to_its_last_piece_under_water_and_begins_anew_in_another_colour()
    {
        var flower = game.flower;
        flower.Init();
        var first = flower.flowerBits[0].Color;

        for (int i = 0; i < 400; i++) flower.HandleHitByWater();
        Assert.All(flower.flowerBits, static bit => Assert.True(bit.Object.IsActive));

        flower.Init();
        Assert.Equal([true, false, false, false], flower.flowerBits.Select(static bit => bit.Object.IsActive));
        Assert.NotEqual(first, flower.flowerBits[0].Color);
    }

    (int, int)[] Hose() => [.. Board.Hose.Select(static brick => brick.GridPosition)];

    Vector2 PixelAt(int x, int y) => Camera.Main!.ToScreen(Board.GetBrickFromGrid(x, y)!.Transform.Position).AsVector2();
}
