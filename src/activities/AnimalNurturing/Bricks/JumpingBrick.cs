namespace Mobbi.AnimalNurturing;

/// <summary>Base class for bricks that make the pet jump to the spot where it is washed, such as the tub, and then back.</summary>
public abstract class JumpingBrick : BathroomBrick_PETS
{
    const float JumpHeight = 1.6f;
    const float JumpSeconds = .4f;

    /// <summary>Spot where the pet is washed.</summary>
    public Transform targetPosition = null!;

    /// <summary>Spot that the pet returns to after the wash.</summary>
    public Transform originalPosition = null!;

    /// <summary>Duration of the wash before the pet returns, in seconds.</summary>
    public float returnAfterSeconds = 6;

    protected Transform Pet => House.petAnimator.Transform;

    /// <summary>Plays the brick's tap sound.</summary>
    protected abstract void PlayTapSound();

    /// <summary>
    /// Starts the effects of the wash, such as the water of the shower. Called when the pet has sat down at the target position.
    /// </summary>
    protected abstract void TurnOn();

    /// <summary>Stops the effects of the wash. Called before the pet returns, and when the wash is interrupted.</summary>
    protected abstract void TurnOff();

    protected override void UseBrick()
    {
        PlayTapSound();
        House.thoughtBubble.DisableThinking();
        House.petAnimator.KillTweens();
        StartWashing(WashPet());
        OfferCare();
    }

    IEnumerator<Wait> WashPet()
    {
        // The pet already sits during the jump, so that its gesture in reaction to the brick does not make it stand up again.
        House.expressions.Sit(true);
        yield return Wait.For(JumpToTarget(targetPosition));
        TurnOn();
        try
        {
            yield return Wait.Seconds(returnAfterSeconds);
        }
        finally
        {
            if (House.IsAlive()) House.expressions.Sit(false);
            TurnOff();
        }
        yield return Wait.For(JumpToTarget(originalPosition));
    }

    Tweener JumpToTarget(Transform target) => Tweening.Sequence(Pet).Append(Pet.JumpTo(target.Position, JumpHeight, JumpSeconds))
        .Join(Pet.RotateTo(target.Rotation, JumpSeconds));
}
