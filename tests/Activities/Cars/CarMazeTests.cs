namespace Mobbi.Cars.Tests;

public sealed class CarMazeTests
{
    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4)]
    public void The_childs_own_car_is_on_offer(int seed)
    {
        CarSelector.SetPlayerDefinedCar(CarSelector.DriverType.BlueJacketMan, CarSelector.BaseType.Big_1_Aqua,
            CarSelector.TopType.SportsCar);
        var game = Open("Cars/Maze", seed);
        var own = game.dreamCarChoices.Single(static option => option.Car.Top == CarSelector.TopType.SportsCar);
        Assert.Contains(own.CarSprite, game.selectionScreenContainer.buttons.Select(static button => button.Get<UiImage>()!.Texture));
    }

    [Fact]
    public void The_corridor_to_learn_on_waits_until_the_child_comes()
    {
        Open("Cars/Build", seed: 1);
        Assert.False(CarMazeController.HasOnboarded);
    }

    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Large_things_stand_on_four_walls_and_leave_the_road_free(int seed)
    {
        CarsSet.Register();
        var play = PlaySession.Open(PlaySet.EntrySceneFor("Cars/Maze"), seed)
            .RunUntil(static () => CarMazeController.Instance is not null).Run(3);
        var game = CarMazeController.Instance!;
        game.selectionScreenContainer.HandleButtonClick(game.selectionScreenContainer.buttons[0]);
        play.RunUntil(() => game.IsPlaying);

        var walls = game.board.WallPieces.Select(static wall => (wall.Cell.X, wall.Cell.Y)).ToHashSet();
        var large = game.board.WallPieces.Where(static wall => wall.ImageTransform.Transform.Parent!.LocalScale.X == 2).ToList();
        Assert.NotEmpty(large);
        // Each takes its tiles for itself.
        Assert.All(large.SelectMany(static wall =>
            new[] { (0, 0), (1, 0), (0, 1), (1, 1) }.Select(by => (wall.Cell.X + by.Item1, wall.Cell.Y + by.Item2))),
            cell => Assert.True(walls.Remove(cell)));
    }

    [Fact]
    public void The_cup_stands_on_the_last_tile_of_the_road()
    {
        CarsSet.Register();
        var play = PlaySession.Open(PlaySet.EntrySceneFor("Cars/Maze"))
            .RunUntil(static () => CarMazeController.Instance is not null).Run(3);
        var game = CarMazeController.Instance!;
        game.selectionScreenContainer.HandleButtonClick(game.selectionScreenContainer.buttons[0]);
        play.RunUntil(() => game.IsPlaying);

        var goal = game.board.Target;
        var look = goal.GetBelow<UiImage>()!.Rect;
        float tile = goal.Require<UiRect>().Size.Y;
        float foot = look.AnchoredPosition.Y - look.Size.Y / 2;
        Assert.InRange(foot, -tile / 2, 0);
    }

    static CarMazeController Open(string place, int seed)
    {
        CarsSet.Register();
        PlaySession.Open(PlaySet.EntrySceneFor(place), seed).RunUntil(static () => CarMazeController.Instance is not null).Run(2);
        return CarMazeController.Instance!;
    }
}
