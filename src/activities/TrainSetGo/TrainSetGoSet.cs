namespace Mobbi.TrainSetGo;

/// <summary>The play set of the train and the four stations where it stops.</summary>
public static class TrainSetGoSet
{
    /// <summary>The menu opens it by this name.</summary>
    public const string SceneName = "TrainSetGo";

    // To begin in the middle of a journey, with the whole train.
    static readonly (string Name, int Stretch)[] places =
        [("Stop", Railway.StationStop), ("Station", Railway.RailStation), ("Wash", Railway.TrainWash), ("Way", Wayside.FarmCrossing + 1)];

    public static void Register()
    {
        Scenes.Register(SceneName, static () => new TrainSetGoScene());
        Scenes.Register($"{SceneName}/Yard", static () => new TrainSetGoScene());
        Scenes.Register($"{SceneName}/Track kit", static () => new Authoring.TrackKitScene());
        foreach (var (name, stretch) in places)
            Scenes.Register($"{SceneName}/{name}", () => new TrainSetGoScene(stretch, carts: 3, mud: stretch == Railway.TrainWash ? .7f : 0));
    }
}
