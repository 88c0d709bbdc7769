namespace Toybox.Toys.People;

/// <summary>Draws the models for <see cref="Neckwear"/>. Positions are relative to the figure's hips.</summary>
static class NeckwearModels
{
    /// <summary>Z coordinate of parts that hang in front of the chest.</summary>
    const float ChestZ = .50f;

    public static void DrawScarf(MeshBuilder mesh)
    {
        mesh.Paint = Paint.Tinted.WithGloss(.2f);
        DrawRing(mesh, thickness: .15f);
        DrawLooseEnd(mesh);
        if (mesh.Level != DetailLevel.Far) DrawStripe(mesh.SetPaint(Palette.Milk.WithGloss(.2f)));

        static void DrawLooseEnd(MeshBuilder mesh) => mesh.AddTaperedTube(startRadius: .13f, endRadius: .15f, segments: 9,
            new(.24f, 1.10f, .40f), new(.27f, .82f, ChestZ), new(.26f, .56f, ChestZ));

        static void DrawStripe(MeshBuilder mesh) =>
            mesh.AddTube(radius: .155f, segments: 9, new(.265f, .66f, ChestZ), new(.26f, .62f, ChestZ));
    }

    public static void DrawKerchief(MeshBuilder mesh)
    {
        mesh.Paint = Paint.Tinted.WithGloss(.3f);
        DrawRing(mesh, thickness: .085f);
        DrawKnot(mesh);
        foreach (float side in Drawing.BothSides) DrawCorner(mesh, side);

        static void DrawKnot(MeshBuilder mesh) => mesh.AddSphere(new(0, 1.04f, ChestZ), radius: .085f, detail: 3);

        static void DrawCorner(MeshBuilder mesh, float side) => mesh.AddTaperedTube(startRadius: .05f, endRadius: .1f, segments: 6,
            new(side * .02f, 1.02f, ChestZ), new(side * .16f, .84f, ChestZ));
    }

    public static void DrawRuff(MeshBuilder mesh)
    {
        mesh.Paint = Paint.Tinted.WithGloss(.3f);
        foreach (var direction in Angle.Directions(mesh.GetStepCount(14, min: 10)))
            mesh.AddSphere(new(direction.X * .56f, 1.12f, direction.Y * .46f), radii: new(.17f, .10f, .17f), detail: 3);
    }

    public static void DrawGarland(MeshBuilder mesh)
    {
        // Height of the garland at the back, and the distance by which it hangs lower in front.
        const float BackHeight = 1.06f, Sag = .18f;
        Colour[] colours = [Palette.Blossom, Palette.Honey, Palette.Poppy, Palette.Milk];
        foreach (var (i, direction) in Angle.Directions(mesh.GetStepCount(14, min: 8)).Index())
        {
            float height = BackHeight - Sag * MathF.Max(direction.Y, 0);
            mesh.Paint = colours[i % colours.Length].WithGloss(.3f);
            mesh.AddSphere(new(direction.X * .50f, height, direction.Y * .48f), radius: .115f, detail: 3);
        }
    }

    public static void DrawLifejacket(MeshBuilder mesh)
    {
        mesh.Paint = Paint.Tinted.WithGloss(.4f);
        foreach (float side in Drawing.BothSides) DrawHalf(mesh, side);
        mesh.Paint = Palette.Night.WithGloss(.4f);
        DrawBelt(mesh, y: .42f);
        DrawBelt(mesh, y: .72f);

        static void DrawHalf(MeshBuilder mesh, float side)
        {
            Vector3[] collar = [new(side * .26f, 1.08f, -.30f), new(side * .44f, 1.10f, .02f), new(side * .30f, .96f, .42f)];
            mesh.AddTube(radius: .17f, segments: 9, collar);
            mesh.AddBox(side * .28f, .58f, ChestZ, size: new(.48f, .66f, .26f), edgeRadius: .11f, steps: 3);
        }

        static void DrawBelt(MeshBuilder mesh, float y) =>
            mesh.AddTube(radius: .04f, segments: 6, new(-.50f, y, .62f), new(0, y, .66f), new(.50f, y, .62f));
    }

    public static void DrawCamera(MeshBuilder mesh)
    {
        const float LensY = .51f;
        DrawCameraStrap(mesh.SetPaint(Paint.Tinted.WithGloss(.3f)));
        DrawCasing(mesh.SetPaint(Palette.Night.WithGloss(.6f)));
        mesh.SetPaint(Palette.Sky.WithGloss(1)).AddSphere(new(0, LensY, .765f), radii: new(.075f, .075f, .03f), detail: 3);
        DrawShutterButton(mesh.SetPaint(Palette.Poppy.WithGloss(.6f)));

        static void DrawCameraStrap(MeshBuilder mesh) => mesh.AddTube(radius: .035f, segments: 5,
            new(-.20f, .60f, .54f), new(-.40f, 1.02f, .34f), new(0, 1.16f, -.42f), new(.40f, 1.02f, .34f), new(.20f, .60f, .54f));

        static void DrawCasing(MeshBuilder mesh)
        {
            Vector2[] lensBarrel = [new(0, 0), new(.13f, 0), new(.12f, .12f), new(0, .11f)];
            mesh.AddBox(0, LensY + .01f, .58f, size: new(.50f, .32f, .18f), edgeRadius: .05f);
            using (mesh.PushTransform(new Vector3(0, LensY, .66f), pitch: 90))
                mesh.AddRevolved(segments: 14, edgeRadius: .03f, lensBarrel);
        }

        static void DrawShutterButton(MeshBuilder mesh) => mesh.AddSphere(new(.16f, .69f, .58f), radius: .035f, detail: 2);
    }

    /// <summary>Draws a ring around the neck, where the torso is narrowest.</summary>
    static void DrawRing(MeshBuilder mesh, float thickness)
    {
        var ring = Angle.DirectionsBetween(0, 360, mesh.GetStepCount(16, min: 9))
            .Select(direction => new Vector3(direction.X * .47f, 1.10f + .03f * direction.Y, direction.Y * .40f));
        mesh.AddTube(thickness, segments: 8, [.. ring]);
    }
}
