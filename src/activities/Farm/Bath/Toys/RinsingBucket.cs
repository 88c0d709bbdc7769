namespace Mobbi.Farm;

/// <summary>3D model of the bucket for rinsing the animals, and particle effect for the water that it pours.</summary>
static class RinsingBucket
{
    public static readonly Toy Toy = new()
    {
        Name = "Bucket",
        RiggedModel = CreateFullBucket(),
        Controller = BathAnimators.Bucket,
        CollisionShapes = [CollisionShape.Sphere(.95f, new(0, .7f, 0))],
        Sockets = [new(SocketKind.Hold, new(0, .5f, 0), ParentJoint: Joint.Body, CustomName: "Rim")],
    };

    /// <summary>Particle effect for water pouring out of the bucket.</summary>
    public static readonly ParticleEffect Pour = new("Poured water", system =>
    {
        ParticleEffect.Fountain.Configure(system);
        system.Prewarms = false;
        system.Rate = 0;
        system.Shape = EmissionShape.Cone(angle: 14, radius: .35f);
        system.Speed = (1, 2);
        system.Size = (.3f, .55f);
        system.Lifetime = .75f;
        system.Gravity = 26;
    });

    static RiggedModel CreateFullBucket()
    {
        var model = FarmToys.CreateTiltingRig(Toy.Bucket(Palette.Poppy, Palette.Honey), pivotHeight: .6f);
        model.AddPart(Joint.Body,
            Model.Create(mesh => mesh.SetPaint(WashTrough.Water).AddSphere(new(0, .34f, 0), new Vector3(.54f, .05f, .54f))));
        return model;
    }
}
