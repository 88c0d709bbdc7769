namespace Mobbi.NumberTrain;

/// <summary>3D models for a carriage's cargo box, which has two halves with a lid each.</summary>
static class CargoBoxModels
{
    /// <summary>Half the width of a cargo box, in units.</summary>
    public const float HalfWidth = .58f;

    /// <summary>Height of a cargo box, in units.</summary>
    public const float Height = 1.36f;

    /// <summary>3D model of the rear half of a cargo box, with a window. Open on the side that faces the front half.</summary>
    public static readonly Model RearHalf = Model.Create(static mesh =>
    {
        Vector2[] wall = [new(-HalfWidth, 0), new(HalfWidth, 0), new(HalfWidth, Height), new(-HalfWidth, Height)];
        var window = mesh.RoundedOutline(.16f, new(-.38f, .34f), new(.4f, .34f), new(.4f, 1.16f), new(-.38f, 1.16f));
        var windowFrame = mesh.RoundedOutline(.2f, new(-.43f, .29f), new(.45f, .29f), new(.45f, 1.21f), new(-.43f, 1.21f));
        mesh.SetPaint(Paint.Tinted);
        using (mesh.PushTransform(0, 0, -.6f)) mesh.AddExtruded(mesh.RoundedOutline(.05f, wall), thickness: .08f, edgeRadius: .03f, window);
        using (mesh.PushTransform(0, 0, .6f)) mesh.AddExtruded(mesh.RoundedOutline(.05f, wall), thickness: .08f, edgeRadius: .03f);
        mesh.AddStandingBox(-HalfWidth + .04f, 0, 0, new(.08f, Height, 1.2f), edgeRadius: .03f);
        mesh.SetPaint(Palette.Milk);
        using (mesh.PushTransform(0, 0, -.65f)) mesh.AddExtruded(windowFrame, thickness: .05f, edgeRadius: .02f, window);
    });

    /// <summary>3D model of the front half of a cargo box, a mirror image of <see cref="RearHalf"/>.</summary>
    public static readonly Model FrontHalf = RearHalf.Mirrored();

    /// <summary>3D model of a cargo box lid. Extends along the x axis from its hinge at the origin.</summary>
    public static readonly Model Lid = Model.Create(static mesh =>
    {
        mesh.SetPaint(Paint.Tinted);
        mesh.AddStandingBox(HalfWidth, 0, 0, new(2 * HalfWidth, .12f, 1.34f), edgeRadius: .05f);
        mesh.SetPaint(Palette.Milk);
        mesh.AddStandingBox(HalfWidth, .1f, 0, new(.7f, .05f, .8f), edgeRadius: .02f);
        // Knob of the lid.
        mesh.SetPaint(Palette.Honey);
        mesh.AddSphere(new(2 * HalfWidth - .1f, .1f, -.4f), radius: .08f, detail: 3);
    });
}
