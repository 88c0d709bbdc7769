namespace Mobbi.UnderTheSea;

/// <summary>Note that a seaweed plant plays when the player releases it. The further it was bent, the higher the note.</summary>
sealed class SeaweedNote
{
    /// <summary>Frequency ratio of one semitone.</summary>
    const float Scale = 1.0594631f;

    /// <summary>Pitch of the note that a straight plant plays, in semitones.</summary>
    const int StraightPitch = 1;

    /// <summary>Minimum playback rate of the seaweed's note, below which the note would be inaudible.</summary>
    const float MinPitch = .5f;

    /// <summary>Pitch of the next note, in semitones.</summary>
    int pitch = StraightPitch;

    /// <summary>
    /// Updates the pitch of the next note, by one semitone per degree that the tip has turned. The note is only played when the
    /// player releases the seaweed.
    /// </summary>
    public void FollowBend(float tipAngle) => pitch = StraightPitch - GetBendStep(tipAngle);

    public void Play(SoundSource source, SoundClip note)
    {
        source.Pitch = Math.Clamp(2 * MathF.Pow(Scale, pitch), MinPitch, Sound.MaxPitch);
        source.PlayOneShot(note);
    }

    /// <summary>
    /// Returns the bend of the seaweed's tip as a step from 0 to 19: 0 if the tip is straight, 19 if it is bent by one degree to either
    /// side, 18 for two degrees, and so on.
    /// </summary>
    static int GetBendStep(float tipAngle)
    {
        const int StepCycle = 20;
        bool isBentBackward = tipAngle > 270;
        float foldedAngle = isBentBackward ? tipAngle : 360 - tipAngle;
        return (int)foldedAngle % StepCycle;
    }
}
