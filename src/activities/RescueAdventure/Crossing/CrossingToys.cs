namespace Mobbi.RescueAdventure;

/// <summary>Models and particle effects for the pedestrian crossing.</summary>
static class CrossingToys
{
    /// <summary>
    /// 3D model of the police officer's sign: a pole with a round board, which shows "stop" on the front and an arrow on the back.
    /// </summary>
    public static readonly Model Sign = Model.Create(static mesh =>
    {
        const float PoleHeight = 3.75f;
        mesh.SetPaint(Palette.Milk.WithGloss(.5f));
        DrawCylinder(radius: .12f, bottom: 0, top: PoleHeight);
        mesh.SetPaint(Palette.Night);
        DrawCylinder(radius: .17f, bottom: 1.1f, top: 2);
        using (mesh.PushTransform(0, PoleHeight, -.09f)) RoadSigns.DrawStopPlate(mesh);
        using (mesh.PushTransform(0, PoleHeight, .09f, yaw: 180)) RoadSigns.DrawArrowPlate(mesh, Palette.Leaf, angle: 0);

        void DrawCylinder(float radius, float bottom, float top) =>
            mesh.AddRevolved(segments: 14, edgeRadius: .04f, new(0, bottom), new(radius, bottom), new(radius, top), new(0, top));
    });

    /// <summary>3D model of a kerb.</summary>
    public static readonly Model Kerb = Model.Create(static mesh =>
    {
        const float StoneSpacing = 3;
        mesh.SetPaint(Palette.Milk.Mix(Palette.Straw, .25f).WithGloss(.2f));
        for (float x = -40; x < 40; x += StoneSpacing)
            mesh.AddBox(x + StoneSpacing / 2, .06f, 0, new(2.94f, .16f, .42f), edgeRadius: .05f, steps: 1);
    });

    /// <summary>Particle effect of sand pouring out of a tipper lorry.</summary>
    public static readonly ParticleEffect Sand = new("Sand", static system =>
    {
        system.Model = ParticleArt.Crumb;
        system.StartColourChoices = [Palette.Straw, Palette.Honey.Mix(Palette.Straw, .5f)];
        system.Rate = 130;
        system.Shape = EmissionShape.Cone(angle: 20, radius: .5f);
        system.Speed = (.3f, 1);
        system.Size = (.28f, .55f);
        system.Lifetime = (.7f, 1);
        system.Gravity = 9;
    });
}
