using Mobbi.SpringToLife;
using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.SpringChicks;

namespace Mobbi.SpringChicks;

/// <summary>Registers the spring play set, in which the player grows flowers and rolls, paints and hatches eggs.</summary>
public static class SpringChicksSet
{
    /// <summary>Name of the play set's root scene, which the menu opens.</summary>
    public const string SceneName = "SpringChicks";

    /// <summary>Prefab of a chick in a half eggshell, for the menu pictures.</summary>
    public static IPrefab Hatching { get; } = new InteractiveToy("Hatching", static sceneObject =>
    {
        Toy.Animal("chick").Instantiate(sceneObject.Transform, new(0, .35f, 0)).Transform.LocalScale = new(1.7f);
        // The shell is rotated, because animals face the opposite direction.
        sceneObject.AddPart("Shell", EggToys.CreateLowerHalf(new(0x9CDDE2), Palette.Milk), new(0, EggToys.Height, 0), new(0, 180, 0));
    });

    /// <summary>Registers the play set with its sounds and sub-scenes.</summary>
    public static void Register()
    {
        SpringSounds.Book.Install();
        PlaySet.Register(SceneName, () => new SpringChicksScene(),
            ("Garden", () => new GardenScene(), new(Text.SPUP_header, Goal.eq_care_nature)),
            ("EggDrop", () => new EggDropScene(), new(Text.ROCK_header, Goal.iq_learn_predict)),
            ("PaintedEggs", () => new PaintedEggsScene(), new(Text.EGGS_header, Goal.eq_expressing_yourself)),
            ("BirdHouse", () => new BirdHouseScene(), new(Text.TWET_header, Goal.iq_creative_solutions)));
    }
}
