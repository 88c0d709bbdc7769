using static Toybox.Toys.People.HatParts;

namespace Toybox.Toys.People;

/// <summary>3D models of hats for storybook characters.</summary>
public static class StoryHats
{
    public static Hat Pirate => field ??= Hat.CreateFromDrawing(DrawPirateHat);

    public static Hat Wizard => field ??= Hat.CreateFromDrawing(DrawWizardHat);

    /// <summary>Elf's hat: pointed, with a bell.</summary>
    public static Hat Elf => field ??= Hat.CreateFromDrawing(DrawElfHat);

    /// <summary>Long, drooping hat with fur trim and a bobble, such as a Santa hat. Also used as a nightcap.</summary>
    public static Hat Bobble => field ??= Hat.CreateFromDrawing(DrawBobbleHat);

    static void DrawPirateHat(MeshBuilder mesh)
    {
        // With more gloss, the flat front would reflect the sky and look white.
        mesh.Paint = Paint.Tinted.WithGloss(.2f);
        DrawDome(mesh, height: .60f);
        mesh.AddExtruded(new(0, .02f, .84f), CreateBicorn(mesh), thickness: .16f, edgeRadius: .07f);
        DrawSkullAndBones(mesh.SetPaint(Palette.Milk));
    }

    static Outline CreateBicorn(MeshBuilder mesh)
    {
        int steps = mesh.GetStepCount(12, min: 6);
        var crest = Enumerable.Range(1, steps - 1).Select(i => 1 - 2f * i / steps)
            .Select(x => new Vector2(1.2f * x, .10f + .68f * MathF.Pow(1 - x * x, .7f)));
        return mesh.RoundedOutline(radius: .12f, [new(1.3f, -.02f), .. crest, new(-1.3f, -.02f), new(0, .04f)]);
    }

    /// <summary>Adds a skull and crossbones to the mesh, on the front of a hat.</summary>
    static void DrawSkullAndBones(MeshBuilder mesh)
    {
        const float FrontZ = .95f;
        mesh.AddSphere(new(0, .40f, FrontZ), radii: new(.17f, .15f, .06f), detail: 4);
        mesh.ForBothSides(.2f, lowerX => mesh.AddTube(radius: .04f, segments: 6, new(lowerX, .16f, FrontZ), new(-lowerX, .28f, FrontZ)));
    }

    static void DrawWizardHat(MeshBuilder mesh)
    {
        const float BaseRadius = 1.02f, TipRadius = .05f;
        Vector2[] brim = [new(.9f, -.04f), new(1.5f, -.10f), new(1.5f, 0), new(.98f, .08f)];
        mesh.AddRevolved(segments: 28, edgeRadius: .05f, brim);
        DrawBentCone(mesh, t => BaseRadius * (1 - t) * (1 - .25f * t) + TipRadius,
            new(0, .02f, 0), new(0, .62f, 0), new(.06f, 1.15f, -.10f), new(.30f, 1.62f, -.26f));
        mesh.Paint = Palette.Honey;
        if (mesh.Level < DetailLevel.Far) DrawBand(mesh, height: .20f, thickness: .035f);
    }

    static void DrawElfHat(MeshBuilder mesh)
    {
        const float BaseRadius = 1, TipRadius = .06f;
        DrawBentCone(mesh, t => BaseRadius * (1 - t) + TipRadius,
            new(0, .02f, 0), new(0, .60f, -.02f), new(.10f, 1.10f, -.16f), new(.40f, 1.42f, -.34f));
        mesh.SetPaint(Palette.Honey.WithGloss(.9f)).AddSphere(new(.44f, 1.46f, -.36f), radius: .13f, detail: 4);
        DrawHem(mesh.SetPaint(Palette.Poppy.WithGloss(.2f)), edgeRadius: .07f,
            new(.90f, -.10f), new(1.08f, -.08f), new(1.08f, .12f), new(.92f, .14f));
    }

    static void DrawBobbleHat(MeshBuilder mesh)
    {
        const float BaseRadius = 1.02f, TipRadius = .07f;
        DrawBentCone(mesh, t => (BaseRadius - .10f * t) * MathF.Pow(1 - t, .72f) + TipRadius,
            new(0, .02f, 0), new(0, .46f, -.02f), new(.22f, .92f, -.10f), new(.78f, 1.04f, -.16f), new(1.20f, .66f, -.16f));
        // Fill a gap where the tube folds and turns inside out. Otherwise, the head would be visible through it.
        mesh.AddSphere(new(.1f, .12f, -.02f), radii: new(.89f, .6f, .89f), detail: 10);
        DrawHem(mesh.SetPaint(Palette.Milk.WithGloss(0)), edgeRadius: .10f,
            new(.88f, -.12f), new(1.13f, -.10f), new(1.13f, .16f), new(.92f, .18f));
        mesh.AddSphere(new(1.24f, .54f, -.16f), radius: .20f, detail: 5);
    }

    /// <summary>Adds the cone of a pointed hat to the mesh, along a curved path from the head to the tip.</summary>
    /// <param name="getRadius">Returns the radius at a progress along the path, from 0 (head) to 1 (tip).</param>
    static void DrawBentCone(MeshBuilder mesh, Func<float, float> getRadius, params Vector3[] path)
    {
        // Tubes end in hemispheres, and a large hemisphere would reach the face. Therefore, the tube starts with a small radius.
        const float StartRadius = .05f;
        mesh.AddTube(segments: 20, t => t == 0 ? StartRadius : getRadius(t), path);
    }

    static void DrawHem(MeshBuilder mesh, float edgeRadius, params ReadOnlySpan<Vector2> profile) =>
        mesh.AddRevolved(segments: 26, edgeRadius, profile);
}
