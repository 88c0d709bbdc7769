namespace Mobbi.SpaceExplorers;

/// <summary>Flight sub-scene, in which the shuttle does tricks above a blue planet.</summary>
sealed class FlightScene : SubScene
{
    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Space with
        {
            SkyTop = new(0x0A1C6E), SkyMiddle = new(0x1438B4), SkyBottom = new(0x2F7DE8), SkyGlow = new(.05f, .22f, .4f),
            SkyGlowPosition = new(0, -.5f),
            SkyLight = new(.3f, .36f, .6f), SideLight = new(.36f, .38f, .56f), GroundLight = new(.2f, .32f, .55f), Vignette = .25f,
        };
        // The camera is distant and has a narrow field of view, so that the shuttle stays visible when it flies away from the camera.
        LookFrom(new(0, 1, -36), new(0, .3f, 0));
        ViewSettings.overrideFOV = 12;
        SetSoundscape("space");

        var game = AddController<FlyingSceneController>();
        game.trickShuttleParent = AddMarker("Trick carrier", new(0, .9f, 0), yaw: 0);
        game.shuttle = Add(ShuttleToy.Shuttle, parent: game.trickShuttleParent).Require<SpaceShuttle>().WithoutShadows();
        var rainbow = game.shuttle.Object.AddChild("Rainbow", new(ShuttleModels.TailX - .5f, 0, .6f));
        game.rainbowBoost = rainbow.Add<RainbowTrail>(static trail =>
        {
            trail.length = 11;
            trail.width = 2.6f;
        });

        var planet = Add("World", new(0, -21.6f, 14), scale: 20);
        planet.AddRenderer(FlightModels.Planet, RenderRole.Backdrop);
        planet.Add<BGPlanetRotate>().speed = 2.2f;

        game.starParticles = AddStars();
        SkyEffects.AddFlybys(this, z: 8);
        SkyEffects.AddStardust(this);
    }

    ParticleSystem AddStars()
    {
        var stars = Add("Passing stars", new(13, 2.5f, 9));
        stars.Transform.Forward = -Vector3.UnitX;
        return stars.Add<ParticleSystem>(static system =>
        {
            system.Texture = ParticleArt.Glow;
            system.StartColourChoices = [RgbaColour.White, new Colour(0xBFE4FF), new Colour(0xFFF2C2)];
            system.Shape = EmissionShape.Box(new(8, 9, .5f));
            system.Rate = 14;
            system.Speed = (14, 26);
            system.Size = (.08f, .2f);
            system.Stretch = .05f;
            system.Lifetime = 2.2f;
            system.Prewarms = true;
        });
    }
}
