using Toybox.Toys.Tools;

namespace Mobbi.RecycleAndGo;

/// <summary>
/// Creates the bins for the sorting hall, each with a face, a lid and a flag. Once a bin is full, its lid closes and its flag rises.
/// </summary>
static class SortingBinModel
{
    /// <summary>Height of the bin's rim, in toy units.</summary>
    public const float RimHeight = 3.5f;

    // Distance from the centre of the bin to the hinge of its lid.
    const float HingeOffset = 1.15f;

    static readonly Colour dark = new(0x4A5166);

    public static InteractiveToy Create(Colour colour) => new("Bin", sceneObject =>
    {
        var body = sceneObject.AddChild("Body").WithModel(bin, colour);
        body.AddChild("Lid", new(0, RimHeight, HingeOffset), new(SO_Bin.OpenAngle, 0, 0)).WithModel(lid, colour.Mix(Palette.Milk, .18f));
        body.AddPart("Face", face, new(0, 0, -1.25f), new(-7.4f, 0, 0));
        body.AddPart("Flag", flag, new(1.55f, RimHeight - .2f, .3f)).Transform.LocalScale = default;
    });

    static readonly Model bin = Model.Create(static mesh =>
    {
        mesh.ForBothSides(1.15f, x => DrawWheel(mesh, x));
        // Tapered body with four sides, one of which faces the camera.
        using var body = mesh.PushTransform(0, .2f, 0, yaw: 45);
        const float TopHeight = RimHeight - .3f;
        mesh.SetPaint(Paint.Tinted.WithGloss(.35f)).AddRevolved(segments: 4, edgeRadius: .22f, new(0, 0), new(1.75f, 0),
            new(2.3f, TopHeight), new(2.08f, TopHeight), new(1.55f, .4f), new(0, .4f));
    });

    static readonly Model lid = Model.Create(static mesh =>
    {
        mesh.SetPaint(Paint.Tinted).AddStandingBox(0, 0, -HingeOffset, new(3.2f, .34f, 2.7f), edgeRadius: .16f, steps: 3);
        mesh.SetPaint(dark).AddBox(0, .12f, -2.55f, new(1.1f, .2f, .25f), edgeRadius: .08f);
    });

    // Face of the bin: two eyes, and a recycling symbol in place of the mouth.
    static readonly Model face = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.5f))
            .ForBothSides(.55f, x => mesh.AddSphere(new(x, 2.55f, 0), new Vector3(.42f, .46f, .2f), detail: 7));
        mesh.SetPaint(Palette.Night.WithGloss(.8f))
            .ForBothSides(.5f, x => mesh.AddSphere(new(x, 2.64f, -.17f), new Vector3(.2f, .23f, .08f), detail: 5));
        using (mesh.PushTransform(new Vector3(0, 1.25f, .02f), scale: 1.9f)) RecyclingSign.Draw(mesh.SetPaint(Palette.Milk));
    });

    static readonly Model flag = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0xB9C0CE).WithGloss(.6f)).AddTube(radius: .07f, segments: 8, new(0, 0, 0), new(0, 2.1f, 0));
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 2.15f, 0), radius: .14f, detail: 4);
        mesh.SetPaint(new Colour(0xF08A24).WithGloss(.2f))
            .AddExtruded(mesh.RoundedOutline(.08f, new(.05f, 1.05f), new(1.35f, 1.5f), new(.05f, 2)), thickness: .12f, edgeRadius: .04f);
    });

    static void DrawWheel(MeshBuilder mesh, float x)
    {
        using var axle = mesh.PushTransform(new Vector3(x, .35f, .75f), roll: 90);
        mesh.SetPaint(dark).AddRevolved(segments: 20, edgeRadius: .08f, new(0, -.2f), new(.38f, -.2f), new(.38f, .2f), new(0, .2f));
    }
}
