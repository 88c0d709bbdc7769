namespace Mobbi.RescueAdventure;

/// <summary>Adds a tipper lorry with a load of sand that the player can tip out.</summary>
static class TipperSetup
{
    /// <summary>Adds the tipper lorry off-screen.</summary>
    public static StopAndGoVehicle AddTipper(this SubScene scene)
    {
        var truck = scene.AddVehicle(Toy.Dumper(), Characters.Builder, sound: null, scale: 1.02f);
        var body = truck.RequireInChildren<RiggedModelRenderer>().Object;
        var bed = body.GetOrAddJointHandle(Joint.Lid);
        // The collider of the bed is slightly larger than that of the lorry, which would otherwise receive all touches.
        bed.Object.WithBoxCollider(new(3.6f, 3.5f, 3.7f), new(0, 1.6f, 1.5f));
        bed.Object.Add<TruckContainer>(container =>
        {
            container.truckRef = truck;
            container.bed = bed;
            container.containerParticles = scene.AddBurst(CrossingToys.Sand, new(-2, 1, -.7f), truck.Transform, seconds: 1.3f);
            container.aSource = bed.Object.Add<SoundSource>();
            container.tipClip = scene.FindSound("sand_pour");
        });
        return truck;
    }
}
