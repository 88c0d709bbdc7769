using Mobbi;

namespace Toybox.Toys.Household;

/// <summary>Prefab of a brick with a round lamp and a star on top. Its <see cref="FlashingStar"/> is off at first.</summary>
public static class StarBrick
{
    /// <summary>Height of the centre of the star on the lamp, in toy units.</summary>
    const float StarHeight = 2.35f;

    static readonly Model foot = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Ocean.Mix(Palette.Night, .35f)).AddStandingBox(new(2.3f, .7f, 1.6f), edgeRadius: .12f);
        mesh.SetPaint(Palette.Ocean).AddStandingBox(0, .66f, 0, new(1.9f, .18f, 1.3f), edgeRadius: .07f);
    });

    static readonly Model lamp = Model.Create(static mesh =>
        mesh.AddRevolved(segments: 30, edgeRadius: .1f, new(0, 0), new(.72f, 0), new(.72f, .5f), new(.5f, .72f), new(0, .74f)));

    static readonly Model star =
        Model.Create(static mesh => mesh.AddExtruded(Symbols.CreateStar(mesh, radius: 1.2f), thickness: .52f, edgeRadius: .2f));

    public static InteractiveToy Prefab { get; } = new("Star brick", static sceneObject =>
    {
        sceneObject.AddPart("Foot", foot);
        var button = sceneObject.AddChild("Button");
        var light = button.AddPart("Lamp", lamp, new(0, .8f, 0));
        var starPart = button.AddChild("Star", new(0, StarHeight, 0)).WithModel(star, Palette.Honey);
        // Use two separate colliders, because a single box would also cover figures behind the star.
        sceneObject.AddTouchArea(new Vector3(2.4f, 1.5f, 1.6f), new(0, .75f, 0));
        sceneObject.AddTouchArea(1.1f, new(0, StarHeight, 0));
        sceneObject.Add<FlashingStar>(flashing =>
        {
            flashing.button = button.Transform;
            flashing.buttonPressedPosition = new(0, -.12f, 0);
            flashing.lamps = [light.Add<KiroPlasticMaterial>()];
            flashing.stars = [starPart.Add<KiroPlasticMaterial>()];
            flashing.glow = AddGlare(sceneObject);
            flashing.schemes =
            [
                CreateColours(Palette.Sky, Palette.Blossom), CreateColours(Palette.Blossom, Palette.Plum.Mix(Palette.Milk, .3f)),
                CreateColours(Palette.Lime, Palette.Carrot),
            ];
        });

        StarColours CreateColours(Colour lampColour, Colour starColour) =>
            StarColours.Create(sceneObject.Transform, new(0, StarHeight, 0), lampColour, starColour);
    });

    static Glow AddGlare(SceneObject sceneObject) =>
        sceneObject.AddChild("Glare", new(0, StarHeight, -.5f)).Add<Glow>(static glow =>
        {
            glow.Range = 6;
            glow.Radius = 2.6f;
        });
}
