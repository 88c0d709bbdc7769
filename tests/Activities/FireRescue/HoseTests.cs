namespace Mobbi.FireRescue.Tests;

public sealed class HoseTests
{
    readonly PlaySession play;
    readonly WhoseHoseSceneController game;

    public HoseTests()
    {
        FireRescueSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("FireRescue/Hose")).Wait(.1f);
        game = WhoseHoseSceneController.Instance!;
        // Waits until the demonstration has placed the first three bricks of the hose.
        play.Wait(5);
    }

    WhoseHoseSystem Board => game.game;

    [Fact]
    public void Sleepers_never_block_the_way_to_an_outlet()
    {
        for (int i = 0; i < 300; i++)
        {
            Board.StartNewLevel(9, setInteractive: true);
            play.Wait(.2f);

            Assert.Equal(WhoseHoseSystem.MaxObstacles, Board.brickGrid.Count(static brick => brick.IsObstacle));
            var reachableBricks = FindReachableBricks();
            Assert.All(Board.endBricks, end => Assert.Contains(end, reachableBricks));
        }
    }

    [Fact]
    public void Hints_are_visible_in_front_of_the_hose()
    {
        float front = play.Find<HoseHead>("Hose head").modelRenderer.Bounds.Min.Z;

        Assert.All(Board.brickGrid, brick => Assert.True(brick.flashParticles.Transform.Position.Z < front));
    }

    [Fact]
    public void The_hose_follows_a_finger_from_brick_to_brick()
    {
        var finger = play.Touch(PixelAt(2, 3));

        finger.MoveTo(PixelAt(3, 3), seconds: .2f).MoveTo(PixelAt(3, 5), seconds: .3f);

        Assert.Equal([(0, 3), (1, 3), (2, 3), (3, 3), (3, 4), (3, 5)], GetHosePositions());
    }

    [Fact]
    public void The_nozzle_can_be_pulled_out_of_the_wall()
    {
        Board.StartNewLevel(0, setInteractive: true);
        play.Wait(1);
        var start = PixelAt(0, 3);
        float brickWidth = PixelAt(1, 3).X - start.X;

        foreach (float distance in (float[])[.45f, .6f, .9f, 1.2f])
        {
            Board.Clear(setInteractive: true);
            play.Wait(.5f);
            play.Touch(start with { X = start.X - distance * brickWidth }).MoveTo(PixelAt(2, 3), seconds: .4f).Lift();

            Assert.Equal([(0, 3), (1, 3), (2, 3)], GetHosePositions());
        }
    }

    [Fact]
    public void The_hose_is_rolled_up_when_the_finger_moves_back()
    {
        var finger = play.Touch(PixelAt(2, 3)).MoveTo(PixelAt(3, 3), seconds: .2f).MoveTo(PixelAt(3, 5), seconds: .3f);

        finger.MoveTo(PixelAt(3, 3), seconds: .3f);

        Assert.Equal([(0, 3), (1, 3), (2, 3), (3, 3)], GetHosePositions());
    }

    [Fact]
    public void The_hose_does_not_follow_a_jump_but_continues_when_the_finger_returns_to_an_adjacent_brick()
    {
        var finger = play.Touch(PixelAt(2, 3)).MoveTo(PixelAt(3, 3), seconds: .2f);

        finger.MoveTo(PixelAt(5, 5), seconds: 0).Wait(.1f);
        Assert.Equal((3, 3), GetHosePositions()[^1]);

        finger.MoveTo(PixelAt(4, 3), seconds: 0).Lift().Wait(.1f);
        Assert.Equal((4, 3), GetHosePositions()[^1]);
    }

    [Fact]
    public void A_tap_extends_the_hose_along_the_row_and_then_the_column_up_to_an_obstacle()
    {
        Board.GetBrickFromGrid(4, 1)!.SetAsObstacle(SleepingAnimals.All[0]);

        play.Tap(PixelAt(4, 0)).Wait(1.5f);

        Assert.Equal([(0, 3), (1, 3), (2, 3), (3, 3), (4, 3), (4, 2)], GetHosePositions());
    }

    [Fact]
    public void A_tapped_sleeper_wakes_for_a_moment()
    {
        var brick = Board.GetBrickFromGrid(4, 1)!;
        var sleeper = SleepingAnimals.All[1];
        brick.SetAsObstacle(sleeper);

        play.Tap(PixelAt(4, 1)).Wait(.1f);
        Assert.Equal(sleeper.Awake, brick.piece.Model);

        play.Wait(2);
        Assert.Equal(sleeper.Asleep, brick.piece.Model);
    }

    [Fact]
    public void A_sleeper_that_is_awake_at_the_end_of_a_level_disappears_with_the_others()
    {
        var brick = Board.GetBrickFromGrid(4, 1)!;
        brick.SetAsObstacle(SleepingAnimals.All[1]);
        brick.WakeBriefly();

        Board.StartNewLevel(0, setInteractive: true);
        play.Wait(3);

        Assert.False(brick.piece.IsEnabled);
    }

    [Fact]
    public void The_fireman_laughs_when_he_gets_wet_and_the_hose_is_rolled_up_for_another_try()
    {
        var fireman = game.fireman;
        play.Tap(PixelAt(0, 3)).Wait(1).Tap(PixelAt(0, 6)).WaitUntil(() => Board.IsComplete);

        play.WaitUntil(() => fireman.CurrentState is Tottle.States.LaughingState, timeout: 2)
            .WaitUntil(() => !Board.IsComplete, timeout: 3).Wait(.2f);

        Assert.Empty(GetHosePositions());
        Assert.False(WhoseHoseSceneController.HasOnboarded);
    }

    [Fact]
    public void A_watered_flower_grows_completely()
    {
        var flower = game.flower;
        flower.Init();

        WaterCompletely(flower);

        Assert.All(flower.flowerBits, static bit => Assert.True(bit.Object.IsActive));
    }

    [Fact]
    public void In_the_next_level_the_flower_starts_again_in_another_colour()
    {
        var flower = game.flower;
        flower.Init();
        var previousColour = flower.flowerBits[0].Color;
        WaterCompletely(flower);

        flower.Init();

        Assert.Equal([true, false, false, false], flower.flowerBits.Select(static bit => bit.Object.IsActive));
        Assert.NotEqual(previousColour, flower.flowerBits[0].Color);
    }

    static void WaterCompletely(WhoseHoseFlower flower)
    {
        for (int hit = 0; hit < 400; hit++) flower.HandleHitByWater();
    }

    HashSet<WhoseHoseBrick> FindReachableBricks()
    {
        HashSet<WhoseHoseBrick> reached = [Board.startBrick];
        while (FindNext() is { } next) reached.Add(next);
        return reached;

        WhoseHoseBrick? FindNext() =>
            Board.brickGrid.Find(brick => !brick.IsObstacle && !reached.Contains(brick) && reached.Any(brick.IsAdjacentTo));
    }

    (int, int)[] GetHosePositions() => [.. Board.Hose.Select(static brick => brick.GridPosition)];

    Vector2 PixelAt(int x, int y) => Camera.Main!.ToScreen(Board.GetBrickFromGrid(x, y)!.Transform.Position).AsVector2();
}
