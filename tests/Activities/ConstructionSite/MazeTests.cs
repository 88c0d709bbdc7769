using Mobbi.Mazes;

namespace Mobbi.ConstructionSite.Tests;

public sealed class MazeTests
{
    readonly PlaySession play;
    readonly MazeController game;

    public MazeTests() => (play, game) = TestScene.Open<MazeController>("Maze");

    [Fact]
    public void Large_decorations_replace_wall_tiles_and_leave_the_road_free()
    {
        const int MinLargeDecorations = 8;
        const int MaxLargeDecorations = 48;
        int largeDecorations = 0;
        for (int maze = 0; maze < 8; maze++)
        {
            StartMaze(vehicleIndex: maze % 3);
            var walls = game.board.WallPieces.Select(static wall => (wall.Cell.X, wall.Cell.Y)).ToHashSet();
            var coveredCells = game.board.WallPieces.SelectMany(GetCoveredCells).ToList();
            largeDecorations += game.board.WallPieces.Count(static wall => GetDecorationSize(wall) > 1);
            Assert.Equal(walls.Count, coveredCells.Count);
            Assert.Equal(walls, coveredCells.ToHashSet());
            FinishMaze();
        }
        Assert.InRange(largeDecorations, MinLargeDecorations, MaxLargeDecorations);
    }

    [Fact]
    public void The_chosen_vehicle_enters_the_maze_sideways()
    {
        for (int vehicle = 0; vehicle < 3; vehicle++)
        {
            var player = StartMaze(vehicle);
            Assert.Same(game.selectionScreenContainer.buttons[vehicle].Get<UiImage>()!.Texture, player.Sprite);
            FinishMaze();
        }
    }

    [Fact]
    public void The_vehicle_turns_in_its_direction_of_travel()
    {
        HashSet<Texture?> sprites = [];
        // The first mazes have no bends, so only the sprites from the third maze are checked.
        for (int maze = 0; maze < 3; maze++)
        {
            sprites = DriveToGoal(StartMaze(vehicleIndex: maze));
            FinishMaze();
        }
        Assert.Equal(2, sprites.Count);
    }

    // Drives the vehicle to the goal, and returns all sprites that it has used on the way.
    HashSet<Texture?> DriveToGoal(MobbiDraggableMazePiece player)
    {
        HashSet<Texture?> sprites = [];
        while (game.board.GetNextStep() is { } next)
        {
            player.TryMoveToMazePiece(next);
            play.Wait(.6f);
            sprites.Add(player.Sprite);
        }
        return sprites;
    }

    [Fact]
    public void A_vehicle_released_between_two_cells_rolls_back_without_turning_round()
    {
        var player = StartMaze(vehicleIndex: 1);
        foreach (float seconds in (float[])[.31f, .33f, .35f])
        {
            play.Hold("Right button", seconds).Wait(.6f);
            Assert.Equal(1, player.Transform.Children[0].LocalScale.X);
        }
    }

    [Fact]
    public void A_vehicle_released_over_the_goal_has_arrived()
    {
        var player = StartMaze(vehicleIndex: 1);
        var lastTile = game.board.PathPieces.MaxBy(static tile => tile.Cell.X)!;
        var grip = play.GetTouchPoint("PlayerPiece");
        var finger = play.Touch(grip).MoveTo(grip + GetPixel(lastTile) - GetPixel(player), seconds: 2).Wait(.2f);
        Assert.Equal(lastTile.Cell, player.Cell);
        Assert.True(game.IsPlaying);
        finger.Lift().Wait(.5f);
        Assert.False(game.IsPlaying);

        static Vector2 GetPixel(MobbiMazePiece piece) => TestScene.GetPixel(piece.Transform.Position);
    }

    [Theory, InlineData(.6f), InlineData(-.6f)]
    public void The_vehicle_can_also_be_dragged_by_parts_that_are_drawn_over_the_walls(float cellsAboveMiddle)
    {
        var player = StartMaze(vehicleIndex: 0);
        var grip = TestScene.GetPixel(player.ImageTransform.Transform.Position.Add(y: cellsAboveMiddle));

        play.Touch(grip).MoveTo(grip.Add(x: 150)).Lift().Wait(.5f);

        Assert.True(player.Cell.X > 0);
    }

    [Fact]
    public void Walls_still_stop_the_vehicle_after_a_drag_in_a_narrow_window()
    {
        Screen.Resize(960, 720);
        var player = StartMaze(vehicleIndex: 0);
        var cell = player.Cell;
        var grip = play.GetTouchPoint("PlayerPiece");

        play.Touch(grip).MoveTo(grip.Add(x: 20)).Wait(1.5f).Lift().Wait(.5f).Tap("Down button").Wait(.8f);

        Assert.Equal(cell, player.Cell);
    }

    [Fact]
    public void A_tap_just_beside_an_arrow_button_moves_the_vehicle()
    {
        var player = StartMaze(vehicleIndex: 0);

        play.Tap(play.GetTouchPoint("Right button") - new Vector2(0, 55)).Wait(.8f);

        Assert.Equal(1, player.Cell.X);
    }

    [Fact]
    public void The_goal_and_the_road_respond_to_taps_even_if_the_vehicle_does_not_drive_there()
    {
        StartMaze(vehicleIndex: 0);
        var goal = game.board.Target;
        var tile = game.board.PathPieces.MinBy(static tile => tile.Cell.X)!;

        TapImage(goal);
        Assert.NotEqual(0, goal.Rotation.Z);
        // The vehicle is now on its way to the goal, and ignores other tiles.
        TapImage(tile);
        Assert.True(tile.Color.Alpha > 0);

        play.Wait(.6f);
        Assert.Equal(0, tile.Color.Alpha);

        void TapImage(MobbiMazePiece piece) => play.Tap(piece.ImageTransform.Transform.Position).Wait(.05f);
    }

    /// <summary>Chooses a vehicle in the maze game, and waits until the player can move it. Returns the vehicle in the maze.</summary>
    MobbiDraggableMazePiece StartMaze(int vehicleIndex)
    {
        var screen = game.selectionScreenContainer;
        screen.HandleButtonClick(screen.buttons[vehicleIndex]);
        var player = game.board.Player;
        play.WaitUntil(() => game.IsPlaying).WaitUntil(() => player.IsInteractable).Wait(3);
        return player;
    }

    void FinishMaze()
    {
        game.board.Player.TriggerCollisionEvent(game.board.Target.Transform);
        play.WaitUntil(() => game.selectionScreenContainer.Object.IsActive);
    }

    /// <summary>Returns the size of a wall tile's decoration, in tiles. 0 if the decoration of another tile covers this one.</summary>
    static int GetDecorationSize(MobbiMazePiece wall)
    {
        var decoration = wall.ImageTransform.Transform.Parent!;
        return decoration.Object.IsActive ? (int)decoration.LocalScale.X : 0;
    }

    static IEnumerable<(int X, int Y)> GetCoveredCells(MobbiMazePiece wall)
    {
        int size = GetDecorationSize(wall);
        for (int y = 0; y < size; y++)
            for (int x = 0; x < size; x++) yield return (wall.Cell.X + x, wall.Cell.Y + y);
    }
}
