namespace Mobbi.FamilyCamping;

/// <summary>Sound effect of the bouncing beach ball. The pitch rises with the speed of the ball.</summary>
sealed class BallBounceSound(CampingFunBall ball)
{
    /// <summary>Frequency ratio of a semitone: the twelfth root of 2.</summary>
    const float SemitoneRatio = 1.0594631f;

    /// <summary>Increase in the ball's squared speed for each semitone of pitch, in square units per square second.</summary>
    const float SquaredSpeedPerSemitone = 50;

    /// <summary>Pitch for a ball at rest, in semitones above the original pitch.</summary>
    const float MinPitch = 1;

    /// <summary>Pitch from which the sound has full volume, in semitones above the original pitch.</summary>
    const float LoudPitch = 3;

    const float MinVolume = .025f;

    /// <summary>Plays the bounce sound.</summary>
    /// <param name="isSoftened">Whether a slow ball sounds quieter. Otherwise, the sound has full volume.</param>
    public void Play(bool isSoftened)
    {
        float pitch = MinPitch + ball.physBody.Velocity.LengthSquared() / SquaredSpeedPerSemitone;
        ball.audioSource.Pitch = MathF.Pow(SemitoneRatio, pitch);
        ball.audioSource.PlayOneShot(ball.bounceClip, isSoftened ? GetVolume(pitch) : 1);
    }

    static float GetVolume(float pitch) => MathF.Min(Utils.RemapValue(pitch, MinPitch, LoudPitch, MinVolume, 1), 1);
}
