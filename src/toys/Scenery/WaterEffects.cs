using Mobbi;
using Mobbi.VyxWater;

namespace Toybox.Toys.Scenery;

/// <summary>Prefabs of splashes, rings, steam and other water effects.</summary>
public static class WaterEffects
{
    static readonly Model crown = Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Sky.Mix(Palette.Milk, .45f).WithGloss(1);
        // Draw the splash as eight jets that lean outwards, each with a drop at its tip.
        for (int i = 0; i < 8; i++)
        {
            var direction = Angle.Direction(i * 45 + 10);
            float height = i % 2 == 0 ? 1.15f : .85f;
            mesh.AddTube(segments: 7, t => .17f - .13f * t, new(direction.X * .42f, -.1f, direction.Y * .42f),
                new(direction.X * .56f, height * .5f, direction.Y * .56f), new(direction.X * .85f, height, direction.Y * .85f));
            mesh.AddSphere(new(direction.X * .92f, height + .12f, direction.Y * .92f), new Vector3(.11f), detail: 4);
        }
        mesh.Paint = Palette.Milk.WithGloss(.8f);
        mesh.AddRevolved(segments: 24, edgeRadius: .05f, new(.3f, 0), new(.62f, 0), new(.66f, .12f), new(.5f, .16f), new(.34f, .1f));
    });

    /// <summary>Creates the inactive template of a splash in the shape of a crown.</summary>
    /// <param name="hides">Whether the splash deactivates itself at its end, as <see cref="SplashController"/> requires.</param>
    public static SceneObject CreateSplashCrown(Transform? parent = null, bool hides = true)
    {
        var splash = new SceneObject(name: "Splash", parent, isActive: false);
        var visual = splash.AddChild("Crown");
        visual.Add<ModelRenderer>().Model = crown;
        visual.Add<Animator>(static animator => animator.Controller = ObjectControllers.Splashing);
        if (hides) splash.Add<Splash>();
        return splash;
    }

    /// <summary>Prefab of the controller that shows the water splashes in a scene. Add one to each scene with water.</summary>
    public static InteractiveToy Splashes { get; } = new("Splashes", static sceneObject => sceneObject.Add<SplashController>(controller =>
    {
        controller.splashPrefab = CreateSplashCrown(sceneObject.Transform);
        controller.genericSplashClips = [Sound.GetClip("sfx_default_splash"), Sound.GetClip("default_splash")];
    }));

    /// <summary>Creates a prefab of rings that spread on the water. Call <see cref="WaterWave.StartWaves"/> to start them.</summary>
    /// <param name="width">Width of the largest ring.</param>
    public static InteractiveToy CreateRings(float width) => new("Rings", sceneObject =>
    {
        sceneObject.Add<MeshRenderer>(sheet =>
        {
            float half = width / 2;
            sheet.Mesh.Vertices.AddRange([new(-half, 0, -half), new(-half, 0, half), new(half, 0, half), new(half, 0, -half)]);
            sheet.Mesh.TextureCoordinates.AddRange([new(0, 0), new(0, 1), new(1, 1), new(1, 0)]);
            sheet.Mesh.Triangles.AddRange([0, 1, 2, 0, 2, 3]);
            sheet.Mesh.ApplyChanges();
            sheet.Texture = ParticleArt.Ring;
            sheet.SortingOrder = 1;
        });
        sceneObject.Add<WaterWave>(static waves =>
        {
            waves.startTilingValue = new(2.6f);
            waves.startOffsetValue = new(-.8f);
            waves.endTilingValue = Vector2.One;
            waves.waveDuration = 3;
            waves.waveDensity = 2;
            waves.waveGradient = new(Palette.Milk) { Opacity = KeyframeCurve.Linear((0, 0), (.25f, .8f), (1, 0)) };
            waves.startOnAwake = false;
            waves.prewarm = false;
        });
    });

    /// <summary>Turns an object into a cross-section of the sea: a sheet of water with waves along its upper edge.</summary>
    /// <param name="svgGradientStops">Colours from the upper edge down, as stops of an SVG gradient.</param>
    public static ProceduralWater AddWaterSection(this SceneObject sceneObject, Vector2 size, string svgGradientStops)
    {
        var water = sceneObject.Add<ProceduralWater>();
        water.waterSize = size;
        water.widthSegSpacing = .4f;
        water.waterEdgeHeight = .3f;
        water.idleWaveHeight = .22f;
        water.idleWaveLength = 2.4f;
        water.splashPrefab = CreateSplashCrown(hides: false);
        water.splashPoolSize = 3;
        water.waterEdgeMaterial = new();
        water.waterEdgeMaterial.Properties.Set(Surface.Decal, Texture.FromSvg($"""
            <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 8 256'><linearGradient id='d' x1='0' y1='0' x2='0' y2='1'>{svgGradientStops}</linearGradient>
            <rect width='8' height='256' fill='url(#d)'/></svg>
            """, width: 8, height: 256));
        return water;
    }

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
