namespace Toybox.Toys.Playthings;

/// <summary>3D model of a treasure chest with a lid that opens, filled with gold and jewels.</summary>
sealed class TreasureChestModel(Colour wood)
{
    const float HalfWidth = .95f;
    const float Depth = 1.2f;
    const float FrontZ = -Depth / 2;
    const float HingeZ = Depth / 2 - .02f;
    const float PlankHeight = .3f;

    // Distance between the sides of the chest and its golden bands, in units.
    const float BandInset = .18f;

    /// <summary>Creates a treasure chest with a lid that opens.</summary>
    public Toy Create()
    {
        var model = ToyRig.Create(mesh =>
        {
            DrawPlanks(mesh);
            DrawFittings(mesh);
            if (mesh.Level != DetailLevel.Far) TreasurePile.Draw(mesh);
        });
        model.AddMovingPart(Joint.Lid, new(0, .93f, HingeZ), mesh => mesh.DrawAt(new(0, 0, -HingeZ), DrawLid));
        return new()
        {
            Name = "Treasure chest",
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(seconds: .8f, (pose, open) => pose.Rotate(Joint.Lid, x: 78 * open)),
            Sockets = [new(SocketKind.Hold, new(0, .85f, 0), ParentJoint: Joint.Body, CustomName: "Inside")],
        };
    }

    /// <summary>Draws the box of a treasure chest from three rows of planks in slightly different shades.</summary>
    void DrawPlanks(MeshBuilder mesh)
    {
        DrawRow(y: 0, Palette.Milk);
        DrawRow(PlankHeight, Palette.Night);
        DrawRow(2 * PlankHeight, Palette.Milk);

        void DrawRow(float y, Colour shade)
        {
            using var _ = mesh.PushTransform(0, y, 0);
            mesh.Paint = wood.Mix(shade, .05f).WithGloss(.4f);
            OpenBox.Draw(mesh, 2 * HalfWidth, PlankHeight + .01f, Depth, thickness: .14f);
        }
    }

    static void DrawFittings(MeshBuilder mesh)
    {
        mesh.SetPaint(Materials.Gold).ForBothSides(HalfWidth - BandInset, x => DrawBand(mesh, x));
        mesh.AddBox(0, .9f, FrontZ, size: new(2 * HalfWidth + .06f, .1f, .09f), edgeRadius: .035f);
        DrawLock(mesh);
    }

    /// <summary>Draws a vertical band on the front and back of the chest.</summary>
    static void DrawBand(MeshBuilder mesh, float x) => mesh.ForBothSides(Depth / 2, z =>
        mesh.AddStandingBox(x, 0, z, size: new(.2f, .92f, .08f), edgeRadius: .03f));

    static void DrawLock(MeshBuilder mesh)
    {
        const float KeyholeZ = FrontZ - .1f;
        mesh.AddStandingBox(0, .45f, FrontZ - .05f, size: new(.36f, .4f, .1f), edgeRadius: .04f);
        mesh.SetPaint(Palette.Night).AddSphere(new(0, .68f, KeyholeZ), radii: new(.055f, .055f, .02f), detail: 3);
        mesh.AddBox(0, .58f, KeyholeZ, size: new(.04f, .14f, .02f), edgeRadius: .008f, steps: 1);
    }

    // Draws the lid of a treasure chest. The origin is at the height of the hinge, in the middle of the chest.
    void DrawLid(MeshBuilder mesh)
    {
        using (mesh.PushTransform(Vector3.Zero, yaw: 90))
        {
            mesh.SetPaint(wood.WithGloss(.4f)).AddExtruded(CreateArch(Depth / 2, bottom: .02f), 2 * HalfWidth, edgeRadius: .08f);
            mesh.Paint = Materials.Gold;
            mesh.ForBothSides(HalfWidth - BandInset, z =>
                mesh.AddExtruded(new(0, 0, z), CreateArch(Depth / 2 + .035f, bottom: 0), thickness: .2f, edgeRadius: .04f));
        }
        mesh.AddStandingBox(0, -.12f, FrontZ - .06f, size: new(.26f, .3f, .1f), edgeRadius: .04f);

        Outline CreateArch(float radius, float bottom)
        {
            var arc = Angle.DirectionsBetween(0, 180, mesh.GetStepCount(12, min: 6))
                .Select(direction => new Vector2(direction.X * radius, bottom + direction.Y * radius * .75f));
            return mesh.RoundedOutline(radius: .04f, [.. arc]);
        }
    }
}
