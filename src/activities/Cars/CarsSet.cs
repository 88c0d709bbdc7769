using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.Cars;

namespace Mobbi.Cars;

/// <summary>Registers the car play set, in which the player builds, steers, washes and drives cars.</summary>
public static class CarsSet
{
    /// <summary>Registers the scenes and sounds of the car play set.</summary>
    public static void Register()
    {
        CarsSounds.Book.Install();
        WashSounds.Book.Install();
        DriveSounds.Book.Install();
        PlaySet.Register("Cars", static () => new CarsScene(),
            ("Build", static () => new BuildScene(), new(Text.BaC_header, Goal.iq_creative_solutions)),
            ("Maze", static () => new CarMazeScene(), new(Text.CM_header, Goal.iq_logical_thinking)),
            ("Wash", static () => new CarWashScene(), new(Text.CW_header, Goal.iq_observe_imitate)),
            ("Drive", static () => new DriveScene(), new(Text.DB_header, Goal.iq_play_out_memories)));
        Scenes.Register("Cars/Models", static () => new ModelGallery());
    }
}
