namespace Mobbi.AtTheVet;

/// <summary>Attach point in an owner's arms. Accepts only the species that the owner asks for.</summary>
sealed class PickPetHoldPoint : AttachPoint
{
    public PickSceneController.AnimalType animalType;

    public override bool CanAttach(IAttachable item) => item is PickPet pet && pet.animalType == animalType && base.CanAttach(item);
}
