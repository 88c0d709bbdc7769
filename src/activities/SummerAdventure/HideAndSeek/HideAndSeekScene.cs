namespace Mobbi.SummerAdventure;

/// <summary>
/// Hide-and-seek sub-scene in a misty forest. Animals hide behind bushes and rocks, and a signpost leads to the next clearing. All four
/// clearings are in the same place, and only one is active at a time.
/// </summary>
sealed class HideAndSeekScene : AdventureSubScene
{
    protected override void Build()
    {
        LookFrom(new(0, 3.8f, -10.8f), new(0, 1.6f, 2));
        SetSoundscape("wander", ambience: "forest");
        LightingZone.Lighting = LightingPresets.AfterRain with
        {
            SkyTop = new(0x7FC4C0), SkyMiddle = new(0xBFE6D8), SkyBottom = new(0xE8F6DC), FogColour = new(0xBCE4D8), FogRange = new(3, 19),
            SkyGlowPosition = new(-.25f, .62f), LightShafts = .5f,
        };
        var game = AddController<WO_SceneController>();
        this.AddForest();
        game.stations = [.. Clearing.All.Select(this.AddClearing)];
        this.AddHive(game.stations[0].Transform, new(-4.9f, 0, 4.9f));
        this.AddStumpHouse(game.stations[1].Transform, new(-4.6f, 0, 5.2f));
        game.confetti = AddConfettiCannons();
        var curtainCanvas = AddCanvas("Tree curtain", new(1280, 720), distance: 2);
        game.transitionUI = CurtainTransition.Create<CurtainTransition>(curtainCanvas, CurtainStyle.Trees, canRise: true);
        // The photographer stands between two hiding spots, so that he covers neither of them.
        game.snapHappy = AddSnapHappy(ViewSettings, new(.15f, 0, -2.6f), SA_SnapHappy.Position.Right,
            this.AddPhotoCamera(new(-1, 2.6f, -8), new(0, 1.2f, 2)), this.AddPhotoCamera(new(3, 1.6f, -5.5f), new(.5f, 1, 2)));
    }
}
