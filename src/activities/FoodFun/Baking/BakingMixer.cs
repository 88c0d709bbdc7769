namespace Mobbi.FoodFun;

/// <summary>Creates the mixer of the baking game, and the batter splatters that hit the screen while it runs.</summary>
static class BakingMixer
{
    /// <summary>Adds the mixer. It stays inactive until the mixing step.</summary>
    public static MixerController AddTo(FoodFunSubScene scene, Vector3 position)
    {
        var mixer = scene.Add<MixerController>(position, name: "Mixer station");
        var machine = mixer.Object.AddChild("Mixer");
        machine.IsActive = false;
        machine.AddRenderer(BakingMixerModels.Stand);
        machine.WithBoxCollider(new(7, 7, 2.2f), new(1.1f, 3.5f, 0));
        mixer.mixer = machine.Transform;
        mixer.head = machine.AddChild("Head", BakingMixerModels.Hinge).AddRenderer(BakingMixerModels.Head).Transform;
        mixer.whisk = mixer.head.Object.AddChild("Whisk", new(-BakingMixerModels.Hinge.X, -.8f, 0), scale: 1.05f)
            .AddRenderer(FoodModels.Whisk).Transform;
        mixer.mixerBowlPosition = machine.AddChild("Bowl position", new(0, .4f, 0)).Transform;
        mixer.splatters = AddSplatters(scene);
        return mixer;
    }

    static Splatters AddSplatters(FoodFunSubScene scene)
    {
        var screen = scene.Add("Splatters", new(0, 6, -8), new(BakingScene.CameraPitch, 0, 0));
        var splatters = screen.Add<Splatters>();
        int[] armCounts = [5, 6, 8];
        splatters.splatterSprites = [.. armCounts.Select(BakingMixerModels.CreateSplatter)];
        splatters.splatterSpots =
        [
            AddSpot(-2.9f, .9f),
            AddSpot(3.2f, 1.6f),
            AddSpot(-2.2f, -1.6f),
            AddSpot(3.3f, -1.5f),
            AddSpot(-.6f, 2.1f),
        ];
        foreach (var spot in splatters.splatterSpots)
        {
            spot.Role = RenderRole.Transparent;
            spot.Object.IsActive = false;
        }
        return splatters;

        ModelRenderer AddSpot(float x, float y) =>
            screen.AddChild("Splatter", new(x, y, 0)).AddRenderer(splatters.splatterSprites[0]);
    }
}
