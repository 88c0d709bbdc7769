namespace Mobbi.FamilyCamping;

/// <summary>Sound of the bouncing beach ball at the camp. The faster the ball, the higher the pitch.</summary>
sealed class BallBounceSound(CampingFunBall ball)
{
    /// <summary>Frequency ratio of a semitone: the twelfth root of 2.</summary>
    const float SemitoneRatio = 1.0594631f;

    /// <summary>Square of the speed at which the pitch rises by a semitone.</summary>
    const float SquaredSpeedPerSemitone = 50;

    /// <summary>Pitch of a ball that is at rest, in semitones above the original pitch.</summary>
    const float MinPitch = 1;

    /// <summary>Pitch from which the sound has full volume, in semitones above the original pitch.</summary>
    const float LoudPitch = 3;

    const float MinVolume = .025f;

    /// <summary>Plays the sound.</summary>
    /// <param name="isSoftened">Whether the volume also depends on the speed. Otherwise, the sound has full volume.</param>
    public void Play(bool isSoftened)
    {
        float pitch = MinPitch + ball.physBody.Velocity.LengthSquared() / SquaredSpeedPerSemitone;
        ball.audioSource.Pitch = MathF.Pow(SemitoneRatio, pitch);
        ball.audioSource.PlayOneShot(ball.bounceClip, isSoftened ? GetVolume(pitch) : 1);
    }

    static float GetVolume(float pitch) => MathF.Min(Utils.RemapValue(pitch, MinPitch, LoudPitch, MinVolume, 1), 1);
}
