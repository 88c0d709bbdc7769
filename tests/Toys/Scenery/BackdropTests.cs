using Mobbi;
using Toybox.Toys.Scenery;

namespace Toybox.Toys.Tests;

public sealed class BackdropTests
{
    static readonly Pattern boards = Pattern.Boards(Palette.Straw);
    static readonly Pattern tiles = Pattern.Tiles(Palette.Sky);

    // Backdrop prefabs by name, with the fraction of the screen height that each must cover from below.
    static readonly Dictionary<string, (IPrefab Prefab, float CoveredFraction)> backdrops = new()
    {
        ["room"] =
            (new RoomBackdrop(boards, Pattern.Waves(Palette.Sky, Palette.Milk)) { LowerPattern = tiles with { IsRotated = true } }, 1),
        ["cave"] =
            (new RoomBackdrop(Pattern.Patchwork(Palette.Leaf, Palette.Lime), Pattern.Rock(Palette.Cocoa)) { HasSkirting = false }, 1),
        ["table"] = (new TableBackdrop(Pattern.Gingham(Palette.Poppy)) { ClothSize = new(20, 12) }, 1),
        ["land"] = (new LandBackdrop(Pattern.Cobbles(Palette.Straw), Skyline.Hills()), .45f),
        ["beach"] = (new LandBackdrop(Pattern.Sand(), Skyline.Sea()), .45f),
        ["street"] = (new StreetBackdrop(), .5f),
        ["sea"] = (new SeaBackdrop(), .4f),
        ["sky"] = (new SkyBackdrop(), .2f),
    };

    public static TheoryData<string> Names => [.. backdrops.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void Backdrop_has_no_gaps_at_any_aspect_ratio_and_toy_scale(string name)
    {
        const int Columns = 8;
        const int Rows = 6;
        foreach (var (width, toyScale) in new[] { (960, 1), (1680, 1), (960, .5f), (1680, .5f) })
        {
            var scene = Open(backdrops[name].Prefab, toyScale);
            Screen.Resize(width, height: 720);
            World.Simulate(.1f);
            for (int column = 0; column <= Columns; column++)
                for (int row = 0; row <= Rows; row++)
                {
                    Vector2 pixel = new(width * column / (float)Columns + .3f, 720 * backdrops[name].CoveredFraction * row / Rows);
                    Assert.True(IsCovered(scene, Camera.Main!.RayThrough(pixel)), $"A gap at {pixel} of {width}, toy scale {toyScale}.");
                }
        }
    }

    [Fact]
    public void Window_is_a_hole_in_the_wall_within_its_frame()
    {
        var panel = new WallPanel(boards) { LowerPattern = tiles,
            Windows = [new(9, Width: 4, Height: 4, SillHeight: 2) { Panes = (1, 1) }, new(-3)] };
        var scene = Open(panel, toyScale: 1);
        (float X, float Y, bool IsWall)[] points =
            [(9, 2.6f, false), (9, 5, false), (9, 1.1f, true), (9, 6.6f, true), (6.5f, 4, true), (11.5f, 3, true)];
        foreach (var (x, y, isWall) in points) Assert.Equal(isWall, IsCovered(scene, new(new(x, y, -5), Vector3.UnitZ)));
    }

    [Fact]
    public void Flame_and_its_light_can_be_extinguished_and_lit_again()
    {
        var flicker = Open(new Flame(), toyScale: 1).FindAll<Flicker>()[0];
        foreach (float strength in (float[])[0, 1])
        {
            flicker.strength = strength;
            World.Simulate(.6f);
            Assert.All(flicker.tongues, tongue => Assert.Equal(strength > 0, tongue.Object.IsActive));
            Assert.Equal(strength, flicker.glow.Intensity, .1f);
        }
    }

    [Fact]
    public void Fading_continues_from_the_current_lighting_and_ends_when_the_lighting_is_set()
    {
        var zone = Open(new Flame(), toyScale: 1).FindAll<LightingZone>()[0];
        zone.FadeTo(LightingPresets.Night, seconds: 2);
        World.Simulate(1);
        Assert.Equal(.5f, zone.Lighting.Stars, .05f);
        zone.FadeTo(LightingPresets.Dawn, seconds: .5f);
        Assert.Equal(.5f, zone.Lighting.Stars, .05f);
        World.Simulate(2);
        Assert.Same(LightingPresets.Dawn, zone.Lighting);

        zone.FadeTo(LightingPresets.Night, seconds: 1);
        zone.Lighting = LightingPresets.Snow;
        World.Simulate(2);
        Assert.Same(LightingPresets.Snow, zone.Lighting);
    }

    static BackdropScene Open(IPrefab prefab, float toyScale)
    {
        BackdropScene scene = new(prefab, toyScale);
        PlaySession.Open(scene);
        return scene;
    }

    /// <summary>Whether a ray hits the front of any triangle in a scene.</summary>
    static bool IsCovered(Scene scene, Ray ray) => scene.FindAll<ModelRenderer>().Any(renderer =>
    {
        var mesh = renderer.Model![DetailLevel.Near];
        Vector3 origin = renderer.Transform.PointFromWorld(ray.Origin);
        Vector3 direction = renderer.Transform.PointFromWorld(ray.PointAt(50)) - origin;
        Vector3 Corner(int index) => mesh.Vertices[mesh.Indices[index]].Position - origin;
        for (int i = 0; i < mesh.Indices.Length; i += 3)
            if (IsHit(direction, Corner(i), Corner(i + 1), Corner(i + 2))) return true;
        return false;
    });

    /// <summary>Whether a direction from the origin points at the front of a triangle.</summary>
    static bool IsHit(Vector3 direction, Vector3 a, Vector3 b, Vector3 c)
    {
        bool isInFront = Vector3.Dot(direction, a) > 0;
        return isInFront && IsInside(a, b) && IsInside(b, c) && IsInside(c, a);

        bool IsInside(Vector3 first, Vector3 second) => Vector3.Dot(direction, Vector3.Cross(first, second - first)) >= 0;
    }

    sealed class BackdropScene(IPrefab prefab, float toyScale) : SubScene
    {
        public override float ToyScale => toyScale;

        protected override void Build()
        {
            Add(prefab);
            if (prefab is not TableBackdrop) return;
            ViewSettings.cameraRef.LocalPosition = TableBackdrop.CameraPosition * toyScale;
            ViewSettings.gyroPivotRef.LocalPosition = default;
        }
    }
}
