using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shapes and colours of the 3D model of the kangaroo, with a joey in its pouch.</summary>
static class Kangaroo
{
    static readonly Colour fur = new(0xC98A54);

    static readonly Shape pouch = Sdf.Ellipsoid(.42f, .34f, .34f).At(0, .36f, .26f)
        .IntersectedWith(blendDistance: .05f, Sdf.Below(.56f));

    internal static readonly Biped Plan = new()
    {
        Body = new(.54f, .7f, .5f),
        ShoulderTaper = .56f,
        LegLength = .34f,
        LegThickness = .22f,
        FootLength = 2.3f,
        ArmLength = .44f,
        ArmThickness = .11f,
        Tail = TailShape.Tapered,
        BodyColour = fur,
        BellyColour = Cream,
        Head = new()
        {
            Size = .58f,
            SnoutSize = new(.42f, .34f, .48f),
            SnoutDrop = .32f,
            MuzzleColour = Cream,
            EyeSize = .2f,
            Ear = Ear.Long with { TipOffset = default },
            EarSize = .7f,
        },
        Extras = [new(Joint.Body, pouch, fur), new(Joint.Body, DrawJoey)],
    };

    /// <summary>Draws a young kangaroo that looks out of its mother's pouch.</summary>
    static void DrawJoey(MeshBuilder mesh)
    {
        Paint joeyFur = new Colour(0xDDA068).WithGloss(.3f);
        Paint eyeColour = new Colour(0x231A1C);
        using var _ = mesh.PushTransform(0, .66f, .46f);
        mesh.SetPaint(joeyFur).AddSphere(default, radii: new(.22f, .2f, .19f), detail: 5);
        mesh.ForBothSides(1, DrawEarAndEye);
        DrawMuzzle(mesh);

        void DrawEarAndEye(float side)
        {
            Vector3 earRoot = new(side * .1f, .14f, -.03f);
            Vector3 earTip = new(side * .14f, .34f, -.06f);
            mesh.SetPaint(joeyFur).AddTaperedTube(startRadius: .055f, endRadius: .075f, segments: 7, earRoot, earTip);
            mesh.SetPaint(eyeColour).AddSphere(new(side * .1f, .03f, .165f), radii: new(.038f, .045f, .02f), detail: 2);
        }

        static void DrawMuzzle(MeshBuilder mesh)
        {
            mesh.SetPaint(Cream).AddSphere(new(0, -.05f, .15f), radii: new(.1f, .07f, .09f), detail: 3);
            mesh.SetPaint(Ink).AddSphere(new(0, -.03f, .235f), radii: new(.035f, .025f, .02f), detail: 1);
        }
    }
}
