namespace Mobbi.WorldAnimals;

/// <summary>Jumps of a penguin onto the slide and out of the pond.</summary>
sealed class PenguinJumps(Penguin penguin)
{
    const float Duration = .5f;

    Transform Body => penguin.Transform;

    /// <summary>Makes the penguin jump from the top step onto the slide and land on its belly.</summary>
    public Wait JumpOnto(BellySlide slide)
    {
        const float Height = 1;
        Vector3 startPosition = Body.Position;
        Vector3 slideStart = slide.StartPosition;
        Quaternion startRotation = Body.Rotation;
        Quaternion slideRotation = slide.StartRotation;
        penguin.SetTriggerBriefly("JumpToSlide", resetAfter: .1f);
        penguin.PlayRandomClip(penguin.jumpClips);
        return penguin.Over(Duration, progress =>
        {
            var position = Curves.GetThrowPosition(startPosition, slideStart, Height, progress);
            Body.SetPose(position, Blend.Lerp(startRotation, slideRotation, progress));
        });
    }

    /// <summary>Makes the penguin jump steeply out of the water and land upright.</summary>
    public Wait JumpOutOfWater(Vector3 landingPosition)
    {
        Vector3 start = Body.Position;
        Vector3 highPoint = ((start + landingPosition) / 2).Add(y: 3);
        Quaternion jumpRotation = Angle.LookRotation(highPoint - start);
        Quaternion landRotation = Angle.LookRotation((landingPosition - start) with { Y = 0 });
        return penguin.Over(Duration, progress =>
        {
            var position = Vector3.Lerp(start, landingPosition, progress).Add(y: GetHeightAboveWater(progress));
            Body.SetPose(position, Blend.Lerp(jumpRotation, landRotation, progress));
        }, onComplete: () => Body.Rotation = landRotation);
    }

    /// <summary>Returns the normalised height of a jump out of the water, from 0 to 1.</summary>
    /// <param name="progress">Progress of the jump, from 0 to 1.</param>
    static float GetHeightAboveWater(float progress)
    {
        // Progress at which the penguin reaches the top of the jump.
        const float TopProgress = .67f;
        return progress < TopProgress
            ? Tween.QuadOut(progress, 0, 1, TopProgress)
            : Tween.QuadIn(progress - TopProgress, 1, -1, 1 - TopProgress);
    }
}
