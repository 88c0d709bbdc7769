using Mobbi.VyxWater;
using Mobbi;

namespace Toybox.Toys.Scenery;

/// <summary>Prefabs of rising steam and soap bubbles.</summary>
public static class SteamAndSuds
{
    /// <summary>
    /// Creates a prefab of steam that rises from the upward-facing parts of a surface. Call <see cref="Mobbi.Steam.StartSteam"/> to start
    /// it.
    /// </summary>
    /// <param name="outletModel">Model of the surface from which the steam rises.</param>
    public static InteractiveToy CreateSteam(Model outletModel) => new("Steam", sceneObject =>
    {
        var puff = new SceneObject(name: "Puff", sceneObject.Transform, isActive: false);
        var cotton = puff.AddChild("Cotton");
        var renderer = cotton.Add<ModelRenderer>(static renderer => renderer.Model = ParticleArt.Puff);
        puff.Add<SteamParticle>(particle =>
        {
            particle.particleTransform = cotton.Transform;
            particle.particleRenderer = renderer;
            particle.color = new(1, 1, 1, Alpha: .8f);
        });
        sceneObject.Add<Steam>(steam =>
        {
            steam.spawnMesh = outletModel;
            steam.steamParticlePrefab = puff;
        });
    });

    /// <summary>
    /// Creates a prefab of soap bubbles that rise in columns above a tub. Call <see cref="MobbiSuds.StartSuds"/> to start them.
    /// </summary>
    /// <param name="width">Distance from the first to the last column, in units.</param>
    public static InteractiveToy CreateSuds(int columns, float width) => new("Suds", sceneObject =>
    {
        var bubble = new SceneObject(name: "Bubble", sceneObject.Transform, isActive: false);
        bubble.Add<SpriteRenderer>(static sprite =>
        {
            sprite.Size = new(.42f);
            sprite.FacesCamera = true;
        });
        sceneObject.Add<MobbiSuds>(suds => suds.sudsEmitters = [.. Enumerable.Range(0, columns).Select(AddColumn)]).Init();

        MobbiSudsEmitter AddColumn(int i)
        {
            float x = (i / MathF.Max(columns - 1, 1) - .5f) * width;
            return sceneObject.AddChild("Column", new(x, 0, i % 2 * .3f)).Add<MobbiSudsEmitter>(emitter =>
            {
                emitter.sudParticlePrefab = bubble;
                emitter.sudSprites = [ParticleArt.Bubble];
                emitter.emissionBaseWidth = .8f;
                emitter.maxHeight = 1.6f;
            });
        }
    });
}
