using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Registers the train play set with its four stations.</summary>
public static class TrainSetGoSet
{
    /// <summary>Name of the play set's scene, which the menu opens.</summary>
    public const string SceneName = "TrainSetGo";

    internal static readonly Lesson Yard = new(Text.MYT_header, Goal.iq_creative_solutions);
    internal static readonly Lesson Station = new(Text.RAIL_header, Goal.eq_care_others);
    internal static readonly Lesson Wash = new(Text.WASH_header, Goal.eq_practice);
    internal static readonly Lesson Stop = new(Text.STOP_header, Goal.eq_learn_turns);

    // Names and section indices of the other places where the ride can begin, with a finished train.
    static readonly (string Name, int Section)[] places =
    [
        ("Stop", Railway.StationStopSection),
        ("Station", Railway.RailStationSection),
        ("Wash", Railway.TrainWashSection),
        ("Way", WaysidePlaces.FarmCrossingSection + 1),
    ];

    public static void Register()
    {
        Lessons.Register(SceneName, Yard, Station, Wash, Stop);
        Scenes.Register(SceneName, static () => new TrainSetGoScene());
        Scenes.Register($"{SceneName}/Yard", static () => new TrainSetGoScene());
        Scenes.Register($"{SceneName}/Track kit", static () => new Authoring.TrackKitScene());
        foreach (var (name, section) in places)
        {
            float mud = section == Railway.TrainWashSection ? .7f : 0;
            Scenes.Register($"{SceneName}/{name}", () => new TrainSetGoScene(section, carts: 3, mud));
        }
    }
}
