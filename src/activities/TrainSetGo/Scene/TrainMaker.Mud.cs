namespace Mobbi.TrainSetGo;

static partial class TrainMaker
{
    static TrainMudController_TWSH AddMud(SceneObject cart, ModelRenderer[] chassis)
    {
        var suds = cart.Child("Suds");
        suds.IsActive = false;
        return cart.With<TrainMudController_TWSH>(mud =>
        {
            mud.cartMeshRenderers = [.. chassis];
            mud.sudsParticlePrefab = suds.With<ParticleSystem>();
            mud.sparkleParticle = cart.Child("Sparkles").With<ParticleSystem>(sparkles => sparkles.PlaysOnStart = false);
        });
    }
}
