using Mobbi.RacingCars;
using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.RaceOn;

namespace Mobbi.RaceOn;

/// <summary>The play set of racing cars: build one, race it, and put it on the podium.</summary>
public static class RaceOnSet
{
    /// <summary>A banana on doughnuts, for the menu.</summary>
    public static IPrefab Car =>
        new DisplayCar(CarSelector.BodyType.Type_3, CarSelector.WheelType.Type_3, CarSelector.CharacterType.Type_3);

    public static Toy FinishArch => new() { Name = "Finish arch", Model = RaceModels.Arch };

    public static void Register()
    {
        RaceSounds.Book.Install();
        PlaySet.Register("RaceOn", static () => new RaceOnScene(),
            ("Garage", static () => new GarageScene(), new(Text.CAR_header, Goal.iq_spatial_awareness)),
            ("Race", static () => new RaceScene(), new(Text.GP_header, Goal.iq_coordinate_hand_eye)),
            ("Podium", static () => new PodiumScene(), new(Text.WIN_header, Goal.eq_build_relations)),
            ("Maze", static () => new RaceMazeScene(), new(Text.MAZE_header, Goal.iq_logical_thinking)));
        Scenes.Register("RaceOn/Models", static () => new ModelGallery());
    }
}
