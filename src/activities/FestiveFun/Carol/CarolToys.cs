namespace Mobbi.FestiveFun;

/// <summary>3D models for the village square: the choir's steps, houses, and poles for the stars.</summary>
static class CarolToys
{
    /// <summary>Height of the front row's step, in units.</summary>
    public const float FirstStepHeight = .6f;

    /// <summary>Height difference between successive rows of the choir, in units.</summary>
    public const float StepHeight = 1.75f;

    public const float StepDepth = 2.3f;
    public const float PoleHeight = 9;

    public const int RowCount = 3;

    static readonly Colour snow = new(0xE4ECFA);
    static readonly Colour wood = new(0x7C5340);

    public static readonly Model Steps = Model.Create(static mesh =>
    {
        for (int row = 0; row < RowCount; row++)
        {
            float height = FirstStepHeight + row * StepHeight;
            float middle = (row + .5f) * StepDepth;
            mesh.SetPaint(wood.WithGloss(.1f)).AddStandingBox(0, 0, middle, new(13.2f, height - .16f, StepDepth), edgeRadius: .1f);
            mesh.SetPaint(snow).AddStandingBox(0, height - .2f, middle, new(13.4f, .22f, StepDepth + .2f), edgeRadius: .1f);
        }
    });

    /// <summary>Creates the 3D model of a house with a lit window and a snowy roof.</summary>
    /// <param name="windowX">X coordinate of the window, relative to the centre of the house.</param>
    public static Model CreateHouse(Colour walls, Colour beams, float windowX) => Model.Create(mesh =>
    {
        mesh.SetPaint(walls.WithGloss(.1f)).AddStandingBox(0, 0, 2, new(8, 7, 4), edgeRadius: .1f);
        DrawBeams();
        DrawSnowyRoof();
        DrawWindow();

        void DrawBeams()
        {
            mesh.SetPaint(beams);
            foreach (float x in stackalloc[] { -3.85f, 3.85f }) mesh.AddStandingBox(x, 0, -.05f, new(.4f, 7, .3f), edgeRadius: .06f);
            mesh.AddStandingBox(0, 6.5f, -.05f, new(8, .45f, .3f), edgeRadius: .06f);
        }

        void DrawSnowyRoof()
        {
            var gable = Outline.RoundedClosed(radius: .2f, steps: 4, new(-4.8f, -.1f), new(4.8f, -.1f), new(0, 4.4f));
            using (mesh.PushTransform(new Vector3(0, 7, 2))) mesh.SetPaint(snow).AddExtruded(gable, thickness: 4.6f, edgeRadius: .15f);
        }

        void DrawWindow() =>
            mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .2f)).AddBox(windowX, 4.9f, -.02f, new(2.9f, 2.9f, .1f), edgeRadius: .03f);
    });

    /// <summary>3D model of a wooden pole standing in the snow, for a star on top.</summary>
    public static readonly Model Pole = Model.Create(static mesh =>
    {
        mesh.SetPaint(wood).AddTube(radius: .13f, segments: 10, new(0, 0, 0), new(0, PoleHeight + .1f, 0));
        mesh.SetPaint(snow).AddSphere(new(0, .05f, 0), new Vector3(.7f, .3f, .6f), detail: 6);
    });

    public static readonly Model Baton = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.3f)).AddTube(segments: 8, static t => .09f - .04f * t, default, new(0, .3f, 1.5f));
        mesh.SetPaint(Palette.Honey.WithGloss(.6f)).AddSphere(new(0, .3f, 1.55f), radius: .15f, detail: 6);
    });
}
