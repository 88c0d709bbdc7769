namespace Mobbi.SpringToLife;

/// <summary>Petal particle effects for the egg game, and the curtain that closes between levels.</summary>
static class EggDropEffects
{
    /// <summary>Curtain style for the transition between levels of the egg game: a row of trees in blossom.</summary>
    public static readonly CurtainStyle TreeCurtain = new("Trees in bloom", BlossomTree.Pink.Mix(Palette.Plum, .3f), .65f,
        DrawCurtainTree);

    /// <summary>Particle effect for petals that drift across the screen all the time.</summary>
    public static readonly ParticleEffect DriftingPetals = new("Petals", static system =>
    {
        MakePetals(system, minSize: .12f, maxSize: .24f);
        system.Prewarms = true;
        system.Rate = 5;
        system.Shape = EmissionShape.Box(new(2, 2, 20));
        system.Lifetime = (7, 10);
        system.Speed = (1.1f, 2);
        system.Wander = 1.2f;
        system.RotationSpeed = (-120, 120);
        system.SizeOverLife = KeyframeCurve.Linear((0, 0), (.1f, 1), (.85f, 1), (1, 0));
    });

    /// <summary>Particle effect for the burst of petals when the egg falls through a blossom clump.</summary>
    public static readonly ParticleEffect PetalBurst = new("Flying leaves", static system =>
    {
        ParticleEffect.Stars.Configure(system);
        MakePetals(system, minSize: .14f, maxSize: .3f);
    });

    // Adds a tree of the curtain to the mesh. Its colour depends on its index.
    static void DrawCurtainTree(MeshBuilder mesh, int index)
    {
        var shade = index % 2 == 0 ? Palette.Poppy : Palette.Milk;
        using var _ = mesh.PushTransform(Vector3.Zero, scale: .66f);
        mesh.AddEggTree(BlossomTree.Pink.Mix(shade, index % 4 * .14f), height: 3.4f);
    }

    static void MakePetals(ParticleSystem system, float minSize, float maxSize)
    {
        system.Model = ParticleArt.Puff;
        system.StartColourChoices = [BlossomTree.Pink, BlossomTree.PalePink, Palette.Milk];
        system.Size = (minSize, maxSize);
    }
}
