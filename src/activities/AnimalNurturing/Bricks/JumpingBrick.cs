namespace Mobbi.AnimalNurturing;

/// <summary>Base class for bricks that make the pet jump to the place where it is washed, such as the tub, and then back.</summary>
public abstract class JumpingBrick : BathroomBrick_PETS
{
    const float JumpHeight = .8f;
    const float JumpSeconds = .3f;

    /// <summary>Transform at the place where the pet is washed.</summary>
    public Transform targetPosition = null!;

    /// <summary>Transform at the place to which the pet returns after washing.</summary>
    public Transform originalPosition = null!;

    /// <summary>Duration of the washing before the pet returns, in seconds.</summary>
    public float returnAfterSeconds = 6;

    protected Transform Pet => House.petAnimator.Transform;

    /// <summary>Plays the sound of a tap on this brick.</summary>
    protected abstract void PlayTapSound();

    /// <summary>
    /// Starts the effects of the brick, such as the water of the shower. Called when the pet has sat down at the target position.
    /// </summary>
    protected abstract void TurnOn();

    /// <summary>Stops washing the pet. Called before the pet returns, and when the washing is interrupted.</summary>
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
        yield return Wait.For(JumpToTarget(targetPosition));
        House.expressions.Sit(true);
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
