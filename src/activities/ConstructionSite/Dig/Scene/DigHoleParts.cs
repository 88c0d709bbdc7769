namespace Mobbi.ConstructionSite;

/// <summary>Builds the hole with its mound of earth, and the rabbit that may live in it.</summary>
static class DigHoleParts
{
    /// <summary>Adds the hole in which the digger digs.</summary>
    public static DigHole AddHole(this SubScene scene, Vector3 position, DiggerArm arm)
    {
        var hole = scene.Add<DigHole>(position, name: "Hole");
        hole.mound = AddMound(hole, arm);
        hole.dust = scene.Add(SiteModels.CreateDust(Quarry.Ochre)).Require<ParticleSystem>();
        hole.spawnObjectPoints = [.. DigHole.DugDepths.Select(AddBottomMarker)];
        hole.rabbitPrefab = scene.AddRabbitPrefab();
        return hole;

        Transform AddBottomMarker(float depth) =>
            scene.AddMarker("Bottom", position.Add(y: MoundSurface.GetBottomHeight(depth) + .12f), yaw: 150);
    }

    static DigMound AddMound(DigHole hole, DiggerArm arm)
    {
        var mound = hole.Object.WithBoxCollider(new(2.5f, .4f, 2.5f), new(0, .15f, 0)).Add<DigMound>();
        hole.Object.AddPart("Clods", QuarryModels.Clods);
        mound.diggerArm = arm;
        var surface = hole.Add<MeshRenderer>();
        surface.IsLit = true;
        surface.Properties.Set(Surface.Smoothness, 0f);
        surface.Properties.Set(Surface.SpecularColour, RgbaColour.Black);
        mound.meshRenderer = surface;
        return mound;
    }

    /// <summary>Adds the prefab of the rabbit in the hole, which wears a hard hat.</summary>
    static SceneObject AddRabbitPrefab(this SubScene scene)
    {
        var rabbit = SubScene.MakeTemplate(scene.Add(Toy.Animal("rabbit"), scale: 2)).Add<DigItRabbit>();
        rabbit.animator = rabbit.Require<Animator>();
        scene.Add(Toy.HardHat(), new(0, .48f, .12f), scale: .62f, parent: rabbit.Require<RiggedModelRenderer>()[Joint.Head]);
        return rabbit.Object;
    }
}
