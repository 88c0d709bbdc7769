namespace Toybox.Toys.People;

/// <summary>Accessory that is worn around the neck. It also hides the missing neck of figures.</summary>
public sealed record Neckwear(Model Model)
{
    public static Neckwear Scarf => field ??= Create(DrawScarf);

    /// <summary>Scarf tied in front, worn by sailors, cooks and train drivers.</summary>
    public static Neckwear Kerchief => field ??= Create(DrawKerchief);

    /// <summary>Clown's ruff.</summary>
    public static Neckwear Ruff => field ??= Create(DrawRuff);

    /// <summary>Flower garland that is worn around the neck.</summary>
    public static Neckwear Garland => field ??= Create(DrawGarland);

    public static Neckwear Lifejacket => field ??= Create(DrawLifejacket);

    /// <summary>Camera on a strap.</summary>
    public static Neckwear Camera => field ??= Create(DrawCamera);

    static Neckwear Create(Action<MeshBuilder> draw) => new(Model.Create(draw));

    static void DrawScarf(MeshBuilder mesh)
    {
        DrawNeckRing(mesh.SetPaint(Paint.Tinted.WithGloss(.2f)), thickness: .15f);
        mesh.AddTaperedTube(startRadius: .13f, endRadius: .15f, segments: 9,
            new(.24f, 1.10f, .40f), new(.27f, .82f, .50f), new(.26f, .56f, .50f));
        if (mesh.Level != DetailLevel.Far) DrawScarfStripe(mesh.SetPaint(Palette.Milk.WithGloss(.2f)));
    }

    static void DrawScarfStripe(MeshBuilder mesh) =>
        mesh.AddTube(radius: .155f, segments: 9, new(.265f, .66f, .50f), new(.26f, .62f, .50f));

    static void DrawKerchief(MeshBuilder mesh)
    {
        DrawNeckRing(mesh.SetPaint(Paint.Tinted.WithGloss(.3f)), thickness: .085f);
        mesh.AddSphere(new(0, 1.04f, .50f), radius: .085f, detail: 3);
        foreach (float side in Drawing.BothSides)
            mesh.AddTaperedTube(startRadius: .05f, endRadius: .1f, segments: 6,
                new(side * .02f, 1.02f, .50f), new(side * .16f, .84f, .50f));
    }

    static void DrawRuff(MeshBuilder mesh)
    {
        mesh.Paint = Paint.Tinted.WithGloss(.3f);
        foreach (var direction in Angle.Directions(mesh.GetStepCount(14, min: 10)))
            mesh.AddSphere(new(direction.X * .56f, 1.12f, direction.Y * .46f), radii: new(.17f, .10f, .17f), detail: 3);
    }

    static void DrawGarland(MeshBuilder mesh)
    {
        Colour[] colours = [Palette.Blossom, Palette.Honey, Palette.Poppy, Palette.Milk];
        foreach (var (i, direction) in Angle.Directions(mesh.GetStepCount(14, min: 8)).Index())
        {
            // The garland hangs lower in front.
            float y = 1.06f - .18f * MathF.Max(direction.Y, 0);
            mesh.Paint = colours[i % colours.Length].WithGloss(.3f);
            mesh.AddSphere(new(direction.X * .50f, y, direction.Y * .48f), radius: .115f, detail: 3);
        }
    }

    static void DrawLifejacket(MeshBuilder mesh)
    {
        mesh.Paint = Paint.Tinted.WithGloss(.4f);
        foreach (float side in Drawing.BothSides) DrawLifejacketHalf(mesh, side);
        mesh.Paint = Palette.Night.WithGloss(.4f);
        DrawBelt(mesh, y: .42f);
        DrawBelt(mesh, y: .72f);
    }

    /// <summary>Draws one half of a lifejacket: the collar and the float on the chest.</summary>
    /// <param name="side">-1 or 1.</param>
    static void DrawLifejacketHalf(MeshBuilder mesh, float side)
    {
        Vector3[] collar = [new(side * .26f, 1.08f, -.30f), new(side * .44f, 1.10f, .02f), new(side * .30f, .96f, .42f)];
        mesh.AddTube(radius: .17f, segments: 9, collar);
        mesh.AddBox(side * .28f, .58f, .50f, size: new(.48f, .66f, .26f), edgeRadius: .11f, steps: 3);
    }

    static void DrawBelt(MeshBuilder mesh, float y) =>
        mesh.AddTube(radius: .04f, segments: 6, new(-.50f, y, .62f), new(0, y, .66f), new(.50f, y, .62f));

    static void DrawCamera(MeshBuilder mesh)
    {
        DrawCameraStrap(mesh.SetPaint(Paint.Tinted.WithGloss(.3f)));
        DrawCameraBody(mesh.SetPaint(Palette.Night.WithGloss(.6f)), new(0, .52f, .58f));
    }

    static void DrawCameraStrap(MeshBuilder mesh)
    {
        Vector3[] strap =
            [new(-.20f, .60f, .54f), new(-.40f, 1.02f, .34f), new(0, 1.16f, -.42f), new(.40f, 1.02f, .34f), new(.20f, .60f, .54f)];
        mesh.AddTube(radius: .035f, segments: 5, strap);
    }

    /// <summary>Draws the camera's case, its lens and the red release button.</summary>
    static void DrawCameraBody(MeshBuilder mesh, Vector3 centre)
    {
        float lensY = centre.Y - .01f;
        Vector2[] lens = [new(0, 0), new(.13f, 0), new(.12f, .12f), new(0, .11f)];
        mesh.AddBox(centre.X, centre.Y, centre.Z, size: new(.50f, .32f, .18f), edgeRadius: .05f);
        using (mesh.PushTransform(new Vector3(0, lensY, .66f), pitch: 90)) mesh.AddRevolved(segments: 14, edgeRadius: .03f, lens);
        mesh.SetPaint(Palette.Sky.WithGloss(1)).AddSphere(new(0, lensY, .765f), radii: new(.075f, .075f, .03f), detail: 3);
        mesh.SetPaint(Palette.Poppy.WithGloss(.6f)).AddSphere(centre + new Vector3(.16f, .17f, 0), radius: .035f, detail: 2);
    }

    /// <summary>Draws a ring around the neck, at the narrowest place of the torso.</summary>
    static void DrawNeckRing(MeshBuilder mesh, float thickness)
    {
        var ring = Angle.DirectionsBetween(0, 360, mesh.GetStepCount(16, min: 9))
            .Select(direction => new Vector3(direction.X * .47f, 1.10f + .03f * direction.Y, direction.Y * .40f));
        mesh.AddTube(thickness, segments: 8, [.. ring]);
    }
}
