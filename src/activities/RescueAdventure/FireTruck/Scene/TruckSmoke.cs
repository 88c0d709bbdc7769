namespace Mobbi.RescueAdventure;

/// <summary>Tyre smoke and dust trail of the fire engine.</summary>
static class TruckSmoke
{
    /// <summary>Adds the particle systems for the tyre smoke and the dust trail to the fire engine.</summary>
    public static void AddTruckSmoke(this SubScene scene, FireTruck truck)
    {
        truck.brakeParticles =
            [scene.AddTyreSmoke(truck, TruckBody.BackWheelX, scale: 1), scene.AddTyreSmoke(truck, TruckCab.FrontWheelX, scale: .8f)];
        truck.particleStationary = scene.AddSmoke(truck, new(TruckBody.BackX * scene.ToyScale - .1f, .25f, -.5f), scale: .6f);
        truck.particleStationary.Loops = true;
        truck.particleStationary.Bursts.Clear();
    }

    // The smoke is on the road in front of the tyre, because the wheel would hide it otherwise.
    static ParticleSystem AddTyreSmoke(this SubScene scene, FireTruck truck, float wheelX, float scale)
    {
        float nearSideZ = -TruckBody.Width / 2 * scene.ToyScale;
        return scene.AddSmoke(truck, new(wheelX * scene.ToyScale - .35f, .1f, nearSideZ - .4f), scale);
    }

    static ParticleSystem AddSmoke(this SubScene scene, FireTruck truck, Vector3 position, float scale)
    {
        var smoke = scene.AddBurst(ParticleEffect.Smoke, position, truck.Transform, scale, seconds: .4f);
        smoke.Rate = 0;
        smoke.Bursts.Add(new(0, 9));
        smoke.Lifetime = (.7f, 1.3f);
        return smoke;
    }
}
