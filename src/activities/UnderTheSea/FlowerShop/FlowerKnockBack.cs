namespace Mobbi.UnderTheSea;

/// <summary>Knock with which the bossy fish removes an incorrect flower from its slot.</summary>
sealed class FlowerKnockBack(BossyFish fish, Flower flower)
{
    /// <summary>Speed of the swimming animation while the fish turns to the flower, as a fraction of its maximum speed.</summary>
    const float TurningSpeedFraction = .33f;

    /// <summary>Time in the animation of the knock at which the fish hits the flower, in seconds.</summary>
    const float HitSeconds = .15f;

    const float RestSeconds = 1;

    static readonly int knockHash = Animator.Hash("Knock");

    static BossyFishActivityController Game => BossyFishActivityController.Instance;

    /// <summary>Removes the flower, and then the next incorrect one. When all are gone, the fish patrols again.</summary>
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

    // Makes the fish swim in an arc to the far side of the flower, so that it knocks the flower back to where it came from.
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
