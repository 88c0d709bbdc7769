using Mobbi;

namespace Toybox.Toys.Household;

/// <summary>Prefab of a brick with a round lamp and a <see cref="FlashingStar"/> on top, which is off at first.</summary>
public static class StarBrick
{
    static readonly Vector3 starCentre = new(0, 2.35f, 0);

    static readonly (Colour Lamp, Colour Star)[] schemes =
    [
        (Palette.Sky, Palette.Blossom),
        (Palette.Blossom, Palette.Plum.Mix(Palette.Milk, .3f)),
        (Palette.Lime, Palette.Carrot),
    ];

    static readonly Model foot = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Ocean.Mix(Palette.Night, .35f)).AddStandingBox(new(2.3f, .7f, 1.6f), edgeRadius: .12f);
        mesh.SetPaint(Palette.Ocean).AddStandingBox(0, .66f, 0, size: new(1.9f, .18f, 1.3f), edgeRadius: .07f);
    });

    static readonly Model lamp = Model.Create(static mesh =>
        mesh.AddRevolved(segments: 30, edgeRadius: .1f, new(0, 0), new(.72f, 0), new(.72f, .5f), new(.5f, .72f), new(0, .74f)));

    static readonly Model star =
        Model.Create(static mesh => mesh.AddExtruded(Symbols.CreateStar(mesh, radius: 1.2f), thickness: .52f, edgeRadius: .2f));

    public static InteractiveToy Prefab { get; } = new("Star brick", Build);

    static void Build(SceneObject brick)
    {
        brick.AddPart("Foot", foot);
        var button = brick.AddChild("Button");
        var lampPart = button.AddPart("Lamp", lamp, new(0, .8f, 0));
        var starPart = button.AddChild("Star", starCentre).WithModel(star, Palette.Honey);
        // Use two separate colliders, because a single box would also cover figures behind the star.
        brick.AddTouchArea(new Vector3(2.4f, 1.5f, 1.6f), new(0, .75f, 0));
        brick.AddTouchArea(1.1f, starCentre);
        brick.Add<FlashingStar>(flashing =>
        {
            flashing.button = button.Transform;
            flashing.buttonPressedPosition = new(0, -.12f, 0);
            flashing.lamps = [lampPart.Add<KiroPlasticMaterial>()];
            flashing.stars = [starPart.Add<KiroPlasticMaterial>()];
            flashing.glow = AddGlow(brick);
            flashing.schemes = Array.ConvertAll(schemes, scheme =>
                StarColours.Create(brick.Transform, starCentre, scheme.Lamp, scheme.Star));
        });
    }

    static Glow AddGlow(SceneObject brick)
    {
        var glow = brick.AddChild("Glare", starCentre with { Z = -.5f }).Add<Glow>();
        glow.Range = 6;
        glow.Radius = 2.6f;
        return glow;
    }
}
