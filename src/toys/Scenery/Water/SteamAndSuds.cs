using Mobbi.VyxWater;
using Mobbi;

namespace Toybox.Toys.Scenery;

/// <summary>Prefabs of rising steam and soap bubbles.</summary>
public static class SteamAndSuds
{
    /// <summary>
    /// Creates a prefab of steam rising from the upward-facing parts of a surface. Start it with <see cref="Mobbi.Steam.StartSteam"/>.
    /// </summary>
    /// <param name="outletModel">Model of the surface from which the steam rises.</param>
    public static InteractiveToy CreateSteam(Model outletModel) => new("Steam", sceneObject =>
    {
        var puff = AddPuffTemplate(sceneObject.Transform);
        sceneObject.Add<Steam>(steam =>
        {
            steam.spawnMesh = outletModel;
            steam.steamParticlePrefab = puff;
        });
    });

    /// <summary>
    /// Creates a prefab of soap bubbles rising in columns above a tub. Start them with <see cref="MobbiSuds.StartSuds"/>.
    /// </summary>
    /// <param name="width">Distance from the first to the last column, in units.</param>
    public static InteractiveToy CreateSuds(int columns, float width) => new("Suds", sceneObject =>
    {
        var bubble = AddBubbleTemplate(sceneObject.Transform);
        sceneObject.Add<MobbiSuds>(suds => suds.sudsEmitters = [.. Enumerable.Range(0, columns).Select(AddColumn)]).Init();

        MobbiSudsEmitter AddColumn(int i)
        {
            // A single column is in the middle.
            float progress = columns > 1 ? i / (columns - 1f) : .5f;
            float x = (progress - .5f) * width;
            float z = i % 2 * .3f;
            return AddEmitter(sceneObject.AddChild("Column", new(x, 0, z)), bubble);
        }
    });

    static SceneObject AddPuffTemplate(Transform parent)
    {
        var puff = new SceneObject(name: "Puff", parent, isActive: false);
        var cotton = puff.AddChild("Cotton");
        var renderer = cotton.Add<ModelRenderer>(static renderer => renderer.Model = ParticleArt.Puff);
        puff.Add<SteamParticle>(particle =>
        {
            particle.particleTransform = cotton.Transform;
            particle.particleRenderer = renderer;
            particle.color = new(1, 1, 1, Alpha: .8f);
        });
        return puff;
    }

    static SceneObject AddBubbleTemplate(Transform parent)
    {
        var bubble = new SceneObject(name: "Bubble", parent, isActive: false);
        bubble.Add<SpriteRenderer>(static sprite =>
        {
            sprite.Size = new(.42f);
            sprite.FacesCamera = true;
        });
        return bubble;
    }

    static MobbiSudsEmitter AddEmitter(SceneObject column, SceneObject bubble) => column.Add<MobbiSudsEmitter>(emitter =>
    {
        emitter.sudParticlePrefab = bubble;
        emitter.sudSprites = [ParticleArt.Bubble];
        emitter.emissionBaseWidth = .8f;
        emitter.maxHeight = 1.6f;
    });
}
