namespace Mobbi.AtTheVet;

/// <summary>Somebody who comes to fetch a pet, thinks of it, and spins with it for joy.</summary>
sealed class PickTottle : PracticeFigure
{
    public PickSpeechBubble speechBubble = null!;
    public PickPetHoldPoint petHoldPoint = null!;
    public PickTottleCollisionHandler collisionHandler = null!;

    Texture? desiredPetPicture;

    public PickSceneController.AnimalType DesiredPetType => petHoldPoint.animalType;
    public bool IsReadyToExitScene { get; private set; }

    /// <summary>It spins with its pet.</summary>
    public event Action? OnCelebrationBegin;

    public void SetDesiredPet(PickPet pet, int gameLevel)
    {
        petHoldPoint.animalType = pet.animalType;
        // All of it is before the belly, and its head below the face if it is small.
        petHoldPoint.Transform.LocalPosition = new(0, -.6f, pet.tailDistance);
        desiredPetPicture = pet.GetPicture(gameLevel);
    }

    /// <param name="seconds">After which it goes by itself.</param>
    public void ShowSpeechBubble(float? seconds = null)
    {
        speechBubble.lifeTime = seconds;
        speechBubble.Show(desiredPetPicture);
    }

    /// <summary>For a routine to wait for. No finger can spoil it.</summary>
    public IEnumerator<Wait> CelebrateWithPet(PickPet pet)
    {
        pet.IsTouchable = false;
        IsTouchable = false;
        // Nobody steps aside from what he carries.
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

    protected override Plane CreateDraggingPlane() => DragPlane.Through(new(0, 0, PickSceneController.OwnerZ));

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
