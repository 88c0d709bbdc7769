using static Toybox.Curves;

namespace Toybox.Toys.Playthings;

/// <summary>3D model of a party blower that unrolls.</summary>
sealed class PartyBlowerModel(Colour colour, Colour secondColour)
{
    const Joint UnrolledPaper = Joint.Stick;
    const Joint PaperCoil = Joint.Tail;
    const float Height = .52f;

    /// <summary>Creates a party blower that unrolls while the animator parameter "IsWorking" is set.</summary>
    public Toy Create()
    {
        var model = ToyRig.Create(DrawMouthpiece);
        model.AddBone(UnrolledPaper, Joint.Body, new(.05f, Height, 0), scale: new(.1f, 1, 1));
        model.AddPart(UnrolledPaper, Model.Create(DrawUnrolledPaper));
        model.AddMovingPart(PaperCoil, new(-.06f, Height, 0), DrawCoil);
        return new()
        {
            Name = "Party blower",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(Clip.Loop("Party blower", seconds: 1.2f, RollOut)),
        };
    }

    static void RollOut(Pose pose, float t)
    {
        float extension = InterpolateKeys(t, (0, 0), (.18f, 1.05f), (.3f, 1), (.7f, 1), (1, 0));
        float coilSize = 1 - .6f * extension;
        pose.Scale(UnrolledPaper, 1 + 9 * extension, 1, 1);
        pose.Move(PaperCoil, x: -extension);
        pose.Scale(PaperCoil, coilSize, coilSize, 1);
        pose.Rotate(PaperCoil, z: 330 * extension);
    }

    void DrawMouthpiece(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(.45f, Height, 0), roll: 90);
        mesh.SetPaint(colour).AddTaperedCylinder(bottomRadius: .06f, topRadius: .12f, height: .4f, edgeRadius: .03f, segments: 16);
        mesh.SetPaint(secondColour).AddCylinder(new(0, -.1f, 0), radius: .05f, height: .12f, edgeRadius: .02f, segments: 12);
    }

    void DrawUnrolledPaper(MeshBuilder mesh)
    {
        for (int i = 0; i < 8; i++)
            mesh.SetPaint(GetStripePaint(i)).AddBox(-.07f - i * .14f, 0, 0, size: new(.145f, .13f, .22f), edgeRadius: .03f, steps: 1);
    }

    // Draws the rolled-up end of the party blower's paper tube as a spiral.
    void DrawCoil(MeshBuilder mesh)
    {
        const int StripeCount = 5, PointsPerStripe = 5;
        using var _ = mesh.PushScale(z: 3.6f);
        for (int stripe = 0; stripe < StripeCount; stripe++)
        {
            var spiral = Enumerable.Range(stripe * PointsPerStripe, PointsPerStripe + 1).Select(GetSpiralPoint);
            mesh.SetPaint(GetStripePaint(stripe)).AddTube(radius: .032f, segments: 6, [.. spiral]);
        }

        static Vector3 GetSpiralPoint(int i)
        {
            const float StartAngle = 90, DegreesPerPoint = 44;
            Vector3 centre = new(0, -.24f, 0);
            float radius = .27f - i * .0095f;
            return centre + new Vector3(Angle.Direction(StartAngle + i * DegreesPerPoint) * radius, 0);
        }
    }

    Paint GetStripePaint(int index) => (index % 2 == 0 ? secondColour : colour).WithGloss(.3f);
}
