namespace Mobbi.SummerAdventure;

/// <summary>
/// Conga line sub-scene, in a gorge at sunset. The dancers pass behind a river. On a vine above the river, the player recreates the pattern
/// of dancers shown on a panel.
/// </summary>
sealed class CongaScene : AdventureSubScene
{
    /// <summary>Z coordinate of the far bank of the river.</summary>
    const float FarShore = 2;

    /// <summary>Z coordinate of the near bank of the river.</summary>
    const float NearShore = -2.5f;

    protected override void Build()
    {
        LookFrom(new(0, 4.2f, -13.5f), new(0, 2.3f, 0));
        SetSoundscape("conga", ambience: "jungle");
        LightingZone.Lighting = LightingPresets.Sunset with
        {
            SkyTop = new(0x7A3F9E), SkyMiddle = new(0xF0588C), SkyBottom = new(0xFFB056), FogColour = new(0xF0809A), FogRange = new(6, 42),
            SkyGlowPosition = new(0, .12f), SunDirection = Vector3.Normalize(new(.45f, .6f, -.75f)), SideLight = new(.46f, .38f, .52f),
        };
        var game = AddController<CongaVineSceneController>();
        this.AddGorge(NearShore, FarShore);
        AddRiver(game);
        this.AddVine(game);
        game.sharedSceneAttachPoints.Add(this.AddStump());
        game.sharedSceneAttachPoints.Add(this.AddLeafSlide());
        game.congaLine = this.AddCongaLine();
        game.congaVineUIPanelController = this.AddPatternPanel();
        game.offScreenPosition = AddMarker("Off-screen position", new(-8, 0, CongaAnimal.FrontDepth));
        game.confettiController = AddConfettiCannons();
        AddPhotographer(game.vineController);
    }

    void AddRiver(CongaVineSceneController game)
    {
        var splashes = AddSplashes();
        this.AddRiver(NearShore, FarShore, new(0x2B8F86), new(0x2FC7A4), splashes);
        this.AddFoam(NearShore + .6f, FarShore - .5f);
        this.AddCrocodile(splashes);
        game.fishShoals = [this.AddShoal(2.2f, -.4f, yaw: 0), this.AddShoal(-4, .6f, yaw: 12), this.AddShoal(.6f, 1.1f, yaw: -8)];
    }

    void AddPhotographer(VineController vine)
    {
        Camera middle = this.AddPhotoCamera(new(0, 3, -9), new(0, 1.8f, 2));
        Camera left = this.AddPhotoCamera(new(-2.6f, 3.2f, -5.2f), new(-1.5f, 3, 0));
        Camera right = this.AddPhotoCamera(new(2.6f, 3.4f, -5.6f), new(1.2f, 3, 0));
        vine.camera1 = middle.Transform;
        vine.camera2 = left.Transform;
        vine.camera3 = right.Transform;
        AddSnapHappy(ViewSettings, new(4.6f, 0, CongaAnimal.FrontDepth - .1f), SA_SnapHappy.Position.Right, middle, left, right);
    }
}
