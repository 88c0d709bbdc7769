namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Extension method that adds the scenery outside the airport terminal: the apron, the runway, a funfair and a distant plane.
/// </summary>
static class Airfield
{
    const float ApronEnd = 18;
    const float RunwayEnd = 25;

    public static void AddAirfield(this Scene scene, TransitionData transitionData)
    {
        scene.AddGround(Pattern.Slabs(new(0x9FAAC0)), width: 80, frontZ: 2 * AirportScene.WallZ, backZ: ApronEnd);
        scene.AddGround(Pattern.Plain(new(0x76809C)), width: 96, ApronEnd, RunwayEnd);
        scene.Add(AirfieldModels.RunwayMarks, new(0, 0, 10.8f));
        scene.AddGround(Pattern.Grass(), width: 112, RunwayEnd, backZ: 38);
        scene.Add(Skyline.Hills() with { Height = .45f }, new(0, 0, 19));
        scene.Add(Toy.AirportTower(), new(9.3f, 0, 16), scale: .8f).AddTapResponse(sound: "radar");
        scene.AddFunfair();
        scene.AddWindsock();
        scene.AddFarPlane(transitionData);
    }

    static void AddGround(this Scene scene, Pattern pattern, float width, float frontZ, float backZ) =>
        scene.Add(new FloorPanel(pattern) { Width = width, FrontZ = frontZ, BackZ = backZ, IsSolid = false });

    static void AddFunfair(this Scene scene)
    {
        var funfair = scene.Add("Funfair", new(-.2f, 0, 18));
        funfair.AddTapResponse(sound: "ferris_wheel_on_tap");
        var model = scene.Add(Toy.FerrisWheel(), scale: .72f, parent: funfair.Transform);
        model.Require<Animator>().IsEnabled = false;
        var ferrisWheel = model.Add<FerrisWheel>();
        ferrisWheel.wheel = model.Require(Joint.Rotor);
        ferrisWheel.cabins = [.. ferrisWheel.wheel.Children];
    }

    static void AddWindsock(this Scene scene)
    {
        var pole = scene.Add(AirfieldModels.WindsockPole, new(5.8f, 0, 17));
        pole.AddTapResponse(sound: "flag_flutter");
        Windsock.AddTo(pole);
    }

    static void AddFarPlane(this Scene scene, TransitionData transitionData)
    {
        var cameo = scene.Add<BackgroundPlaneCameo>();
        cameo.transitionData = transitionData;
        cameo.planeGroup = scene.Add("Far plane", angles: new(-22, 90, 0)).Transform;
        cameo.planeRenderer = cameo.planeGroup.Object.AddChild("Picture", angles: new(0, -90, 0)).Add<SpriteRenderer>();
        cameo.planeRenderer.Texture = new Portrait(Toy.Airliner()) { Yaw = 100, Width = 128 }.CreateTexture();
        cameo.planeRenderer.Size = new(1.5f);
        cameo.centerXPosition = 4.5f;
        cameo.spawnYPosition = 3;
        cameo.zDepthPosition = 19;
    }
}
