namespace Mobbi.AtTheVet;

/// <summary>Pet owner who asks for a pet in the pet hotel, and spins around with joy once reunited with it.</summary>
sealed class PickTottle : PracticeFigure
{
    public PickSpeechBubble speechBubble = null!;
    public PickPetHoldPoint petHoldPoint = null!;
    public PickTottleCollisionHandler collisionHandler = null!;

    Texture? desiredPetPicture;

    public PickSceneController.AnimalType DesiredPetType => petHoldPoint.animalType;

    /// <summary>Whether the owner has finished celebrating and is ready to leave with the pet.</summary>
    public bool IsReadyToExitScene { get; private set; }

    /// <summary>Raised when the owner starts to spin around with the pet.</summary>
    public event Action? OnCelebrationBegin;

    /// <summary>Sets the pet that the owner asks for.</summary>
    /// <param name="gameLevel">Number of the level, starting at 1. Determines the picture in the speech bubble. See
    /// <see cref="PickPet.GetPicture"/>.</param>
    public void SetDesiredPet(PickPet pet, int gameLevel)
    {
        petHoldPoint.animalType = pet.animalType;
        // The whole pet is in front of the owner's belly. If the pet is small, its head is below the owner's face.
        petHoldPoint.Transform.LocalPosition = new(0, -.6f, pet.tailDistance);
        desiredPetPicture = pet.GetPicture(gameLevel);
    }

    /// <summary>
    /// Makes the owner walk to a target without avoiding other figures. The returned wait ends when the owner arrives or is interrupted.
    /// </summary>
    public Wait WalkStraightTo(Transform target)
    {
        SetPassingThrough(true);
        return StartTask(task => WalkTo(task, target)).WaitForEnd();
    }

    IEnumerator<Wait> WalkTo(FigureTask task, Transform target)
    {
        yield return task.Seek(target, stoppingDistance: .3f);
        SetPassingThrough(false);
    }

    // Sets whether the owner can walk through other figures and leave the walkable area, so that nothing blocks the way.
    void SetPassingThrough(bool isPassingThrough)
    {
        collisionHandler.ShouldIgnoreCollisions = isPassingThrough;
        this.Require<SteeredAiAgent>().IgnoreBounds = isPassingThrough;
    }

    /// <summary>Shows the pet that the owner is asking for in a speech bubble.</summary>
    /// <param name="seconds">Time before the speech bubble disappears, in seconds, or null to keep it.</param>
    public void ShowSpeechBubble(float? seconds = null)
    {
        speechBubble.lifeTime = seconds;
        speechBubble.Show(desiredPetPicture);
    }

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

    /// <summary>Coroutine that makes the owner spin around with the pet in their arms. The player cannot interrupt it.</summary>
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
}
