namespace Mobbi.FamilyCamping;

/// <summary>Object pool of water splashes, each with drops and a sound.</summary>
public sealed class CampingSplashController : SplashController
{
    public static CampingSplashController AddTo(Scene scene)
    {
        var pool = scene.Add<CampingSplashController>(name: "Splashes");
        pool.Transform.Sizing = Sizing.Toy;
        var splashTemplate = SplashPrefabs.CreateSplashCrown(pool.Transform);
        pool.splashPrefab = splashTemplate;
        splashTemplate.Require("Crown").Transform.LocalScale = new(1.4f, 1.1f, 1.4f);
        var drops = scene.AddParticleEffect(ParticleEffect.Splash, default, splashTemplate.Transform, scale: 1.6f);
        drops.PlaysOnStart = true;
        drops.Lifetime = (.4f, .6f);
        var sound = splashTemplate.Add<SoundSource>();
        sound.Clip = Sound.GetClip("sfx_default_splash");
        sound.PlaysOnStart = true;
        return pool;
    }
}
