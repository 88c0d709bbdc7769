namespace Mobbi.SummerAdventure;

/// <summary>River sub-scene at noon. The river brings bricks, from which the player builds a home for a kid's animals.</summary>
sealed class RiverScene : AdventureSubScene
{
    /// <summary>Z coordinate of the river's shore.</summary>
    const float ShoreZ = -3.4f;

    /// <summary>Height of the animals, in units. Matches the kid's height, because the seats on the bricks are sized for the kid.</summary>
    public const float FigureHeight = 1.65f;

    protected override void Build()
    {
        LookFrom(new(0, 6.6f, -14.7f), new(0, 1.3f, -1));
        SetSoundscape("wander", ambience: "river");
        LightingZone.Lighting = LightingPresets.Noon;
        var game = AddController<RHSceneController>();
        this.AddRiverLand(ShoreZ);
        game.inspirationalImageSign = this.AddPictureSign();
        game.river = AddRiver();
        this.AddHomeBuilding(game);
        game.habitats = [.. Habitat.All.Select(this.AddHabitatPack)];
        game.confettiCelebration = AddConfettiCannons();
        Camera childCamera = AddPhotoCamera(-4.6f);
        Camera animalCamera = AddPhotoCamera(4.5f);
        game.camera3Target = childCamera.Require<FollowCamera>();
        game.camera4Target = animalCamera.Require<FollowCamera>();
        AddSnapHappy(ViewSettings, new(-5.3f, 0, .7f), SA_SnapHappy.Position.Left,
            this.AddPhotoCamera(new(0, 3.4f, -11), new(0, 1.4f, 0)), childCamera, animalCamera);
    }

    RHRiver AddRiver()
    {
        // Z coordinate of the bricks that float on the river.
        const float WaterDepth = -4.7f;
        Add("Bank", new(0, 0, ShoreZ)).AddRenderer(RiverToys.CreateBank(new(0xE9C88E)));
        var river = Add<RHRiver>(name: "River");
        river.splashController = AddSplashes();
        this.AddRiver(-9, ShoreZ, new(0x8FD8C8), new(0x27C4D6), river.splashController);
        river.textureScroller = this.AddFoam(-7.1f, ShoreZ - .5f).Object;
        river.respawnPoint = AddMarker("Brick respawn point", new(0, -.45f, WaterDepth));
        river.timeoutPrefPos = AddMarker("Timeout target", new(-.5f, 0, WaterDepth));
        Add("Reeds", new(-6.1f, 0, -3.75f)).AddRenderer(RiverToys.Reeds);
        Add("Reeds", new(6.4f, 0, -3.7f)).AddRenderer(RiverToys.Reeds);
        Add("Reeds", new(-7.2f, 0, -4.1f)).AddRenderer(RiverToys.Reeds);
        return river;
    }

    /// <summary>Adds a photo camera that can follow a character.</summary>
    /// <param name="x">X coordinate of the spot that the camera looks at.</param>
    Camera AddPhotoCamera(float x)
    {
        var camera = this.AddPhotoCamera(new(x + .7f, 1.9f, HabitatSetup.FigureDepth - 4.6f), new(x, .95f, HabitatSetup.FigureDepth));
        camera.Add<FollowCamera>();
        return camera;
    }
}
