using Mobbi.RacingCars;
using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.RaceOn;

namespace Mobbi.RaceOn;

/// <summary>Registers the RaceOn play set, in which the player builds a car, races it and puts it on the podium.</summary>
public static class RaceOnSet
{
    /// <summary>Prefab of a banana car with doughnut wheels, for the play set's image in the menu.</summary>
    public static IPrefab Car =>
        new DisplayCar(CarSelector.BodyType.Type_3, CarSelector.WheelType.Type_3, CarSelector.CharacterType.Type_3);

    public static Toy FinishArch => new() { Name = "Finish arch", Model = RacingCars.FinishArch.Model };

    /// <summary>Registers the play set with its sounds and sub-scenes, and the developer gallery of its models.</summary>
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
