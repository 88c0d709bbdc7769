using Mobbi.Mazes;
using Toybox.Toys.Mazes;

namespace Mobbi.Cars;

/// <summary>A town play mat on the floor of a nursery, seen from above: houses and gardens stand between a small car and its finish.</summary>
sealed class CarMazeScene : MazeScene
{
    static readonly Colour wood = new(0xE2B27C);

    protected override float WallSize => MazePlots.PictureSize;

    protected override float VehicleSize => 2.3f;

    protected override float GoalSize => 2;

    protected override void Build()
    {
        Stage.Mood = Moods.Day with { SunWay = Vector3.Normalize(new(-.4f, .45f, -.8f)) };
        Data.musicLoop = CarsSounds.TuneOf("maze");
        Data.ambientLoop = Sound.Clip("ambience_house");
        AddNursery();

        ActiveMazeOption[] cars = [.. CarSelector.DreamCars.Select(static car => new ActiveMazeOption(car, MatToys.Portray(car)))];
        var game = AddMaze<CarMazeController, CarMazeSelectionScreen, MazeArrowPanel>([.. cars.Take(3).Select(static car => car.CarSprite)], MatToys.Slate, Palette.Poppy);
        game.dreamCarChoices = cars;
        game.celebrationPause = .6f;
        game.celebrations = AddCelebrations();
        game.smokeParticles = Add(Spray.Sparkles, new(0, 0, -15), scale: 2.5f).Get<ParticleSystem>()!;
        game.smokeParticles.PlaysOnStart = false;
        game.buttonPanel.slideEase = Ease.OutBack;
        game.board.endPiece = MatToys.Finish;
        game.board.mazeThemeFilledPieces = MatToys.Themes;
        game.markings = AddMarkings(game.board);

        var choice = (CarMazeSelectionScreen)game.selectionScreenContainer;
        choice.controller = game;
        choice.selectionPanelImage.Picture = MatToys.CarPark;
        choice.selectionPanelImage.Slices = default;
        choice.selectionPanelImage.Colour = Tint.White;
    }

    // The floor stands upright behind the board, and what lies on it leans toward the viewer: that reads as a look from above.
    void AddNursery()
    {
        Add(new Walling(Pattern.Boards(wood)) { HasSkirting = false, High = 30 }, new(0, -15, 1.5f));
        Stage.Shaded = new(new(-22, -10, -4), new(22, 10, 3));
        Add(MatToys.Mat, new(0, 0, 1.5f));
        OnFloor(Toy.TeddyBear(), -13.2f, -7.3f, 15, 1.7f, "squeaky_toy");
        OnFloor(Toy.LetterBlock('A', Palette.Poppy), 13.3f, 5.6f, 20, 1.5f, "wood_knock");
        OnFloor(Toy.LetterBlock('B', Palette.Lagoon), 14, 3.4f, -14, 1.5f, "wood_knock");
        // A maze hides them.
        foreach (var (toy, x, y) in MatToys.Village) OnFloor(toy, x, y, 0, .42f, "wood_knock");
    }

    void OnFloor(Toy toy, float x, float y, float yaw, float size, string sound) =>
        Add(toy, yaw: yaw, scale: size, parent: Add("Spot", new(x, y, .1f), new(-30, 0, 0)).Transform).Answers(sound);
}
