namespace Mobbi.AtTheVet;

/// <summary>Attach point for a pet in an owner's arms. Accepts only the species that the owner has asked for.</summary>
sealed class PickPetHoldPoint : AttachPoint
{
    public PickSceneController.AnimalType animalType;

    public override bool CanAttach(IAttachable item) => item is PickPet pet && pet.animalType == animalType && base.CanAttach(item);
}
