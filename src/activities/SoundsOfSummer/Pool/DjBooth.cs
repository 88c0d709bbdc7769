namespace Mobbi.SoundsOfSummer;

/// <summary>DJ booth at the pool party, with a canopy, a mirror ball, a lamp and coloured lights.</summary>
sealed class DjBooth(SubScene scene)
{
    static readonly Vector3 boothPosition = new(-2.75f, 0, 2.9f);

    /// <summary>Adds the booth and its DJ to the terrace, and returns the booth's component.</summary>
    public SUNS_DJ Build()
    {
        var desk = scene.Add("DJ's desk", boothPosition);
        desk.AddRenderer(DjToys.Desk);
        var dj = AddDj();
        scene.Add("Canopy", boothPosition).AddRenderer(DjToys.Canopy);
        var ceiling = boothPosition.Add(x: .1f, y: 4.3f);
        var ball = scene.Add("Mirror ball", ceiling, scale: 1.3f).AddMirrorBall<DiscoBall>();
        var lamp = scene.Add("Lamp", ceiling).AddHangingLamp<HangingLamp>(new(0xFF7FC2));
        var light = AddDiscoLight(ball, ceiling.Add(z: -3));
        var effects = AddDiscoEffects(desk);

        desk.AddTouchArea(new Vector3(4.8f, 3, 2), new(0, 1.5f, .5f));
        var player = desk.Add<SUNS_DJ>(booth =>
        {
            booth.discoBall = ball;
            booth.lamp = lamp;
            booth.roomLight = light;
            booth.discoLight = effects;
            booth.dj = dj;
            booth.music = desk.AddChild("Music").Add<SoundSource>(static music => music.Loops = true);
            booth.records = [AddRecord(desk, -DjToys.RecordOffset), AddRecord(desk, DjToys.RecordOffset)];
        });
        desk.Add<MobbiTouchInput>().OnTouchOrLenientTap += player.OnTap;
        return player;
    }

    Tottle_SOSU AddDj()
    {
        const float PlatformHeight = .3f;
        var dj = scene.AddFigure<Tottle_SOSU>(Characters.Pessa, boothPosition.Add(y: PlatformHeight, z: 1.05f), scale: 1.25f);
        dj.Object.DisableColliders();
        dj.groundLevel = PlatformHeight;
        dj.Require<Animator>().Controller = PoolAnimators.Dj;
        return dj;
    }

    DiscoLight AddDiscoLight(DiscoBall ball, Vector3 position)
    {
        var light = scene.Add<DiscoLight>(name: "Disco light");
        light.lightingZone = scene.LightingZone;
        light.defaultColor = scene.LightingZone.Lighting;
        var duskLight = LightingPresets.BlueHour.Mix(LightingPresets.Sunset, .35f);
        light.colors = [.. ball.colourVariations.Select(colour => duskLight with { SunLight = colour.LinearRgb * .95f })];
        light.spotProjector = light.Add<Projector>(static spots => spots.Intensity = 0);
        ball.spotProjector = light.spotProjector;
        light.Transform.Position = position;
        ball.OnColorChange += light.FlashColor;
        ball.OnTap += _ =>
        {
            light.FlashColor();
            Sound.PlayIfIdle("sparkle_short", ball.Transform);
        };
        return light;
    }

    DiscoParticlesVFX_SUNS AddDiscoEffects(SceneObject desk)
    {
        var effects = desk.Add<DiscoParticlesVFX_SUNS>();
        effects.starsVFX = scene.AddBurst(ParticleEffect.Stars, new(0, 1.6f, 0), desk.Transform);
        // The canopy must not hide the fireworks.
        effects.particlesVFX =
        [
            scene.AddMarker("First firework", new(1.7f, 4.7f, 9)),
            scene.AddMarker("Second firework", new(4.4f, 4.7f, 9)),
            scene.AddMarker("Third firework", new(6.6f, 5.4f, 9)),
        ];
        return effects;
    }

    static Transform AddRecord(SceneObject desk, float x) =>
        desk.AddPart("Record", DjToys.Record, new(x, DjToys.DeskHeight + .04f, -.02f)).Transform;
}
