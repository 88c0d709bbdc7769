namespace Mobbi.AnimalNurturing;

/// <summary>Lets the pet jump to where it is washed, and back when that is done.</summary>
public abstract class JumpingBrick : BathroomBrick_PETS
{
    const float JumpHeight = .8f;
    const float JumpSeconds = .3f;

    /// <summary>Where the pet stands or sits for it, and where it came from.⧉2</summary>
    public Transform targetPosition = null!;
    public Transform originalPosition = null!;

    public float returnAfterSeconds = 6;

    protected Transform Pet => House.petAnimator.Transform;

    protected abstract void PlayTap();

    protected abstract void TurnOn();

    protected abstract void TurnOff();

    protected override void Use()
    {
        PlayTap();
        House.thoughts.DisableThinking();
        House.petAnimator.KillTweens();
        Begin(Wash());
        GrantWish();
    }

    IEnumerator<Wait> Wash()
    {
        yield return Wait.For(Jump(targetPosition));
        TurnOn();
        try
        {
            yield return Wait.Seconds(returnAfterSeconds);
        }
        finally
        {
            TurnOff();
        }
        yield return Wait.For(Jump(originalPosition));
    }

    Tweener Jump(Transform to) => Tweening.Sequence(Pet).Append(Pet.JumpTo(to.Position, JumpHeight, JumpSeconds))
        .Join(Pet.RotateTo(to.Rotation, JumpSeconds));
}
