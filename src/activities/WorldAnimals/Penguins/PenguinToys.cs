namespace Mobbi.WorldAnimals;

/// <summary>Models of the ice: the slide, the steps and the floes. They are in world units.</summary>
static class PenguinToys
{
    /// <summary>Height of the ice above the water, in units.</summary>
    public const float IceHeight = .3f;

    /// <summary>Z coordinate of the steps, the slide and the penguins at its end.</summary>
    public const float LaneZ = .5f;

    static readonly Colour snow = new(0xF4F8FF);
    static readonly Colour deep = new(0x6ED6DC);
    static readonly Colour pale = new(0xB8EEF0);

    /// <summary>Positions on the slide and further along the line of penguins into the water, each with the slope in degrees.</summary>
    public static readonly (Vector3 At, float Steep)[] SlidePath =
    [
        (new(-1.45f, 2.12f, LaneZ), 34), (new(-.5f, 1.45f, LaneZ), 36), (new(.35f, .86f, LaneZ), 32), (new(1.05f, .5f, LaneZ), 18),
        (new(1.6f, IceHeight + .04f, LaneZ), 3), (new(4.8f, IceHeight + .02f, LaneZ), 0), (new(5.4f, .05f, LaneZ), 50),
        (new(5.75f, -1, LaneZ), 75),
    ];

    public static readonly Vector3[] Steps = [new(-3.8f, .9f, LaneZ), new(-2.95f, 1.55f, LaneZ), new(-2.1f, 2.2f, LaneZ)];

    public static readonly Model Slide = Model.Create(static mesh =>
    {
        Outline Side(float rise) =>
            mesh.RoundedOutline(.1f, new(-1.7f, -.4f), new(1.75f, -.4f), new(1.75f, IceHeight + rise), new(1.05f, .45f + rise),
            new(.35f, .81f + rise), new(-.5f, 1.4f + rise), new(-1.45f, 2.07f + rise), new(-1.7f, 2.16f + rise));
        mesh.Paint = deep.WithGloss(1);
        using (mesh.PushTransform(0, 0, LaneZ)) mesh.AddExtruded(Side(0), 1.1f, .06f);
        mesh.Paint = snow.WithGloss(.4f);
        foreach (float side in stackalloc[] { -.62f, .62f })
            using (mesh.PushTransform(0, 0, LaneZ + side)) mesh.AddExtruded(Side(.16f), .2f, .08f);
    });

    public static readonly Model Stairs = Model.Create(static mesh =>
    {
        foreach (var (i, step) in Steps.Index())
        {
            mesh.Paint = deep.Mix(pale, i % 2 * .5f).WithGloss(.9f);
            mesh.AddStandingBox(step.X, -.4f, LaneZ, new(.89f, step.Y + .3f, 1.3f), .1f);
            mesh.Paint = snow.WithGloss(.3f);
            mesh.AddStandingBox(step.X, step.Y - .14f, LaneZ, new(.93f, .14f, 1.36f), .06f);
        }
    });

    /// <summary>Creates the model of a piece of ice covered with snow.</summary>
    /// <param name="corners">X and z coordinates of the corners.</param>
    public static Model CreateFloe(params Vector2[] corners) => Model.Create(mesh =>
    {
        void Sheet(float from, float to, float grown, Paint paint)
        {
            mesh.Paint = paint;
            var shape = Outline.RoundedClosed(.35f, 5, corners);
            using (mesh.PushTransform(new Vector3(0, (from + to) / 2, 0), pitch: 90))
                mesh.AddExtruded(Outline.SmoothClosed([.. shape.Points.Select(point => point.Position + point.Normal * grown)]),
                    to - from, .05f);
        }

        Sheet(-.5f, IceHeight - .08f, 0, deep.Mix(pale, .4f).WithGloss(.9f));
        Sheet(IceHeight - .1f, IceHeight, .05f, snow.WithGloss(.3f));
    });
}
