namespace Mobbi.FamilyCamping;

/// <summary>Particle effect for water spraying up at rocks, rapids and canoes.</summary>
static class RiverSpray
{
    /// <summary>Adds a looping particle effect of water drops spraying up.</summary>
    public static ParticleSystem AddDrops(this Scene scene, Vector3 position, Transform parent)
    {
        var drops = scene.AddParticleEffect(ParticleEffect.Splash, position, parent);
        drops.Bursts.Clear();
        drops.StartColourChoices = [Palette.Milk, Palette.Sky.Mix(Palette.Milk, .6f)];
        drops.PlaysOnStart = true;
        drops.Loops = true;
        drops.Speed = (2, 3.6f);
        drops.Size = (.25f, .5f);
        drops.Lifetime = (.4f, .6f);
        return drops;
    }
}
