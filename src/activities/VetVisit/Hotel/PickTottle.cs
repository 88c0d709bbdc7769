namespace Mobbi.AtTheVet;

/// <summary>Component for a pet owner who asks for a pet in the hotel, and spins with joy when the pet is in their arms.</summary>
sealed class PickTottle : PracticeFigure
{
    public PickSpeechBubble speechBubble = null!;
    public PickPetHoldPoint petHoldPoint = null!;
    public PickTottleCollisionHandler collisionHandler = null!;

    Texture? desiredPetPicture;

    public PickSceneController.AnimalType DesiredPetType => petHoldPoint.animalType;
    /// <summary>Whether the celebration is over, and the owner can leave with the pet.</summary>
    public bool IsReadyToExitScene { get; private set; }

    /// <summary>Raised when the owner starts to spin with the pet.</summary>
    public event Action? OnCelebrationBegin;

    /// <summary>Sets the pet that the owner asks for.</summary>
    /// <param name="gameLevel">Difficulty of the picture, starting with 1 (<see cref="PickPet.GetPicture"/>).</param>
    public void SetDesiredPet(PickPet pet, int gameLevel)
    {
        petHoldPoint.animalType = pet.animalType;
        // The whole pet is in front of the owner's belly. If the pet is small, its head is below the owner's face.
        petHoldPoint.Transform.LocalPosition = new(0, -.6f, pet.tailDistance);
        desiredPetPicture = pet.GetPicture(gameLevel);
    }

    /// <summary>Shows the speech bubble with the pet.</summary>
    /// <param name="seconds">Time after which the bubble disappears, or null if it stays.</param>
    public void ShowSpeechBubble(float? seconds = null)
    {
        speechBubble.lifeTime = seconds;
        speechBubble.Show(desiredPetPicture);
    }

    /// <summary>Makes the owner spin with the pet. The player cannot interrupt the animation.</summary>
    public IEnumerator<Wait> CelebrateWithPet(PickPet pet)
    {
        pet.IsTouchable = false;
        IsTouchable = false;
        // The owner must not run away from the pet in their arms.
        collisionHandler.ShouldIgnoreCollisions = true;
        speechBubble.Pop();
        pet.IsSwinging = true;
        pet.CanLookAround = false;
        animator.IsHoldingItem = true;
        yield return Wait.Until(() => IsIdle);
        TrySetState(new MovementState("Spinning", "Spin", new IdleState()));
        OnCelebrationBegin?.Invoke();
        yield return Wait.Until(() => IsIdle);
        animator.IsHoldingItem = true;
        IsReadyToExitScene = true;
    }

    protected override Plane CreateDraggingPlane() => DragPlane.CreateThrough(new(0, 0, PickSceneController.OwnerZ));

    protected override void HandleTap()
    {
        if (!speechBubble.IsShown)
        {
            ShowSpeechBubble();
            return;
        }
        speechBubble.Pop();
        base.HandleTap();
    }
}
