namespace Mobbi.RescueAdventure;

/// <summary>Fire station sub-scene at dusk, with a fire in the yard.</summary>
sealed class FireScene : SubScene
{
    /// <summary>Z coordinate of the fire station's front wall.</summary>
    const float StationZ = 2.6f;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.BlueHour;
        LookFrom(new(0, 2.9f, -9.7f), new(0, 1.95f, 1));
        SetSoundscape("rescue", ambience: "evening");
        var cobbles = Pattern.Cobbles(new(0x6A74A8), new(0x7C86BC)) with { Gloss = .8f };
        Add(new LandBackdrop(cobbles, Skyline.Town(new(0x38458A), new(0x46549C))));
        var puddles = this.AddPuddles("Puddles", 100, size: 2);

        var game = AddController<FireGameController>();
        game.aSource = game.Add<SoundSource>();
        game.celebrationClip = [FindSound("fanfare_01"), FindSound("fanfare_02"), FindSound("fanfare_03"), FindSound("fanfare_success")];
        game.fire = this.AddFire();
        var hydrant = this.AddHydrant(puddles);
        game.dog = this.AddFireDog(hydrant);
        game.fireman1 = this.AddFireman(Characters.Dorvan, x: -2.15f, FireYardLayers.Fireman1, game.fire, puddles);
        this.AddRedHose(game.fireman1, anchor: hydrant.Position.Add(x: .3f, y: .35f));
        game.fireman2 = this.AddFireman(Characters.Durrin, x: 3, FireYardLayers.Fireman2, game.fire, puddles);
        this.AddRedHose(game.fireman2, anchor: new(4.6f, .6f, StationZ + .2f));
        game.confettiParticles = [AddConfetti(game, -3.4f), AddConfetti(game, 4)];
        Arrived += () =>
        {
            game.fireman1.InviteToPlay(2);
            game.fireman2.InviteToPlay(4);
        };
        using var _ = WithOrigin(new(0, 0, StationZ));
        this.AddFireStation(game.dog, hydrant);
    }

    ParticleSystem AddConfetti(FireGameController game, float x) =>
        AddBurst(ParticleEffect.Confetti, new(x, .2f, 1), game.Transform, scale: .95f);
}
