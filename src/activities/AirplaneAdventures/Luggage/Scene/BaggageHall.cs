namespace Mobbi.AirplaneAdventures;

/// <summary>Extension method that adds the baggage hall with its lamps, and the apron outside its windows.</summary>
static class BaggageHall
{
    public static void AddHall(this Scene scene)
    {
        scene.Add(new RoomBackdrop(Pattern.Slabs(new(0x6C94D0)), Pattern.Folds(new(0x2A4CA4), new(0x3458B4)))
        {
            WallZ = 13,
            Trim = new(0x9CC0EC),
            Windows = [new(0, Width: 21, Height: 5.4f, SillHeight: 5.6f) { Panes = (3, 1) }],
            View = Skyline.Hills(new(0x3C5CB0), new(0x3450A0)),
        }, new(0, LuggageScene.FloorY, 0));
        scene.AddApron();
        foreach (float x in (float[])[-2.6f, .4f, 3.4f]) scene.AddLamp(x);
        foreach (float x in (float[])[-2.5f, 2.5f]) scene.AddPoolOfLight(x);
        scene.Add(LuggageHallModels.Lane, new(0, LuggageScene.FloorY, 0));
    }

    // Adds the airport apron outside the windows. The player touches its plane and tower through the panes.
    static void AddApron(this Scene scene)
    {
        const float Ground = 2.25f;
        scene.Add(LuggageHallModels.Apron, new(0, Ground, 10));
        var tower = scene.Add(Toy.AirportTower(), new(-1.5f, Ground, 12.5f), scale: .45f);
        scene.AddWindowTapArea(tower, -1.3f, width: 1.6f, sound: "radar");
        var plane = scene.Add(Toy.Airliner(), new(1.4f, Ground, 10), yaw: 235, scale: .8f);
        scene.AddWindowTapArea(plane, 1.6f, width: 4.2f, sound: "plane_engine_start");
    }

    static void AddWindowTapArea(this Scene scene, SceneObject target, float x, float width, string sound)
    {
        var pane = scene.Add("Pane", new(x, 4.1f, 6));
        pane.AddTouchArea(new(width, 2.6f, .1f));
        pane.AddTapResponse(sound).Tapped += () => target.TriggerAnimation("Bounce");
    }

    static void AddLamp(this Scene scene, float x)
    {
        var lamp = scene.Add(LuggageHallModels.Lamp, new(x, 4.75f, 5.3f));
        lamp.MakeCollidersTriggers().AddTapResponse(sound: "lamp_chime");
        lamp.AddChild("Light", new(0, -.2f, -.6f)).Add<Glow>().Radius = 2.6f;
        lamp.AddChild("Beam").AddRenderer(LuggageHallModels.LightCone).WithOpacity(opacity: .13f);
    }

    static void AddPoolOfLight(this Scene scene, float x)
    {
        var light = scene.Add("Light pool", new(x, 2.5f, .4f)).Add<Glow>();
        light.Radius = 0;
        light.Range = 7;
        light.Intensity = 1.1f;
        light.Colour = new(0xFFB450);
    }
}
