namespace Mobbi.UnderTheSea;

/// <summary>Note that seaweed plays when released. The further it was bent, the higher the note.</summary>
sealed class SeaweedNote
{
    /// <summary>Frequency ratio of one semitone.</summary>
    const float Scale = 1.0594631f;

    /// <summary>Pitch of the note for straight seaweed, in semitones.</summary>
    const int StraightPitch = 1;

    /// <summary>Minimum playback rate of the note. Below this, it would be inaudible.</summary>
    const float MinPitch = .5f;

    /// <summary>Pitch of the next note, in semitones.</summary>
    int pitch = StraightPitch;

    /// <summary>
    /// Updates the pitch of the note that plays when the player releases the seaweed. The pitch changes by one semitone per degree.
    /// </summary>
    /// <param name="tipAngle">Angle of the seaweed's tip, in degrees.</param>
    public void FollowBend(float tipAngle) => pitch = StraightPitch - GetBendStep(tipAngle);

    public void Play(SoundSource source, SoundClip note)
    {
        source.Pitch = Math.Clamp(2 * MathF.Pow(Scale, pitch), MinPitch, Sound.MaxPitch);
        source.PlayOneShot(note);
    }

    /// <summary>
    /// Converts the bend of the seaweed's tip to a step from 0 to 19: 0 if the tip is straight, 19 if it is bent by 1 degree to either
    /// side, 18 for 2 degrees, and so on.
    /// </summary>
    /// <param name="tipAngle">Angle of the seaweed's tip, in degrees.</param>
    static int GetBendStep(float tipAngle)
    {
        const int StepCycle = 20;
        bool isBentBackward = tipAngle > 270;
        float foldedAngle = isBentBackward ? tipAngle : 360 - tipAngle;
        return (int)foldedAngle % StepCycle;
    }
}
