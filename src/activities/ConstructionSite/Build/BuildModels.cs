using Toybox.Toys.Scenery;

namespace Mobbi.ConstructionSite;

/// <summary>Models of the crane, the sign and the street, in world units.</summary>
static class BuildModels
{
    public const float BoomLength = 10.4f;

    static readonly (float X, float Z)[] daisies =
        [(-3.8f, 1.9f), (-3.6f, -.6f), (-3.9f, .6f), (-1.6f, 2.1f), (.9f, 2.3f), (3.7f, 1.5f), (3.9f, .1f), (3.5f, -1.2f)];

    public static Model House { get; } = MachineModels.House(Palette.Honey, hasRoof: true);

    public static Model Boom { get; } = Model.Create(mesh =>
    {
        using (mesh.PushTransform(Vector3.Zero, scale: 1.4f))
            mesh.AddModel(MachineModels.CreateBoom(BoomLength / 1.4f, Palette.Honey.Mix(Palette.Milk, .4f)));
    });

    /// <summary>Model of the crane's hook, which hangs down from its origin.</summary>
    public static Model Hook { get; } = Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Poppy).AddBox(0, -.22f, 0, new(.66f, .58f, .4f), .17f, steps: 3);
        using (mesh.PushTransform(0, -.22f, -.18f)) mesh.SetPaint(Palette.Milk).AddUprightDisc(.14f, .06f);
        mesh.SetPaint(SiteModels.Rubber).AddTube(.085f, 8, new(0, -.5f, 0), new(.03f, -.68f, 0), new(.27f, -.82f, 0), new(.25f, -1.1f, 0),
            new(0, -1.18f, 0), new(-.24f, -1.02f, 0));
    });

    public static Model Sign { get; } = Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Straw, .4f))
            .ForBothSides(.6f, x => mesh.AddStandingBox(x, 0, .12f, new(.14f, 2, .14f), .04f));
        mesh.SetPaint(Palette.Straw).AddBox(0, 1.55f, .04f, new(1.85f, 1.7f, .1f), .05f);
    });

    public static Model Crate { get; } = Model.Create(mesh => mesh.SetPaint(Palette.Lagoon).AddStandingBox(new(1.1f), .1f));

    /// <summary>Texture of blueprint paper with a grid.</summary>
    public static Texture Sheet { get; } = Texture.FromSvg($"""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 140 128'>
        <rect x='2' y='2' width='136' height='124' rx='9' fill='#BFE4FA' stroke='#FFFAEE' stroke-width='4'/>
        <path stroke='#FFFFFF' stroke-opacity='.6' stroke-width='.6' d='{string.Concat(Enumerable.Range(1, 9)
            .Select(i => $"M{14 * i} 4V124M4 {14 * i - 6}H136"))}'/>
        </svg>
        """, 700, 640);

    /// <summary>
    /// Creates the model of the street: a road with a kerb and chalk drawings, and a lawn with the foundation of the house.
    /// </summary>
    /// <param name="plot">Position of the house.</param>
    public static Model CreateStreet(Vector3 plot) => BackdropParts.CreateModel(mesh =>
    {
        const float Kerb = -1.5f;
        Paint road = new Colour(0x9AA4B8).WithGloss(.1f);
        Paint chalk = new Colour(0xE0E4EC).WithGloss(.1f);

        // The upper layers are drawn first, so that the covered parts of lower layers are not drawn.
        using (mesh.PushTransform(plot.X, 0, plot.Z)) Plot();
        mesh.Paint = new Colour(0xEFE2D2).WithGloss(.1f);
        for (int i = -15; i < 15; i++) Slab(i * 2 + 1, .12f, Kerb, 1.96f, .36f, .08f);
        for (int i = -20; i < 20; i++) Slab(i * 1.5f + .75f, .07f, Kerb + .52f, 1.46f, .62f, .04f);
        Sun(-4.9f, -2.7f);
        for (int i = 0; i < 4; i++)
            foreach (float z in i % 2 == 0 ? stackalloc[] { 0f } : [-.34f, .34f]) Hopscotch(4.5f + i * .68f, z - 2.6f);
        mesh.Paint = road;
        Slab(0, .05f, Kerb - 8, 60, 16, .02f);

        void Plot()
        {
            mesh.Paint = Palette.Poppy.WithGloss(.1f);
            foreach (int side in stackalloc[] { -1, 1 })
            {
                for (int i = -5; i <= 5; i++) Slab(i * .55f, .12f, side * 1.3f, .34f, .1f, .02f);
                for (int i = -2; i <= 2; i++) Slab(side * 2.95f, .12f, i * .5f, .1f, .34f, .02f);
            }
            mesh.Paint = new Colour(0xF4D9B4).WithGloss(.1f);
            for (int i = 0; i < 2; i++) Slab(i * 1.3f - .65f, .1f, -1.88f, 1.24f, .56f, .06f);
            mesh.Paint = new Colour(0xEFE2D2).WithGloss(.1f);
            Slab(0, .1f, 0, 6.4f, 3.2f, .08f);
            foreach (var (x, z) in daisies)
                using (mesh.PushTransform(x, 0, z))
                {
                    mesh.SetPaint(Palette.Honey).AddFlatDisc(.06f, .14f, segments: 7);
                    mesh.SetPaint(Palette.Milk).AddFlatDisc(.13f, .1f, segments: 7);
                }
            mesh.Paint = new Colour(0xB0D68A).WithGloss(.1f);
            Slab(0, .05f, .3f, 8.4f, 4.6f, .04f);
        }

        void Sun(float x, float z)
        {
            using var _ = mesh.PushTransform(x, 0, z);
            mesh.SetPaint(chalk).AddFlatDisc(.34f, .07f);
            for (int i = 0; i < 9; i++) using (mesh.PushTransform(0, 0, 0, i * 40)) Slab(0, .07f, .62f, .09f, .3f, .01f);
        }

        void Hopscotch(float x, float z)
        {
            mesh.Paint = road;
            Slab(x, .08f, z, .58f, .58f, .01f);
            mesh.Paint = chalk;
            Slab(x, .07f, z, .7f, .7f, .01f);
        }

        void Slab(float x, float height, float z, float width, float depth, float edge)
        {
            using (mesh.PushTransform(x, height, z)) mesh.AddBoxTop(width, depth, edge);
        }
    });

    /// <summary>Model of a fence of boards behind the construction site, along the x axis.</summary>
    public static Model Hoarding => field ??= Model.Create(mesh =>
    {
        for (int i = -12; i < 12; i++)
        {
            mesh.SetPaint(i % 2 == 0 ? Palette.Sky : Palette.Milk).AddBox(i * 2.4f + 1.2f, .95f, 0, new(2.25f, 1.5f, .12f), .05f, steps: 1);
            mesh.SetPaint(Palette.Honey).AddBox(i * 2.4f, .95f, -.05f, new(.24f, 1.9f, .24f), .06f, steps: 1);
        }
    });

    /// <summary>Creates the model of an unfinished house behind a scaffold.</summary>
    public static Model CreateScaffold(Colour walls) => Model.Create(mesh =>
    {
        mesh.SetPaint(walls).AddBox(0, 1.8f, 0, new(5, 3.6f, 2), .08f, steps: 1);
        mesh.AddBox(-1, 4, 0, new(3, .8f, 2), .08f, steps: 1);
        mesh.AddBox(-1.75f, 4.8f, 0, new(1.5f, .8f, 2), .08f, steps: 1);
        for (int i = -1; i <= 1; i++) mesh.SetPaint(Palette.Ocean).AddBox(i * 1.7f, 2.7f, -1, new(.8f, .95f, .1f), .04f, steps: 1);
        for (int i = 0; i < 4; i++)
            mesh.SetPaint(SiteModels.Steel).AddBox(i * 1.8f - 2.7f, 2.8f, -1.6f, new(.14f, 5.6f, .14f), .05f, steps: 1);
        foreach (float y in new[] { 1.9f, 3.7f })
        {
            mesh.SetPaint(Palette.Honey).AddBox(0, y, -1.35f, new(5.9f, .16f, .7f), .04f, steps: 1);
            mesh.SetPaint(SiteModels.Steel).AddBox(0, y + 1.5f, -1.6f, new(5.6f, .1f, .1f), .04f, steps: 1);
        }
    });
}
