namespace Mobbi.AtTheVet;

/// <summary>Makes a pet owner run away from any figure that comes too close, except the pet that the owner is asking for.</summary>
sealed class PickTottleCollisionHandler : FigureCollisionHandler
{
    protected override bool ShouldFleeOnCollision(MobbiTottle other) => base.ShouldFleeOnCollision(other) && !IsDesiredPet(other);

    bool IsDesiredPet(MobbiTottle figure) =>
        this.Get<PickTottle>() is { } owner && figure is PickPet pet && pet.animalType == owner.DesiredPetType;
}
