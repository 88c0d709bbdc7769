namespace Mobbi.AtTheVet;

/// <summary>The arms of an owner, which are open for one kind of pet.</summary>
sealed class PickPetHoldPoint : AttachPoint
{
    public PickSceneController.AnimalType animalType;

    public override bool CanAttach(IAttachable item) => item is PickPet pet && pet.animalType == animalType && base.CanAttach(item);
}
