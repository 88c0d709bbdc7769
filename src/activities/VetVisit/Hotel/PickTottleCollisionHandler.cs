namespace Mobbi.AtTheVet;

/// <summary>Component that makes a pet owner run away from all figures except the pet that the owner asks for.</summary>
sealed class PickTottleCollisionHandler : FigureCollisionHandler
{
    protected override bool ShouldFleeOnCollision(MobbiTottle other) => base.ShouldFleeOnCollision(other) && !IsDesiredPet(other);

    bool IsDesiredPet(MobbiTottle figure) =>
        this.Get<PickTottle>() is { } owner && figure is PickPet pet && pet.animalType == owner.DesiredPetType;
}
