using Quillmark.Vantaro;
using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.NumberTrain;

namespace Mobbi.NumberTrain;

/// <summary>The play set of the number train and its four stations.</summary>
public static class NumberTrainSet
{
    /// <summary>The menu opens it by this name.</summary>
    public const string SceneName = "NumberTrain";

    internal static readonly Lesson Numbers = new(Text.learn_to_count_header, Goal.iq_learn_counting);
    internal static readonly Lesson LoadUp = new(Text.load_up_header, Goal.iq_match_sort);
    internal static readonly Lesson Build = new(Text.build_train_header, Goal.iq_creative_solutions);
    internal static readonly Lesson Party = new(Text.celebration_station_header, Goal.eq_build_confidence);

    /// <summary>From left to right along the track.</summary>
    internal static readonly string[] Stations = ["Numbers", "LoadUp", "Build", "Party"];

    public static void Register()
    {
        TrainSounds.Book.Install();
        Lessons.Add(SceneName, Numbers, LoadUp, Build, Party);
        Scenes.Register(SceneName, static () => new NumberTrainScene());
        for (int i = 0; i < Stations.Length; i++)
        {
            int station = i;
            Scenes.Register($"{SceneName}/{Stations[i]}", () => new NumberTrainScene(station));
        }
        // To hunt at any time of the year.
        foreach (var season in (Seasons[])[Seasons.Easter, Seasons.Halloween])
            Scenes.Register($"{SceneName}/{season}", () => new NumberTrainScene(season: season));
    }
}
