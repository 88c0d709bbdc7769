namespace Mobbi.AtTheVet;

/// <summary>Collision handler of a pet owner. The owner runs away from all figures except the pet that they ask for.</summary>
sealed class PickTottleCollisionHandler : FigureCollisionHandler
{
    protected override bool ShouldFleeOnCollision(MobbiTottle other) => base.ShouldFleeOnCollision(other) && !IsDesiredPet(other);

    bool IsDesiredPet(MobbiTottle figure) =>
        this.Get<PickTottle>() is { } owner && figure is PickPet pet && pet.animalType == owner.DesiredPetType;
}
