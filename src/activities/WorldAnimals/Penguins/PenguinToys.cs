namespace Mobbi.WorldAnimals;

/// <summary>3D models of the ice in the penguin scene: the slide, the steps and the floes. They are in world units.</summary>
static class PenguinToys
{
    /// <summary>Height of the ice above the water, in units.</summary>
    public const float IceHeight = .3f;

    /// <summary>Z coordinate of the steps, the slide and the row of penguins at its end.</summary>
    public const float LaneZ = .5f;

    static readonly Colour snow = new(0xF4F8FF);
    static readonly Colour deepIce = new(0x6ED6DC);
    static readonly Colour paleIce = new(0xB8EEF0);

    /// <summary>Points of the path down the slide, along the row of penguins and into the water, each with its slope in degrees.</summary>
    public static readonly (Vector3 Position, float Slope)[] SlidePath =
    [
        (new(-1.45f, 2.12f, LaneZ), 34),
        (new(-.5f, 1.45f, LaneZ), 36),
        (new(.35f, .86f, LaneZ), 32),
        (new(1.05f, .5f, LaneZ), 18),
        (new(1.6f, IceHeight + .04f, LaneZ), 3),
        (new(4.8f, IceHeight + .02f, LaneZ), 0),
        (new(5.4f, .05f, LaneZ), 50),
        (new(5.75f, -1, LaneZ), 75),
    ];

    public static readonly Vector3[] Steps = [new(-3.8f, .9f, LaneZ), new(-2.95f, 1.55f, LaneZ), new(-2.1f, 2.2f, LaneZ)];

    public static readonly Model Slide = Model.Create(static mesh =>
    {
        mesh.Paint = deepIce.WithGloss(1);
        using (mesh.PushTransform(0, 0, LaneZ)) mesh.AddExtruded(CreateSlideOutline(mesh, rise: 0), thickness: 1.1f, edgeRadius: .06f);
        mesh.Paint = snow.WithGloss(.4f);
        DrawSlideRim(mesh, side: -.62f);
        DrawSlideRim(mesh, side: .62f);
    });

    public static readonly Model Stairs = Model.Create(static mesh =>
    {
        foreach (var (i, step) in Steps.Index())
        {
            mesh.Paint = deepIce.Mix(paleIce, i % 2 * .5f).WithGloss(.9f);
            mesh.AddStandingBox(step.X, -.4f, LaneZ, new(.89f, step.Y + .3f, 1.3f), edgeRadius: .1f);
            mesh.Paint = snow.WithGloss(.3f);
            mesh.AddStandingBox(step.X, step.Y - .14f, LaneZ, new(.93f, .14f, 1.36f), edgeRadius: .06f);
        }
    });

    /// <summary>Creates the model of a snow-covered ice floe.</summary>
    /// <param name="corners">X and z coordinates of the floe's corners.</param>
    public static Model CreateFloe(params Vector2[] corners) => Model.Create(mesh =>
    {
        mesh.Paint = deepIce.Mix(paleIce, .4f).WithGloss(.9f);
        DrawFloeLayer(mesh, corners, bottom: -.5f, top: IceHeight - .08f, margin: 0);
        mesh.Paint = snow.WithGloss(.3f);
        DrawFloeLayer(mesh, corners, bottom: IceHeight - .1f, top: IceHeight, margin: .05f);
    });

    static void DrawSlideRim(MeshBuilder mesh, float side)
    {
        using (mesh.PushTransform(0, 0, LaneZ + side))
            mesh.AddExtruded(CreateSlideOutline(mesh, rise: .16f), thickness: .2f, edgeRadius: .08f);
    }

    /// <summary>Creates the side view outline of the slide.</summary>
    /// <param name="rise">Height above the surface on which the penguins slide.</param>
    static Outline CreateSlideOutline(MeshBuilder mesh, float rise) => mesh.RoundedOutline(.1f,
        new(-1.7f, -.4f),
        new(1.75f, -.4f),
        new(1.75f, IceHeight + rise),
        new(1.05f, .45f + rise),
        new(.35f, .81f + rise),
        new(-.5f, 1.4f + rise),
        new(-1.45f, 2.07f + rise),
        new(-1.7f, 2.16f + rise));

    /// <summary>Draws a horizontal layer of a floe.</summary>
    /// <param name="margin">Overhang of the layer beyond the corners, in units.</param>
    static void DrawFloeLayer(MeshBuilder mesh, Vector2[] corners, float bottom, float top, float margin)
    {
        var shape = Outline.RoundedClosed(radius: .35f, steps: 5, corners);
        var enlargedShape = Outline.SmoothClosed([.. shape.Points.Select(point => point.Position + point.Normal * margin)]);
        using (mesh.PushTransform(new Vector3(0, (bottom + top) / 2, 0), pitch: 90))
            mesh.AddExtruded(enlargedShape, top - bottom, edgeRadius: .05f);
    }
}
