namespace Mobbi.SpaceShuttle;

/// <summary>Models of the craters and crystals, in toy units.</summary>
static class AlienToys
{
    const float CraterRadius = 1.55f;

    static readonly Colour rock = new(0xA87ACB);

    /// <summary>Model of a crater with a soft rim and a dark hole.</summary>
    public static readonly Model Crater = Model.Create(static mesh =>
    {
        mesh.Paint = rock.WithGloss(.25f);
        mesh.AddRevolved(34, Outline.SmoothOpen(new(CraterRadius * 1.4f, 0), new(CraterRadius * 1.16f, .2f), new(CraterRadius, .4f),
            new(CraterRadius * .86f, .36f), new(CraterRadius * .78f, .1f)));
        mesh.Paint = new Colour(0x3A1F5E).WithGloss(.1f);
        mesh.AddRevolved(30, Outline.SmoothOpen(new(CraterRadius * .8f, .12f), new(CraterRadius * .5f, .05f), new(0, .04f)));
    });

    /// <summary>Model of a cluster of five glowing crystals, whose colour is set on the renderer.</summary>
    public static readonly Model Crystal = Model.Create(static mesh =>
    {
        foreach (var (lean, angle, size) in ((float, float, float)[])
            [(0, 0, 1), (24, 20, .7f), (28, 110, .55f), (22, 200, .75f), (30, 290, .5f)])
            using (mesh.PushTransform(Vector3.Zero, yaw: angle))
            using (mesh.PushTransform(Vector3.Zero, pitch: lean, scale: size))
            {
                mesh.Paint = Paint.Tinted.WithGloss(1).WithGlow(.12f, coloured: true);
                mesh.AddRevolved(6, .05f, new(0, 0), new(.36f, 0), new(.46f, 1.7f), new(0, 2.5f));
            }
    });
}
