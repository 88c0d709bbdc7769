namespace Mobbi.UnderTheSea;

/// <summary>Makes the bossy fish swim to a wrong flower and knock it out of its slot.</summary>
sealed class FlowerKnockBack(BossyFish fish, Flower flower)
{
    /// <summary>Speed of the swimming animation while the fish turns towards the flower, as a fraction of the maximum speed.</summary>
    const float TurningSpeedFraction = .33f;

    /// <summary>Delay between the start of the knocking animation and the impact on the flower, in seconds.</summary>
    const float HitSeconds = .15f;

    const float RestSeconds = 1;

    static readonly int knockHash = Animator.Hash("Knock");

    static BossyFishActivityController Game => BossyFishActivityController.Instance;

    /// <summary>Coroutine that knocks out the flower and then any other wrong ones. Afterwards, the fish goes back on patrol.</summary>
    public IEnumerator<Wait> Play()
    {
        yield return SwimBehindFlower();
        fish.Motion.TurnTarget = flower.Transform;
        fish.SetAnimationSpeed(fish.maxSwimSpeed * TurningSpeedFraction);
        while (fish.Motion.HasToTurn) yield return Wait.NextFrame;

        fish.SetAnimationSpeed(0);
        fish.animator.SetTrigger(knockHash);
        fish.aSource.PlayOneShot(fish.incorrectClip);
        yield return Wait.Seconds(HitSeconds);
        if (flower.Slot is { IsCorrect: false }) flower.KnockBack();
        if (Game.FindIncorrectFlower() is { } next)
        {
            fish.KnockBack(next);
            Game.UpdateActiveSlotHighlight();
            yield break;
        }
        // The empty slot lights up even if the player interrupts the fish.
        fish.After(RestSeconds, Game.UpdateActiveSlotHighlight);
        yield return Wait.Seconds(RestSeconds);
        fish.PatrolSlowly();
    }

    // Makes the fish swim in an arc to the far side of the flower, so that it can knock the flower back to its original position.
    Wait SwimBehindFlower()
    {
        const float HeightAboveSlots = .75f;
        var position = flower.Transform.Position;
        var target = position + (position - flower.dropPos).Normalized();
        target.Y = fish.patternSlotsRef.Position.Y + HeightAboveSlots;
        Vector3 startOffset = fish.SwimTarget - position;
        Vector3 targetOffset = target - position;
        fish.SetAnimationSpeed(fish.maxSwimSpeed);
        return fish.Over(Vector3.Distance(fish.SwimTarget, target) / fish.maxSwimSpeed,
            progress => fish.SwimTarget = flower.Transform.Position + Blend.Slerp(startOffset, targetOffset, progress));
    }
}
