namespace Mobbi.RescueAdventure;

/// <summary>Fire engine sub-scene: a country road at sunrise that scrolls past the fire engine.</summary>
sealed class FireTruckScene : SubScene
{
    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Dawn;
        LookFrom(new(-.1f, 3.1f, -10), new(-.1f, 1.95f, 0));
        SetSoundscape("rescue", ambience: "countryside");
        var game = AddController<FireTruckSceneController>();
        game.aSource = game.Add<SoundSource>();
        game.mainCelebrationAudio = FindSound("fanfare_success");
        game.confetti = AddConfettiCannons();
        game.cameraZoomTarget = AddMarker("Zoom", new(-.4f, 2.1f, CountryRoad.LaneZ));
        game.fireTruck = this.AddFireEngine(game);
        game.background = this.AddCountryRoad(game.fireTruck);
        game.finishLine = game.background.finishLine;
        game.slider = this.AddTripProgressBar(game.fireTruck);
        game.firemanCorvane = this.AddCorvane(game);
        game.firemanDurrin = this.AddDurrin(game);
        game.policeBike = this.AddPoliceBike(game);
    }
}
