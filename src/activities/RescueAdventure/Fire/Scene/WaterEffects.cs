namespace Mobbi.RescueAdventure;

/// <summary>Adds the water effects of the fire station sub-scene: nozzles, puddles, and the drops that wet characters shake off.</summary>
static class WaterEffects
{
    /// <summary>Adds a water emitter to a nozzle.</summary>
    /// <param name="holderLayer">Physics layer of the character holding the nozzle. The water passes through this layer.</param>
    public static WaterSquirter AddSquirter(this SubScene scene, SceneObject mouth, int holderLayer, Puddles puddles) =>
        mouth.Add<WaterSquirter>(squirter =>
        {
            squirter.hitMask = FireYardLayers.GetWaterTargets(holderLayer);
            squirter.dropSystem = scene.AddManualParticles("Drops", static drops =>
            {
                drops.Model = ParticleArt.Drop;
                drops.IsTransparent = true;
                drops.Stretch = .03f;
                drops.Size = .2f;
                drops.StartColourRange = (Palette.Sky.Mix(Palette.Milk, .45f), RgbaColour.White);
            });
            squirter.puddles = puddles;
            squirter.aSourceSprayLoop = mouth.AddChild("Spray").AddSoundLoop(scene.FindSound("water_hose_loop"));
            squirter.aSourceSprayLoop.Volume = 0;
            squirter.aSourceDropHitGroundLoop = mouth.AddChild("Ground splash sound").AddSoundLoop(scene.FindSound("rain_loop"));
            squirter.aSourceDropHitColliderLoop = mouth.AddChild("Figure splash sound").AddSoundLoop(scene.FindSound("shower_loop"));
        });

    /// <summary>Adds a pool of puddles, which appear where water hits the ground.</summary>
    /// <param name="max">Maximum number of puddles at the same time.</param>
    public static Puddles AddPuddles(this SubScene scene, string name, int max, float size) => scene.Add(name).Add<Puddles>(puddles =>
    {
        puddles.maxPuddleParticles = max;
        puddles.puddleScaleMultiplier = size;
        puddles.particleSystem = scene.AddManualParticles("Puddle", static look =>
        {
            look.Texture = puddleTexture;
            look.LiesFlat = true;
            look.Size = .22f;
        });
    });

    /// <summary>Adds the particle system for the drops that a wet character shakes off.</summary>
    public static void AddWetEffect(this SubScene scene, Transform character, float height)
    {
        var drops = scene.Add(ParticleEffect.Splash, new(0, height, 0), parent: character).Require<ParticleSystem>();
        drops.Bursts.Clear();
        drops.Size = (.2f, .42f);
        drops.PlaysOnStart = true;
        drops.Loops = true;
    }

    /// <summary>Adds a particle system without automatic emission, whose particles are set by a component.</summary>
    static ParticleSystem AddManualParticles(this SubScene scene, string name, Action<ParticleSystem> configure) =>
        scene.Add(name).Add<ParticleSystem>(system =>
        {
            system.PlaysOnStart = false;
            system.Rate = 0;
            configure(system);
        });

    /// <summary>Top-down texture of a puddle.</summary>
    static readonly Texture puddleTexture = Texture.FromSvg("""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 100 100'>
          <path d='M50 6 C74 2 97 22 93 48 C99 72 78 97 52 93 C28 98 4 78 8 52 C2 26 26 4 50 6Z' fill='#8fb8ff' fill-opacity='.42'/>
          <path d='M26 34 C32 22 46 17 58 19' stroke='#fff' stroke-opacity='.75' stroke-width='6' stroke-linecap='round' fill='none'/>
        </svg>
        """, width: 128, height: 128);
}
