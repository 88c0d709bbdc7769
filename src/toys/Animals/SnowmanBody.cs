namespace Toybox.Toys.Animals;

/// <summary>Body plan for snowmen: two snowballs with twigs for arms.</summary>
public sealed record SnowmanBody : LeglessBody
{
    protected override Shape CreateTorso()
    {
        var bottom = Sdf.Sphere(BottomRadius).At(0, BottomRadius * .86f, 0);
        var top = Sdf.Sphere(TopRadius).At(0, Height + TopRadius * .2f, 0);
        return Sdf.SmoothUnion(blendDistance: .1f, bottom, top)
            .IntersectedWith(blendDistance: .06f, Sdf.HalfSpace(-Vector3.UnitY, height: 0));
    }

    protected override void AddArms(RiggedModel model, Vector3 shoulder)
    {
        Vector3 spread = new(0, 0, 78);
        model.AddLimbPair(Joint.ArmRight, Joint.Body, shoulder, Model.Create(DrawTwig), eulerAngles: spread);
    }

    static void DrawTwig(MeshBuilder mesh)
    {
        mesh.Paint = AnimalColours.Bark.WithGloss(.2f);
        mesh.AddTaperedTube(startRadius: .06f, endRadius: .04f, segments: 6, default, new(.02f, -.36f, 0), new(-.02f, -.72f, .04f));
        DrawFinger(root: new(.01f, -.5f, .02f), tip: new(.14f, -.66f, .06f));
        DrawFinger(root: new(0, -.58f, .03f), tip: new(-.14f, -.72f, .02f));

        void DrawFinger(Vector3 root, Vector3 tip) => mesh.AddTube(radius: .032f, segments: 5, root, tip);
    }
}
