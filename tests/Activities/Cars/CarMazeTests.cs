namespace Mobbi.Cars.Tests;

public sealed class CarMazeTests
{
    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4)]
    public void The_players_own_car_is_offered(int seed)
    {
        CarSelector.SetPlayerDefinedCar(CarSelector.DriverType.BlueJacketMan, CarSelector.BaseType.Big_1_Aqua,
            CarSelector.TopType.SportsCar);
        var game = Open("Cars/Maze", seed);
        var own = game.dreamCarChoices.Single(static option => option.Car.Top == CarSelector.TopType.SportsCar);
        Assert.Contains(own.CarSprite, game.selectionScreenContainer.buttons.Select(static button => button.Get<UiImage>()!.Texture));
    }

    [Fact]
    public void The_tutorial_maze_waits_until_the_player_enters_the_scene()
    {
        Open("Cars/Build", seed: 1);
        Assert.False(CarMazeController.HasOnboarded);
    }

    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Large_decorations_cover_four_wall_tiles_each_and_leave_the_road_free(int seed)
    {
        CarsSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("Cars/Maze"), seed)
            .WaitUntil(static () => CarMazeController.Instance is not null).Wait(3);
        var game = CarMazeController.Instance!;
        game.selectionScreenContainer.HandleButtonClick(game.selectionScreenContainer.buttons[0]);
        play.WaitUntil(() => game.IsPlaying);

        var walls = game.board.WallPieces.Select(static wall => (wall.Cell.X, wall.Cell.Y)).ToHashSet();
        var large = game.board.WallPieces.Where(static wall => wall.ImageTransform.Transform.Parent!.LocalScale.X == 2).ToList();
        Assert.NotEmpty(large);
        // Asserts that there is at most one decoration per tile.
        Assert.All(large.SelectMany(static wall =>
            new[] { (0, 0), (1, 0), (0, 1), (1, 1) }.Select(offset => (wall.Cell.X + offset.Item1, wall.Cell.Y + offset.Item2))),
            cell => Assert.True(walls.Remove(cell)));
    }

    [Fact]
    public void The_cup_stands_on_the_last_tile_of_the_road()
    {
        CarsSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("Cars/Maze"))
            .WaitUntil(static () => CarMazeController.Instance is not null).Wait(3);
        var game = CarMazeController.Instance!;
        game.selectionScreenContainer.HandleButtonClick(game.selectionScreenContainer.buttons[0]);
        play.WaitUntil(() => game.IsPlaying);

        var goal = game.board.Target;
        var image = goal.GetInChildren<UiImage>()!.Rect;
        float tile = goal.Require<UiRect>().Size.Y;
        float foot = image.AnchoredPosition.Y - image.Size.Y / 2;
        Assert.InRange(foot, -tile / 2, 0);
    }

    static CarMazeController Open(string place, int seed)
    {
        CarsSet.Register();
        PlaySession.Open(PlaySet.GetEntryScene(place), seed).WaitUntil(static () => CarMazeController.Instance is not null).Wait(2);
        return CarMazeController.Instance!;
    }
}
