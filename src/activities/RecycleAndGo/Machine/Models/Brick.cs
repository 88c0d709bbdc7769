namespace Mobbi.RecycleAndGo;

/// <summary>3D models of a brick for the recycling machine and of the stand for a spare brick. Sizes are in toy units.</summary>
static class Brick
{
    public const float Width = 1.6f;
    public const float Height = 1;
    public const float Depth = 1.1f;

    /// <summary>3D model of a brick for the recycling machine. The renderer sets its colour.</summary>
    public static readonly Model Model = Model.Create(static mesh =>
    {
        mesh.SetPaint(Paint.Tinted).AddStandingBox(new(Width - .04f, Height - .03f, Depth), edgeRadius: .13f, steps: 3);
        foreach (float x in stackalloc[] { -.4f, .4f })
            mesh.AddRevolved(new(x, Height - .05f, 0), segments: 18, edgeRadius: .05f, new(0, 0), new(.26f, 0),
                new(.26f, .18f), new(0, .18f));
    });

    /// <summary>3D model of the stand for a spare brick.</summary>
    public static readonly Model Stand = Model.Create(static mesh =>
    {
        mesh.SetPaint(MachineModel.DarkPurple).AddCylinder(radius: 1.1f, height: .3f, edgeRadius: .1f);
        mesh.SetPaint(MachineModel.Steel.WithGloss(.8f)).AddTube(radius: .3f, segments: 14, new(0, .2f, 0), new(0, 1.4f, 0));
        mesh.SetPaint(Palette.Carrot.WithGloss(.4f)).AddStandingBox(0, 1.3f, 0, new(2.3f, .3f, 1.7f), edgeRadius: .12f);
    });

    /// <summary>Particle effect with streaks of air, for a brick or bag being sucked in.</summary>
    public static readonly ParticleEffect Suction = new("Suction", static system =>
    {
        system.Model = ParticleArt.Drop;
        system.StartColourChoices = [Palette.Milk];
        system.Rate = 40;
        system.Shape = EmissionShape.Cone(angle: 0, radius: 1.1f);
        system.Speed = (9, 14);
        system.Size = (.12f, .2f);
        system.Lifetime = (.15f, .3f);
        system.Stretch = .12f;
    });
}
