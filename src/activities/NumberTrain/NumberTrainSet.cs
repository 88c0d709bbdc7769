using Quillmark.Vantaro;
using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.NumberTrain;

namespace Mobbi.NumberTrain;

/// <summary>Registers the number train play set, in which a train travels between four stations.</summary>
public static class NumberTrainSet
{
    /// <summary>Name of the play set's scene, which the menu opens.</summary>
    public const string SceneName = "NumberTrain";

    internal static readonly Lesson Numbers = new(Text.learn_to_count_header, Goal.iq_learn_counting);

    internal static readonly Lesson LoadUp = new(Text.load_up_header, Goal.iq_match_sort);

    internal static readonly Lesson Build = new(Text.build_train_header, Goal.iq_creative_solutions);

    internal static readonly Lesson Party = new(Text.celebration_station_header, Goal.eq_build_confidence);

    /// <summary>Station names, from left to right along the track.</summary>
    internal static readonly string[] Stations = ["Numbers", "LoadUp", "Build", "Party"];

    /// <summary>Registers the scenes, sounds and lessons of the number train play set.</summary>
    public static void Register()
    {
        TrainSounds.Book.Install();
        Lessons.Register(SceneName, Numbers, LoadUp, Build, Party);
        Scenes.Register(SceneName, static () => new NumberTrainScene());
        for (int i = 0; i < Stations.Length; i++)
        {
            int station = i;
            Scenes.Register($"{SceneName}/{Stations[i]}", () => new NumberTrainScene(station));
        }
        // In these scenes, the hidden-object game of a season is available throughout the year.
        foreach (var season in (Seasons[])[Seasons.Easter, Seasons.Halloween])
            Scenes.Register($"{SceneName}/{season}", () => new NumberTrainScene(season: season));
    }
}
