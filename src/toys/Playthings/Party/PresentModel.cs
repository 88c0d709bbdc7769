namespace Toybox.Toys.Playthings;

/// <summary>3D model of a gift box with a square base. Its lid pops off when it opens.</summary>
sealed class PresentModel(Colour paper, Colour ribbon, float width, float height)
{
    readonly float ribbonWidth = width * .17f;

    /// <summary>Creates a gift box whose lid pops off when it opens.</summary>
    public Toy Create()
    {
        var model = ToyRig.Create(DrawBox);
        model.AddMovingPart(Joint.Lid, new(0, height, 0), DrawLid);
        return new()
        {
            Name = "Present",
            RiggedModel = model,
            Sockets = [new(SocketKind.Hold, new(0, height * .6f, 0), ParentJoint: Joint.Body, CustomName: "Inside")],
            Controller = WorkControllers.CreateOpenable(seconds: .7f, PoseLid),
        };
    }

    // Poses the lid of a present, which jumps up and lands on the ground beside the box.
    void PoseLid(Pose pose, float open)
    {
        float jumpHeight = .55f * MathF.Sin(MathF.Min(open, 1) * 2.6f) + .1f * open;
        pose.Move(Joint.Lid, (width * .75f + .1f) * open, jumpHeight);
        pose.Rotate(Joint.Lid, z: -62 * open);
    }

    void DrawBox(MeshBuilder mesh)
    {
        OpenBox.Draw(mesh.SetPaint(paper.WithGloss(.5f)), width, height, width, thickness: .08f);
        DrawRibbon(mesh);
        if (mesh.Level == DetailLevel.Far) return;
        DrawDots(mesh);
        DrawTissuePaper(mesh);
    }

    void DrawRibbon(MeshBuilder mesh)
    {
        mesh.SetPaint(ribbon).AddStandingBox(0, 0, -width / 2, size: new(ribbonWidth, height, .05f), edgeRadius: .02f, steps: 1);
        mesh.ForBothSides(width / 2,
            x => mesh.AddStandingBox(x, 0, 0, size: new(.05f, height, ribbonWidth), edgeRadius: .02f, steps: 1));
    }

    void DrawDots(MeshBuilder mesh)
    {
        mesh.Paint = paper.Mix(Palette.Milk, .45f).WithGloss(.5f);
        foreach (var (x, y) in new[] { (-.3f, .28f), (.3f, .5f), (-.32f, .75f), (.32f, .2f) })
            mesh.AddDot(new(x * width, y * height, -width / 2), -Vector3.UnitZ, radius: .075f);
    }

    void DrawTissuePaper(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk.WithGloss(.1f);
        foreach (var (x, z) in new[] { (-1, -1), (0, -1), (1, -1), (-1, 0), (0, 0), (1, 0), (-1, 1) })
            mesh.AddSphere(new(x * width * .26f, height * .62f, z * width * .26f), width * .17f, detail: 3);
    }

    void DrawLid(MeshBuilder mesh)
    {
        mesh.SetPaint(paper.Mix(Palette.Milk, .12f).WithGloss(.5f))
            .AddStandingBox(0, -.06f, 0, size: new(width + .1f, .24f, width + .1f), edgeRadius: MathF.Min(width * .07f, .08f));
        mesh.Paint = ribbon;
        mesh.AddStandingBox(0, -.07f, 0, size: new(ribbonWidth, .27f, width + .14f), edgeRadius: .025f, steps: 1);
        mesh.AddStandingBox(0, -.07f, 0, size: new(width + .14f, .27f, ribbonWidth), edgeRadius: .025f, steps: 1);
        using (mesh.PushTransform(new Vector3(0, .2f, 0), scale: MathF.Min(width, 1.1f))) DrawBow(mesh);
    }

    static void DrawBow(MeshBuilder mesh)
    {
        Vector3 knot = new(0, .02f, 0);
        foreach (var direction in Angle.Directions(4, startAngle: 45))
        {
            Vector3 outward = new(direction.X, 0, direction.Y);
            mesh.AddTube(radius: .05f, segments: 8,
                knot, outward * .25f + new Vector3(0, .2f, 0), outward * .4f + new Vector3(0, .13f, 0), outward * .3f, knot);
        }
        mesh.AddSphere(new(0, .06f, 0), radius: .08f, detail: 4);
    }
}
