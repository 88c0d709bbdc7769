using Mobbi;
using Toybox.Toys.Scenery;

namespace Toybox.Toys.Tests;

public sealed class BackdropTests
{
    static readonly Pattern boards = Pattern.Boards(Palette.Straw);
    static readonly Pattern tiles = Pattern.Tiles(Palette.Sky);

    // Backdrops by name, each with the fraction of the image height that it must cover from the lower edge.
    static readonly Dictionary<string, (IPrefab Design, float Covers)> backdrops = new()
    {
        ["room"] = (new RoomBackdrop(boards,
            Pattern.Waves(Palette.Sky, Palette.Milk)) { LowerPattern = tiles with { IsRotated = true } }, 1),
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

    [Theory, MemberData(nameof(Names))]
    public void A_backdrop_leaves_no_hole_in_any_window_at_either_size(string name)
    {
        foreach (var (width, size) in new[] { (960, 1), (1680, 1), (960, .5f), (1680, .5f) })
        {
            var place = Open(backdrops[name].Design, size);
            Screen.Resize(width, 720);
            World.Simulate(.1f);
            for (int across = 0; across <= 8; across++)
                for (int up = 0; up <= 6; up++)
                {
                    Vector2 pixel = new(width * across / 8f + .3f, 720 * backdrops[name].Covers * up / 6);
                    Assert.True(IsCovered(place, Camera.Main!.RayThrough(pixel)), $"A hole at {pixel} of {width}, size {size}.");
                }
        }
    }

    [Fact]
    public void A_window_is_a_hole_through_both_patterns_and_no_wider_than_its_frame()
    {
        var place = Open(new WallPanel(boards) { LowerPattern = tiles, Windows = [new(9, 4, 4, 2) { Panes = (1, 1) }, new(-3)] }, 1);
        foreach (var (x, y, isWall) in new[] { (9f, 2.6f, false), (9, 5, false), (9, 1.1f, true), (9, 6.6f, true), (6.5f, 4, true),
            (11.5f, 3, true) })
            Assert.Equal(isWall, IsCovered(place, new(new(x, y, -5), Vector3.UnitZ)));
    }

    [Fact]
    public void A_flame_goes_out_with_its_light_and_can_be_lit_again()
    {
        var flicker = Open(new Flame(), 1).FindAll<Flicker>()[0];
        foreach (float strength in (float[])[0, 1])
        {
            flicker.strength = strength;
            World.Simulate(.6f);
            Assert.All(flicker.tongues, tongue => Assert.Equal(strength > 0, tongue.Object.IsActive));
            Assert.Equal(strength, flicker.glow.Intensity, .1f);
        }
    }

    [Fact]
    public void Light_melts_on_from_where_it_is_and_a_mood_that_is_set_stays()
    {
        var zone = Open(new Flame(), 1).FindAll<LightingZone>()[0];
        zone.FadeTo(LightingPresets.Night, 2);
        World.Simulate(1);
        Assert.Equal(.5f, zone.Lighting.Stars, .05f);
        zone.FadeTo(LightingPresets.Dawn, .5f);
        Assert.Equal(.5f, zone.Lighting.Stars, .05f);
        World.Simulate(2);
        Assert.Same(LightingPresets.Dawn, zone.Lighting);

        zone.FadeTo(LightingPresets.Night, 1);
        zone.Lighting = LightingPresets.Snow;
        World.Simulate(2);
        Assert.Same(LightingPresets.Snow, zone.Lighting);
    }

    static Place Open(IPrefab prefab, float size)
    {
        Place place = new(prefab, size);
        PlaySession.Open(place);
        return place;
    }

    static bool IsCovered(Scene scene, Ray ray) => scene.FindAll<ModelRenderer>().Any(renderer =>
    {
        var mesh = renderer.Model![DetailLevel.Near];
        Vector3 from = renderer.Transform.PointFromWorld(ray.Origin);
        Vector3 offset = renderer.Transform.PointFromWorld(ray.PointAt(50)) - from;
        Vector3 Corner(int index) => mesh.Vertices[mesh.Indices[index]].Position - from;
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            Vector3 a = Corner(i);
            Vector3 b = Corner(i + 1);
            Vector3 c = Corner(i + 2);
            // Whether the ray hits the front side of the triangle.
            if (Vector3.Dot(offset, a) > 0 && Inside(a, b) && Inside(b, c) && Inside(c, a)) return true;
        }
        return false;

        bool Inside(Vector3 one, Vector3 next) => Vector3.Dot(offset, Vector3.Cross(one, next - one)) >= 0;
    });

    sealed class Place(IPrefab prefab, float size) : SubScene
    {
        public override float ToyScale => size;

        protected override void Build()
        {
            Add(prefab);
            if (prefab is not TableBackdrop) return;
            Data.cameraRef.LocalPosition = TableBackdrop.CameraPosition * size;
            Data.gyroPivotRef.LocalPosition = default;
        }
    }
}
