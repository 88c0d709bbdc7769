using static Mobbi.AirplaneAdventures.SceneBuilding;

namespace Mobbi.AirplaneAdventures;

/// <summary>3D models of Antarctica's round ice rink, and of the slides that lead onto it.</summary>
static class IceRink
{
    public const float Radius = 7;

    /// <summary>Waypoints down an ice slide, from top to bottom. The last waypoint is on the ice rink.</summary>
    public static readonly Vector3[] SlidePath = [new(0, 3, .8f), new(0, 2.3f, 2), new(0, .9f, 3.4f), new(0, .2f, 4.8f), new(0, 0, 6.4f)];

    static readonly Colour ice = new(0xA8E4F8);

    public static readonly Toy Ice = new()
    {
        Name = "Ice",
        Role = RenderRole.Backdrop,
        Model = Model.Create(static mesh =>
        {
            mesh.SetPaint(ice).AddCylinder(Radius, height: .04f, edgeRadius: .01f, segments: 48);
            mesh.SetPaint(Palette.Milk.WithGloss(.2f)).AddFlatRing(Radius, thickness: .16f, segments: 48);
            // Tracks left by skates.
            Vector3[] tracks = [new(-3.5f, .04f, -2), new(2.5f, .04f, -3), new(4, .04f, 0), new(-1, .04f, -.5f)];
            foreach (var track in tracks)
                mesh.AddTube(radius: .035f, segments: 4, track, track.Add(x: .9f, z: .2f), track.Add(x: 1.5f, z: .9f));
        }),
    };

    public static readonly Toy Slide = CreateProp("Ice slide", static mesh =>
    {
        var slope = SlidePath[..^1];
        // Block of snow with a platform on top, a ramp in front, and handrails.
        mesh.SetPaint(Palette.Milk.WithGloss(.3f)).AddStandingBox(0, 0, -.1f, new(2.5f, 3, 2.2f), edgeRadius: .45f, steps: 3);
        using (mesh.PushTransform(0, 0, 0, yaw: -90))
        {
            var surface = slope.Reverse().Select(static point => new Vector2(point.Z + .1f, point.Y));
            var profile = mesh.RoundedOutline(.5f, [new(.4f, 0), new(5.6f, 0), .. surface, new(.4f, 3)]);
            mesh.SetPaint(ice).AddExtruded(profile, thickness: 1.9f, edgeRadius: .1f);
        }
        mesh.SetPaint(Palette.Blossom)
            .ForBothSides(1, x => mesh.AddTube(radius: .2f, segments: 8, [.. slope.Select(point => point + new Vector3(x, .12f, 0))]));
    }, collisionShapes: []);
}
