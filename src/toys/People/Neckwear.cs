namespace Toybox.Toys.People;

/// <summary>Accessory that is worn around the neck. It also hides the missing neck of figures.</summary>
public sealed record Neckwear(Model Model)
{
    public static Neckwear Scarf => field ??= new(Model.Create(mesh =>
    {
        mesh.Paint = Paint.Tinted.WithGloss(.2f);
        WrapAroundNeck(mesh, thickness: .15f);
        mesh.AddTaperedTube(startRadius: .13f, endRadius: .15f, segments: 9,
            new(.24f, 1.10f, .40f), new(.27f, .82f, .50f), new(.26f, .56f, .50f));
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = Palette.Milk.WithGloss(.2f);
        mesh.AddTube(radius: .155f, segments: 9, new(.265f, .66f, .50f), new(.26f, .62f, .50f));
    }));

    /// <summary>Scarf tied in front, worn by sailors, cooks and train drivers.</summary>
    public static Neckwear Kerchief => field ??= new(Model.Create(mesh =>
    {
        mesh.Paint = Paint.Tinted.WithGloss(.3f);
        WrapAroundNeck(mesh, thickness: .085f);
        mesh.AddSphere(new(0, 1.04f, .50f), radius: .085f, detail: 3);
        foreach (float side in Drawing.BothSides)
            mesh.AddTaperedTube(startRadius: .05f, endRadius: .1f, segments: 6,
                new(side * .02f, 1.02f, .50f), new(side * .16f, .84f, .50f));
    }));

    /// <summary>Clown's ruff.</summary>
    public static Neckwear Ruff => field ??= new(Model.Create(mesh =>
    {
        mesh.Paint = Paint.Tinted.WithGloss(.3f);
        foreach (var direction in Angle.Directions(mesh.GetStepCount(14, min: 10)))
            mesh.AddSphere(new(direction.X * .56f, 1.12f, direction.Y * .46f), radii: new(.17f, .10f, .17f), detail: 3);
    }));

    /// <summary>Flower garland that is worn around the neck.</summary>
    public static Neckwear Garland => field ??= new(Model.Create(mesh =>
    {
        Colour[] colours = [Palette.Blossom, Palette.Honey, Palette.Poppy, Palette.Milk];
        foreach (var (i, direction) in Angle.Directions(mesh.GetStepCount(14, min: 8)).Index())
        {
            mesh.Paint = colours[i % colours.Length].WithGloss(.3f);
            mesh.AddSphere(new(direction.X * .50f, 1.06f - .18f * MathF.Max(direction.Y, 0), direction.Y * .48f), radius: .115f, detail: 3);
        }
    }));

    public static Neckwear Lifejacket => field ??= new(Model.Create(mesh =>
    {
        mesh.Paint = Paint.Tinted.WithGloss(.4f);
        foreach (float side in Drawing.BothSides)
        {
            Vector3[] collar = [new(side * .26f, 1.08f, -.30f), new(side * .44f, 1.10f, .02f), new(side * .30f, .96f, .42f)];
            mesh.AddTube(radius: .17f, segments: 9, collar);
            mesh.AddBox(side * .28f, .58f, .50f, size: new(.48f, .66f, .26f), edgeRadius: .11f, steps: 3);
        }
        mesh.Paint = Palette.Night.WithGloss(.4f);
        float[] beltHeights = [.42f, .72f];
        foreach (float y in beltHeights)
            mesh.AddTube(radius: .04f, segments: 6, new(-.50f, y, .62f), new(0, y, .66f), new(.50f, y, .62f));
    }));

    /// <summary>Camera on a strap.</summary>
    public static Neckwear Camera => field ??= new(Model.Create(mesh =>
    {
        mesh.Paint = Paint.Tinted.WithGloss(.3f);
        Vector3[] strap =
            [new(-.20f, .60f, .54f), new(-.40f, 1.02f, .34f), new(0, 1.16f, -.42f), new(.40f, 1.02f, .34f), new(.20f, .60f, .54f)];
        mesh.AddTube(radius: .035f, segments: 5, strap);
        const float LensY = .51f;
        mesh.Paint = Palette.Night.WithGloss(.6f);
        mesh.AddBox(0, LensY + .01f, .58f, size: new(.50f, .32f, .18f), edgeRadius: .05f);
        Vector2[] lens = [new(0, 0), new(.13f, 0), new(.12f, .12f), new(0, .11f)];
        using (mesh.PushTransform(new Vector3(0, LensY, .66f), pitch: 90))
            mesh.AddRevolved(segments: 14, edgeRadius: .03f, lens);
        mesh.Paint = Palette.Sky.WithGloss(1);
        mesh.AddSphere(new(0, LensY, .765f), radii: new(.075f, .075f, .03f), detail: 3);
        mesh.Paint = Palette.Poppy.WithGloss(.6f);
        mesh.AddSphere(new(.16f, .69f, .58f), radius: .035f, detail: 2);
    }));

    /// <summary>Draws a ring around the neck, at the narrowest place of the torso.</summary>
    static void WrapAroundNeck(MeshBuilder mesh, float thickness)
    {
        var ring = Angle.DirectionsBetween(0, 360, mesh.GetStepCount(16, min: 9))
            .Select(direction => new Vector3(direction.X * .47f, 1.10f + .03f * direction.Y, direction.Y * .40f));
        mesh.AddTube(thickness, segments: 8, [.. ring]);
    }
}
