namespace Mobbi.Farm;

/// <summary>Particle effects shared by several farm scenes.</summary>
static class FarmEffects
{
    public static readonly KeyframeCurve FadeInAndOut = KeyframeCurve.Linear((0, 0), (.2f, 1), (.75f, 1), (1, 0));

    /// <summary>Particle effect for a single golden ring that expands and vanishes.</summary>
    public static readonly ParticleEffect Ring = new("Ring", system =>
    {
        system.Model = Model.Create(DrawRing);
        system.Loops = false;
        system.PlaysOnStart = false;
        system.Rate = 0;
        system.Bursts.Add(new(0, 1));
        system.Speed = 0;
        system.Size = 3;
        system.Lifetime = .5f;
        system.SizeOverLife = KeyframeCurve.Linear((0, .3f), (.5f, .85f), (1, 1));
    });

    /// <summary>Particle effect for a puff of smoke where an object vanishes. Plays once and then destroys itself.</summary>
    public static readonly ParticleEffect Cloud = new("Cloud", system =>
    {
        ParticleEffect.Smoke.Configure(system);
        system.Loops = false;
        system.DestroysObject = true;
        system.Duration = .1f;
        system.Rate = 0;
        system.Bursts.Add(new(0, 9));
        system.Shape = EmissionShape.Sphere(.6f);
        system.Speed = (2, 3);
        system.Drag = 4;
        system.Size = (1.1f, 1.7f);
        system.Lifetime = (.45f, .7f);
    });

    /// <summary>Adds a particle emitter for food crumbs, which fly along the object's z axis.</summary>
    public static EatingParticles AddCrumbs(this SceneObject mouth, Colour skin, Colour pulp)
    {
        var crumb = new SceneObject(name: "Crumb", mouth.Transform, isActive: false);
        crumb.Add<EatingParticle>(bit =>
        {
            bit.skinRenderer = AddPiece(new(0, .04f, 0), skin);
            bit.pulpRenderer = AddPiece(default, pulp);
            bit.lifeTime = .6f;
        });
        return mouth.Add<EatingParticles>(crumbs =>
        {
            crumbs.eatingParticlePrefab = crumb;
            crumbs.poolSize = 15;
        });

        ModelRenderer AddPiece(Vector3 position, Colour colour)
        {
            var piece = crumb.AddChild("Piece", position, scale: .25f);
            return piece.Add<ModelRenderer>(renderer =>
            {
                renderer.Model = ParticleArt.Crumb;
                renderer.Colour = colour;
            });
        }
    }

    static void DrawRing(MeshBuilder mesh)
    {
        Vector2[] profile = [new(.46f, 0), new(.5f, 0), new(.5f, .04f), new(.46f, .04f), new(.46f, 0)];
        using var upright = mesh.PushTransform(Vector3.Zero, pitch: 90);
        mesh.SetPaint(Palette.Honey.Unlit()).AddRevolved(segments: 32, edgeRadius: .01f, profile);
    }
}
