using Mobbi.Mazes;

namespace Mobbi.Cars.Tests;

public sealed class CarMazeTests
{
    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4)]
    public void The_players_own_car_is_offered(int seed)
    {
        CarSelector.SetPlayerDefinedCar(CarSelector.DriverType.BlueJacketMan, CarSelector.BaseType.Big_1_Aqua,
            CarSelector.TopType.SportsCar);
        var (_, game) = OpenSubScene("Cars/Maze", seed);
        var ownCar = game.dreamCarChoices.Single(static option => option.Car.Top == CarSelector.TopType.SportsCar);
        var offeredPictures = game.selectionScreenContainer.buttons.Select(static button => button.Get<UiImage>()!.Texture);
        Assert.Contains(ownCar.CarSprite, offeredPictures);
    }

    [Fact]
    public void The_tutorial_maze_waits_until_the_player_enters_the_scene()
    {
        OpenSubScene("Cars/Build", seed: 1);
        Assert.False(CarMazeController.HasOnboarded);
    }

    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Large_decorations_cover_four_wall_tiles_each_and_leave_the_road_free(int seed)
    {
        var board = StartMaze(seed).Game.board;

        var freeWallTiles = board.WallPieces.Select(GetTile).ToHashSet();
        var largeDecorations = board.WallPieces.Where(IsLarge).ToList();
        Assert.NotEmpty(largeDecorations);
        foreach (var (x, y) in largeDecorations.Select(GetTile))
        {
            // Each wall tile carries at most one decoration.
            foreach (var tile in new[] { (x, y), (x + 1, y), (x, y + 1), (x + 1, y + 1) }) Assert.True(freeWallTiles.Remove(tile));
        }

        static (int X, int Y) GetTile(MobbiMazePiece wall) => (wall.Cell.X, wall.Cell.Y);

        static bool IsLarge(MobbiMazePiece wall) => wall.ImageTransform.Transform.Parent!.LocalScale.X == 2;
    }

    [Fact]
    public void The_cup_stands_on_the_last_tile_of_the_road()
    {
        var goal = StartMaze().Game.board.Target;

        var image = goal.GetInChildren<UiImage>()!.Rect;
        float tileSize = goal.Require<UiRect>().Size.Y;
        float foot = image.AnchoredPosition.Y - image.Size.Y / 2;
        Assert.InRange(foot, -tileSize / 2, 0);
    }

    [Fact]
    public void Each_short_press_of_an_arrow_button_moves_the_car_by_one_cell()
    {
        const int LongestPressFrames = 15;
        var (play, game) = StartMaze();
        play.Wait(7);
        for (int frames = 2; frames <= LongestPressFrames; frames++)
        {
            var (button, step) = frames % 2 == 0 ? ("Drive Right", 1) : ("Drive Left", -1);
            int column = game.board.Player.Cell.X;
            play.Hold(button, frames * Time.FrameSeconds).Wait(.5f);
            Assert.Equal(column + step, game.board.Player.Cell.X);
        }
    }

    /// <summary>Opens a sub-scene of the play set, and returns the controller of the car maze.</summary>
    static (PlaySession Play, CarMazeController Game) OpenSubScene(string name, int seed)
    {
        CarsSet.Register();
        var play = PlaySession.Open(PlaySet.PrepareEntryScene(name), seed)
            .WaitUntil(static () => CarMazeController.Instance is not null).Wait(2);
        return (play, CarMazeController.Instance!);
    }

    /// <summary>Chooses the first car in the car maze, and waits until the player can steer it.</summary>
    static (PlaySession Play, CarMazeController Game) StartMaze(int seed = 1)
    {
        var (play, game) = OpenSubScene("Cars/Maze", seed);
        play.Wait(1);
        game.selectionScreenContainer.HandleButtonClick(game.selectionScreenContainer.buttons[0]);
        play.WaitUntil(() => game.IsPlaying);
        return (play, game);
    }
}
