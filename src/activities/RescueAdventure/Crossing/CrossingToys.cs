namespace Mobbi.RescueAdventure;

/// <summary>Models and particle effects of the pedestrian crossing, in toy units.</summary>
static class CrossingToys
{
    /// <summary>
    /// Model of a pole with a round board, which shows a stop sign on the side toward the viewer and an arrow on the back.
    /// </summary>
    public static readonly Model Sign = Model.Create(static mesh =>
    {
        const float Height = 3.75f;
        mesh.SetPaint(((Paint)Palette.Milk).WithGloss(.5f)).AddRevolved(14, .04f, new(0, 0), new(.12f, 0), new(.12f, Height),
            new(0, Height));
        mesh.SetPaint(Palette.Night).AddRevolved(14, .04f, new(0, 1.1f), new(.17f, 1.1f), new(.17f, 2), new(0, 2));
        using (mesh.PushTransform(0, Height, -.09f)) Streets.DrawStopPlate(mesh);
        using (mesh.PushTransform(0, Height, .09f, yaw: 180)) Streets.DrawArrowPlate(mesh, Palette.Leaf, 0);
    });

    /// <summary>Model of the kerb of a pavement.</summary>
    public static readonly Model Kerb = Model.Create(static mesh =>
    {
        mesh.SetPaint(((Paint)Palette.Milk.Mix(Palette.Straw, .25f)).WithGloss(.2f));
        for (float x = -40; x < 40; x += 3) mesh.AddBox(x + 1.5f, .06f, 0, new(2.94f, .16f, .42f), .05f, steps: 1);
    });

    /// <summary>Particle effect of sand that pours out of the bed of a lorry.</summary>
    public static readonly ParticleEffect Sand = new("Sand", static system =>
    {
        system.Model = ParticleArt.Crumb;
        system.StartColours = [Palette.Straw, Palette.Honey.Mix(Palette.Straw, .5f)];
        system.Rate = 130;
        system.Shape = EmissionShape.Cone(20, radius: .5f);
        system.Speed = (.3f, 1);
        system.Size = (.28f, .55f);
        system.Lifetime = (.7f, 1);
        system.Gravity = 9;
    });
}
