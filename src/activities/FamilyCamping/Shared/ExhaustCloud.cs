namespace Mobbi.FamilyCamping;

/// <summary>Extension method that adds the exhaust cloud of the family's van.</summary>
static class ExhaustCloud
{
    /// <summary>Adds the particle system for the cloud that leaves the exhaust when the van farts.</summary>
    public static ParticleSystem AddExhaustCloud(this Scene scene, FamilyVan van)
    {
        var cloud = scene.AddParticleEffect(ParticleEffect.Smoke, new(1, .5f, FamilyVan.Back - .6f), van.Cabin);
        cloud.Transform.LocalEulerAngles = new(-22, 180, 0);
        cloud.Model = null;
        cloud.Texture = OutdoorScenery.CloudTexture;
        cloud.StartColourChoices = [Palette.Lime, Palette.Lime.Mix(Palette.Milk, .4f), Palette.Lime.Mix(Palette.Honey, .5f)];
        cloud.PlaysOnStart = false;
        cloud.Loops = false;
        cloud.Duration = .7f;
        cloud.Rate = 26;
        cloud.Shape = EmissionShape.Cone(angle: 24, radius: .1f);
        cloud.Speed = (4, 8);
        cloud.Drag = 1.6f;
        cloud.Size = (1.4f, 2.8f);
        cloud.Lifetime = (.9f, 1.3f);
        return cloud;
    }
}
