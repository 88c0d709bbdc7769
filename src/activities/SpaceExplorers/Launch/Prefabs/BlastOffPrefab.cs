namespace Mobbi.SpaceExplorers;

/// <summary>Builds the shuttle's engines on the launch pad, with their steam and the lighting for the ascent.</summary>
static class BlastOffPrefab
{
    /// <summary>Adds the engines beneath the shuttle.</summary>
    /// <param name="sunrise">Lighting preset for the launch pad.</param>
    public static BlastOff AddTo(SubScene scene, BO_SceneController game, float padX, LightingPreset sunrise)
    {
        var blastOff = scene.Add<BlastOff>(new(padX, .3f, 0), name: "Engine dust");
        blastOff.game = game;
        blastOff.lightingZone = scene.LightingZone;
        var aboveClouds = LightingPresets.Noon with
        {
            SkyTop = new(0x12309A), SkyMiddle = new(0x2B6CE0), SkyBottom = new(0x8CC8FF), FogColour = new(0x5C9CF0), Stars = .3f,
        };
        blastOff.lighting = new(Day: sunrise, aboveClouds, Night: LightingPresets.Space);
        blastOff.steam = new(
            defaultDustParticles:
            [
                AddSteam(new(-.9f, 0, -.6f), direction: new(-.5f, .4f, -.3f)),
                AddSteam(new(.9f, 0, -.6f), direction: new(.5f, .4f, -.3f)),
            ],
            sidewaysDustParticles:
            [
                AddSteam(new(-1.4f, 0, -.3f), direction: new(-1, .06f, 0)),
                AddSteam(new(1.4f, 0, -.3f), direction: new(1, .06f, 0)),
            ],
            frontDustParticles: [AddSteam(new(0, 0, -1), direction: new(0, .12f, -1))]);
        return blastOff;

        ParticleSystem AddSteam(Vector3 position, Vector3 direction)
        {
            var steam = blastOff.Object.AddChild("Dust", position);
            steam.Transform.Forward = direction;
            return steam.Add<ParticleSystem>(SetUpSteam);
        }
    }

    static void SetUpSteam(ParticleSystem system)
    {
        system.Model = ParticleArt.Puff;
        system.StartColourChoices = [new Colour(0xFFF4E6), new Colour(0xFFE2C8), new Colour(0xF6EAF4)];
        system.Rate = 0;
        system.Shape = EmissionShape.Cone(angle: 22, radius: .25f);
        system.Speed = (1.2f, 2.6f);
        system.Size = (.45f, 1.1f);
        system.Drag = .9f;
        system.Gravity = -.02f;
        system.Lifetime = (1.6f, 2.6f);
        system.SizeOverLife = KeyframeCurve.Linear((0, .25f), (.3f, 1), (.8f, .9f), (1, 0));
    }
}
