namespace Mobbi.AtTheVet;

/// <summary>Steps aside for everybody but the pet that it has come for.</summary>
sealed class PickTottleCollisionHandler : FigureCollisionHandler
{
    protected override bool ShouldFleeOnCollision(MobbiTottle other) => base.ShouldFleeOnCollision(other)
        && !(this.Get<PickTottle>() is { } owner && other is PickPet pet && pet.animalType == owner.DesiredPetType);
}
