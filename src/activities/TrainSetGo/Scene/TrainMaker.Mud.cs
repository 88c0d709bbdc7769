using Toybox.Toys.Effects;

namespace Mobbi.TrainSetGo;

static partial class TrainMaker
{
    /// <summary>Mud sticks to the chassis, to the plate, and to the engine's face.</summary>
    static TrainMudController_TWSH AddMud(SceneObject cart, ModelRenderer[] chassis) => cart.With<TrainMudController_TWSH>(mud =>
    {
        mud.cartMeshRenderers = [.. chassis, .. cart.GetAllBelow<PuppetRenderer>(inactive: true)];
        mud.cartMeshRenderers.Add(cart.GetBelow<BasePlate_MKTR>(inactive: true)!.The<Renderer>());
        mud.sudsParticlePrefab = Suds.Clinging.Make(cart.Transform, isActive: false).The<ParticleSystem>();
        (mud.slowDisappearingSuds, mud.fastDisappearingSuds) = (Suds.Lasting, Suds.Melting);
        mud.sparkleParticle = Suds.Sparkle.Make(cart.Transform, new(0, 2.2f, -1.5f)).The<ParticleSystem>();
    });
}
