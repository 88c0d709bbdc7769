using Toybox.Toys.Effects;

namespace Mobbi.Farm;

/// <summary>
/// Extension method that adds the field behind the fence, with the farmer who counts sheep, and the prefabs of the sheep and the dog.
/// </summary>
static class SheepField
{
    /// <summary>Adds the fence, the farmer and the grazing spots for the sheep.</summary>
    public static SecondaryCharacterController AddField(this SubScene scene)
    {
        const float FenceX = 4.6f;
        for (int i = -1; i <= 1; i++)
        {
            Vector3 position = new(FenceX + i * .62f, 0, BedtimeScene.SheepPathZ + 1.4f - i * 2.7f);
            scene.Add(Toy.Fence(Palette.Milk, hasLastPost: true), position, yaw: 77, scale: 1).AddTapResponse(sound: "sfx_wood_knock");
        }

        var farmer = scene.AddFarmer();
        var field = scene.Add<SecondaryCharacterController>();
        field.sleepinngFarmer = farmer;
        field.fencePosition = scene.AddMarker("Fence", new(FenceX, 0, BedtimeScene.SheepPathZ));
        field.fenceJumpPoint = scene.AddMarker("Fence jump point", new(FenceX - 1.1f, 0, BedtimeScene.SheepPathZ));
        field.eatingPositions =
        [
            scene.AddMarker("Clover", new(6.6f, 0, BedtimeScene.SheepPathZ + 2.4f)),
            scene.AddMarker("Clover", new(9.8f, 0, BedtimeScene.SheepPathZ + 2)),
            scene.AddMarker("Clover", new(8.4f, 0, BedtimeScene.SheepPathZ + 3.6f)),
        ];
        field.secondaryPugPrefab = new InteractiveToy("Pug", toy => AddRoaming<SecondaryPug>(toy, "pug", AnimalControllers.Animal));
        field.secondarySheepPrefab = new InteractiveToy("Sheep", toy =>
        {
            var sheep = AddRoaming<SecondarySheep>(toy, "sheep", BedtimeAnimators.Sheep);
            sheep.eatingParticle = toy.AddChildAtMouth("Crumbs").AddCrumbs(Palette.Leaf, Palette.Lime);
            sheep.jumpRingParticle = FarmEffects.Ring.Instantiate(toy.Transform, new(0, 1, 0)).Require<ParticleSystem>();
            sheep.glitterParticle = ParticleEffect.Stars.Instantiate(toy.Transform, new(0, 1, 0)).Require<ParticleSystem>();
        });
        return field;
    }

    static SleepinngFarmer AddFarmer(this SubScene scene)
    {
        // Behind the bricks that the player drops beside the base plate. The farmer's hat would hide a brick that lands on the hay bale.
        using var bale = scene.WithOrigin(new(6.65f, 0, BedtimeScene.PlateRowZ + 1.85f));
        scene.Add(FarmToys.HayBale, yaw: 25, scale: .9f).AddTapResponse(sound: "sfx_hay_rustle");
        var farmer = scene.AddRoundPerson<SleepinngFarmer>(Characters.Farmer, new(-.1f, .93f, -.2f), yaw: 215,
            animatorController: BedtimeAnimators.Farmer);
        // The farmer's wave has its own voice clip.
        farmer.hiClip = null;
        farmer.sleepingEffectParticleSystem = scene.Add(Snoring.SleepLetters, new(0, 2.8f, -.8f)).Require<ParticleSystem>();
        return farmer;
    }

    static T AddRoaming<T>(SceneObject toy, string species, AnimatorController animatorController) where T : FieldAnimal, new()
    {
        Toy.Animal(species).Build(toy);
        toy.Transform.LocalScale = new(1.75f);
        toy.Require<Animator>().Controller = animatorController;
        toy.Add<FarmAnimEvents>();
        return toy.AddCharacter<T>(animal => animal.footStepAudioClips = []);
    }
}
