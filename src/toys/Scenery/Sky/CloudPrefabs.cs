using Mobbi;

namespace Toybox.Toys.Scenery;

/// <summary>Prefabs of drifting clouds that rain or snow when tapped.</summary>
public static class CloudPrefabs
{
    static readonly Model flake = Model.Create(static mesh =>
        {
            mesh.Paint = Paint.Tinted.WithGloss(.2f);
            for (int i = 0; i < 3; i++)
                using (mesh.PushTransform(default, roll: i * 60)) mesh.AddBox(new(.9f, .2f, .2f), edgeRadius: .09f);
        });

    /// <summary>Prefab of a cloud that drifts around its initial position, and rains or snows when pressed and released.</summary>
    public static InteractiveToy RainCloud { get; } = new("Rain cloud", static sceneObject =>
    {
        Toy.Cloud().Build(sceneObject);
        var drop = sceneObject.AddChild("Drop");
        drop.IsActive = false;
        drop.Add<ModelRenderer>();
        drop.Add<RainDrops>();
        var dropParent = sceneObject.AddChild("Rain drops", new(0, .2f, .1f)).Transform;
        var soundSource = sceneObject.Add<SoundSource>();
        sceneObject.Add<Mobbi.RainCloud>(cloud =>
        {
            cloud.cloudSprite = sceneObject.Require<RiggedModelRenderer>();
            cloud.rainDrop = drop;
            cloud.rainDrops = dropParent;
            cloud.rainDropSrpiteMesh = ParticleArt.Drop;
            cloud.snowflakeSrpiteMesh = flake;
            cloud.animator = sceneObject.Get<Animator>();
            cloud.aSource = soundSource;
            cloud.aClip = Sound.GetClip("sfx_default_cloud_puff");
        });
    });

    /// <summary>Prefab of a cloud that drifts across the whole scene, and rains for a while when tapped.</summary>
    public static InteractiveToy WanderingCloud { get; } = new("Wandering cloud", static sceneObject =>
    {
        Toy.Cloud(kind: 1).Build(sceneObject);
        var rain = ParticleEffect.Rain.Instantiate(sceneObject.Transform).Require<ParticleSystem>();
        // The raindrops are large enough to be visible on a distant cloud.
        rain.Size = (.3f, .45f);
        var soundSource = sceneObject.Add<SoundSource>();
        sceneObject.Add<Cloud2022>(cloud =>
        {
            cloud.rainParticleSystem = rain;
            cloud.audioVarriables = new(soundSource, Sound.GetClip("sfx_default_cloud_puff"));
        });
    });
}
