namespace Mobbi.FeelingGood;

/// <summary>3D models of the stage: signpost, step, curtains and valance.</summary>
static class StageModels
{
    static readonly Colour wood = new(0xC98B52);
    static readonly Colour velvet = new(0x2B6C86);

    /// <summary>Height of the signpost board's centre above the ground, in units.</summary>
    public const float BoardHeight = 6.9f;

    public static readonly Model Signpost = Model.Create(static mesh =>
    {
        AddPost(mesh);
        AddRoundBoard(mesh);
    });

    /// <summary>3D model of the step below the giant figure. It is oval, to leave room for the small figures in front.</summary>
    public static readonly Model Step = Model.Create(static mesh =>
    {
        using var _ = mesh.PushScale(z: .7f);
        mesh.SetPaint(Palette.Honey.WithGloss(.3f))
            .AddRevolved(segments: 56, edgeRadius: .1f, new(0, 0), new(3.5f, 0), new(3.5f, .45f), new(0, .45f));
        mesh.SetPaint(Palette.Milk.Mix(Palette.Straw, .4f))
            .AddRevolved(segments: 56, edgeRadius: .03f, new(0, .4f), new(3.2f, .4f), new(3.2f, .5f), new(0, .5f));
    });

    /// <summary>3D model of the left half of the stage curtain, tied back with a cord.</summary>
    public static readonly Model Drape = Model.Create(static mesh =>
    {
        AddCurtainFolds(mesh);
        AddCurtainCord(mesh);
    });

    /// <summary>3D model of the valance along the top of the stage, with a scalloped edge.</summary>
    public static readonly Model Valance = Model.Create(static mesh =>
    {
        AddValanceBoard(mesh);
        AddScallops(mesh);
    });

    static void AddPost(MeshBuilder mesh)
    {
        mesh.SetPaint(wood.WithGloss(.15f)).AddStandingBox(0, 0, 0, new(.62f, BoardHeight, .5f), edgeRadius: .12f);
        mesh.SetPaint(wood.Mix(Palette.Cocoa, .3f)).AddStandingBox(0, 0, 0, new(2, .5f, 1.6f), edgeRadius: .16f);
    }

    static void AddRoundBoard(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(0, BoardHeight, .35f), pitch: 90))
        {
            mesh.SetPaint(Palette.Poppy.WithGloss(.4f))
                .AddRevolved(segments: 48, edgeRadius: .12f, new(0, -.2f), new(2.55f, -.2f), new(2.55f, .26f), new(0, .26f));
            mesh.SetPaint(Palette.Milk).AddRevolved(segments: 48, edgeRadius: .05f, new(0, 0), new(2.2f, 0), new(2.2f, .3f), new(0, .3f));
        }
    }

    static void AddCurtainFolds(MeshBuilder mesh)
    {
        for (int fold = 0; fold < 6; fold++)
        {
            float x = fold * .62f;
            float z = fold % 2 * .3f;
            mesh.SetPaint((fold % 2 == 0 ? velvet : velvet.Mix(Palette.Night, .22f)).WithGloss(.12f));
            mesh.AddTube(10, t => .44f - .1f * MathF.Sin(t * MathF.PI), new(x, 16, z), new(x * .92f, 8, z), new(x * .62f, 4.6f, z),
                new(x * .8f, 0, z));
        }
    }

    static void AddCurtainCord(MeshBuilder mesh) => mesh.SetPaint(Palette.Honey.WithGloss(.5f))
        .AddTube(radius: .16f, segments: 8, new(-.5f, 4.9f, -.3f), new(1, 4.5f, -.6f), new(2.5f, 4.8f, -.2f));

    static void AddValanceBoard(MeshBuilder mesh) =>
        mesh.SetPaint(velvet.Mix(Palette.Night, .2f).WithGloss(.12f)).AddStandingBox(0, .25f, -.3f, new(34, 9, .5f), edgeRadius: .1f);

    static void AddScallops(MeshBuilder mesh)
    {
        for (int i = -7; i <= 7; i++)
        {
            mesh.SetPaint((i % 2 == 0 ? velvet : velvet.Mix(Palette.Milk, .14f)).WithGloss(.12f));
            mesh.AddSphere(new(i * 2.1f, 0, 0), new Vector3(1.16f, 1.5f, .4f), detail: 8);
        }
    }
}
