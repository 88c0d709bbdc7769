namespace Mobbi.WorldAnimals;

/// <summary>Extension method for adding animals that can look around, react to taps and be dragged.</summary>
static class AnimalSetup
{
    /// <summary>Adds an animal with its animator and a character component.</summary>
    /// <param name="animatorController">Animator controller. Null for <see cref="WildAnimators.Animal"/>.</param>
    public static T AddAnimal<T>(this SubScene scene, string species, Vector3 position = default, float yaw = 0, float scale = 1,
        AnimatorController? animatorController = null) where T : Animal, new()
    {
        var toy = scene.Add(Toy.Animal(species), position, yaw, scale);
        var animal = toy.AddCharacter<T>();
        animal.animator = toy.Require<Animator>();
        animal.animator.Controller = animatorController ?? WildAnimators.Animal;
        return animal;
    }
}
