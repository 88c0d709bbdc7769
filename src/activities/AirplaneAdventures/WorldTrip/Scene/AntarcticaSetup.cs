using AudioId = Mobbi.AirplaneAdventures.WW_Controller.AudioId;
using Id = Mobbi.AirplaneAdventures.WW_Character.CharacterId;

namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Extension method that adds the third location of the world trip: Antarctica, with an ice rink, two slides and penguins.
/// </summary>
static class AntarcticaSetup
{
    // The light is brighter than on a real night, so that the colours of the plane and the penguins remain visible.
    static readonly LightingPreset polarNight = LightingPresets.PolarNight with
    {
        SunLight = new(.72f, .7f, .72f), SkyLight = new(.34f, .34f, .56f), SideLight = new(.36f, .33f, .52f),
    };

    public static Antarctica AddAntarctica(this Scene scene, WorldTripCharacters characters)
    {
        var antarctica = scene.AddLocation<Antarctica>(polarNight, new(Pattern.Snow(new(0xE8E0FC)), Skyline.Mountains()));
        AddSnowAndIcebergs(antarctica);
        AddIce(antarctica);
        antarctica.slides = [AddSlide(antarctica, side: -1), AddSlide(antarctica, side: 1)];
        antarctica.pegs = [.. antarctica.slides.Select(static slide => slide.startPeg)];
        characters.AddAnimal<Penguin>("penguin", Id.Penguin, AudioId.AdultPenguin, antarctica.Transform, x: -1.2f);
        characters.AddAnimal<Penguin>("penguin chick", Id.BabyPenguin, AudioId.BabyPenguin, antarctica.Transform, x: 1.1f);
        return antarctica;
    }

    static void AddSnowAndIcebergs(Antarctica antarctica)
    {
        antarctica.AddScenery(Weather.Snow, default);
        antarctica.AddScenery(Toy.Iceberg(), new(-6.8f, 0, 6.5f), scale: 1.5f).AddTapResponse(sound: "ice");
        antarctica.AddScenery(Toy.Iceberg(), new(7.4f, 0, 6), scale: 1.2f, yaw: 60).AddTapResponse(sound: "ice");
        antarctica.AddScenery(Toy.Snowman(), new(4.7f, 0, 6.5f), scale: 1.5f).AddTapResponse(sound: "snow");
    }

    static void AddIce(Antarctica antarctica)
    {
        var ice = antarctica.AddScenery(IceRink.Ice, new(0, 0, -.2f));
        antarctica.iceCenter = ice.Transform;
        antarctica.iceEdge = ice.AddChild("Edge", new(IceRink.Radius, 0, 0)).Transform;
    }

    /// <summary>Adds an ice slide that leads onto the ice rink.</summary>
    /// <param name="side">-1 for the left side of the location, 1 for the right.</param>
    static WW_Slide AddSlide(Antarctica antarctica, float side)
    {
        var root = antarctica.AddScenery(IceRink.Slide, new(4.35f * side, 0, 1.9f), yaw: 180 + 40 * side);
        // The touch area is as thin as the ice, so that touches reach the characters on the slide.
        root.AddChild("Ice", new(0, 1.5f, 2.8f), new(35, 0, 0)).AddTouchArea(new Vector3(2.3f, .3f, 5));
        root.AddTapResponse(sound: "ice");
        var slide = root.Add<WW_Slide>();
        slide.startPeg = root.AddPeg("Top of the slide", new(0, IceRink.SlidePath[0].Y, 0));
        slide.slideLine = root.Add<WW_SlideLine>();
        slide.slideLine.wayPoints = AddWayPoints(root, IceRink.SlidePath);
        return slide;
    }

    // Adds a transform for each point of a path. Each transform faces the next point.
    static Transform[] AddWayPoints(SceneObject parent, Vector3[] path)
    {
        var wayPoints = Array.ConvertAll(path, position => parent.AddChild("Way point", position).Transform);
        for (int i = 0; i < path.Length - 1; i++) wayPoints[i].LocalRotation = Angle.LookRotation(path[i + 1] - path[i]);
        return wayPoints;
    }
}
