using Toybox.Toys.Sounds;

namespace Mobbi.FoodFun;

/// <summary>
/// Baking game sub-scene: a close-up of the worktop with the mixing bowl. Each step brings in other machines or ingredients.
/// </summary>
sealed class BakingScene : FoodFunSubScene
{
    /// <summary>
    /// Downward pitch of the camera, in degrees. Flat objects in the scene lean back by the same angle to face the camera.
    /// </summary>
    public const float CameraPitch = 16;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.RoomByDay;
        LookFrom(new(0, 9, -18.5f), new(0, 3.7f, 0));
        var game = AddController<TimeToBakeController>();
        game.aSource = game.Object.Add<SoundSource>();
        game.audioAsset = AddSounds();

        game.backgroundWallpaper = BakingKitchen.AddTo(this);
        var puff = AddPuff();
        Worktop.AddBowl(this, new(-1.9f, 0, 0), game);
        Worktop.AddRack(this, new(5, 0, 1.2f), game);
        game.mixerController = BakingMixer.AddTo(this, new(.4f, 0, .6f));
        game.ovenController = BakingOven.AddTo(this, new(2, 0, 1.9f));
        game.bakingStepUIs = AddStepCards();
        game.celebration = BakingCelebration.AddTo(this);
        game.cakeSelectionScreen = CakeWheel.AddTo(this);
        var ingredients = new IngredientPrefabs(this, puff);
        new CakeChoices(this, ingredients, game.celebration).AddTo(game.cakeSelectionScreen);
    }

    SoundBank AddSounds() => AddSoundscape("ambience_kitchen_atmos")
        .WithIds<TimeToBakeController.AudioId>()
        .Map("Item_Selection_Wheel", sound: "wheel_spin")
        .Map("Ingredient_Select", sound: "item_select")
        .Map("Food_Splash", sound: "splat")
        .Map("Oven_Timer_Click", sound: "switch", volume: .6f)
        .MapSequence("Ingredient_Added", FoodSounds.GetNumberedNames("ingredient", 6));

    /// <summary>Adds the puff of smoke in which empty packages disappear.</summary>
    ParticleSystem AddPuff()
    {
        var puff = Add(ParticleEffect.Smoke, scale: 1.5f).Require<ParticleSystem>();
        puff.PlaysOnStart = false;
        puff.Shape = EmissionShape.Sphere(.5f);
        puff.Lifetime = (.4f, .7f);
        return puff;
    }

    BakingStepUI[] AddStepCards()
    {
        Toy[] steps = [Toy.MixingBowl(Palette.Ocean), Toy.Mixer(BakingModels.Coral), Toy.Cooker(Palette.Plum)];
        return [.. steps.Select(AddStepCard)];
    }

    BakingStepUI AddStepCard(Toy toy, int i)
    {
        var card = Add("Step", new(-8.15f + 1.47f * i, 7.65f, 4.6f), scale: .9f).AddChild("Card");
        var step = card.Add<BakingStepUI>();
        step.stepImageBackground = card.AddRenderer(BakingModels.Card);
        step.stepImage = card.AddChild("Picture", new(0, 0, -.1f)).AddRenderer(new Portrait(toy).CreateTexture(), new(1.2f));
        step.bakeChoice = card.AddChild("Cake", new(.5f, -.55f, -.14f)).AddRenderer(texture: null, new Vector2(.8f), order: 1);
        card.IsActive = false;
        return step;
    }
}
