namespace Mobbi.FamilyCamping;

/// <summary>Sound effect for the bounces of the beach ball. The faster the ball, the higher the pitch.</summary>
sealed class BallBounceSound(CampingFunBall ball)
{
    /// <summary>Frequency ratio of a semitone: the twelfth root of 2.</summary>
    const float SemitoneRatio = 1.0594631f;

    /// <summary>Increase in the squared speed of the ball that raises the pitch by a semitone.</summary>
    const float SquaredSpeedPerSemitone = 50;

    /// <summary>Pitch of a ball that is at rest, in semitones above the original pitch.</summary>
    const float MinPitch = 1;

    /// <summary>Minimum pitch at which the sound has full volume, in semitones above the original pitch.</summary>
    const float LoudPitch = 3;

    const float MinVolume = .025f;

    /// <summary>Plays the bounce sound.</summary>
    /// <param name="isSoftened">Whether a slow ball is quieter. Otherwise, the sound always has full volume.</param>
    public void Play(bool isSoftened)
    {
        float pitch = MinPitch + ball.physBody.Velocity.LengthSquared() / SquaredSpeedPerSemitone;
        ball.audioSource.Pitch = MathF.Pow(SemitoneRatio, pitch);
        ball.audioSource.PlayOneShot(ball.bounceClip, isSoftened ? GetVolume(pitch) : 1);
    }

    static float GetVolume(float pitch) => MathF.Min(Utils.RemapValue(pitch, MinPitch, LoudPitch, MinVolume, 1), 1);
}
