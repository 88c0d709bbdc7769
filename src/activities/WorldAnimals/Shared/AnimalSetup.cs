namespace Mobbi.WorldAnimals;

/// <summary>Animals that have a will of their own in all places.</summary>
static class AnimalSetup
{
    /// <param name="moves">Movements that not all animals have.</param>
    public static T AddBeast<T>(this SubScene place, string species, Vector3 position = default, float yaw = 0, float scale = 1,
        AnimatorController? moves = null) where T : Animal, new()
    {
        var toy = place.Add(Toy.Animal(species), position, yaw, scale);
        var animal = toy.WithCharacter<T>();
        animal.animator = toy.Require<Animator>();
        animal.animator.Controller = moves ?? WildMoves.Animal;
        return animal;
    }
}
