namespace Mobbi.BeeKeeping;

/// <summary>Builds the hive that the bee brings pollen to.</summary>
static class MeadowHive
{
    /// <summary>Adds the hive to a chunk of the meadow. The bee starts on the hive's porch.</summary>
    public static void AddTo(MeadowScene scene, Transform chunk, SceneController_BFLY meadow)
    {
        const float Size = 3.1f;
        var porch = MeadowToys.LandingPosition * Size * scene.ToyScale;
        var hive = scene.Add(MeadowToys.Hive, new(0, 0, -porch.Z), scale: Size, parent: chunk).MakeCollidersTriggers();
        var home = scene.AddLandingPlace("Porch", chunk, porch with { Z = 0 }, yaw: 150);
        meadow.bee.attachPoints.Insert(0, home);
        meadow.hive = hive.Add<Hive_BFLY>(hiveBehaviour =>
        {
            hiveBehaviour.attachPoint = home;
            hiveBehaviour.smallParticles = AddBurst(scene, hive);
        });
    }

    /// <summary>Adds the burst of flower-shaped particles that celebrates a small pollen deposit.</summary>
    static ParticleSystem AddBurst(MeadowScene scene, SceneObject hive)
    {
        var burst = scene.AddBurst(ParticleEffect.Stars, MeadowToys.LandingPosition.Add(y: .6f), hive.Transform, scale: .5f);
        burst.Model = FlowerModels.Poppy;
        burst.StartColourChoices = [Palette.Carrot];
        burst.Size = (.16f, .26f);
        return burst;
    }
}
