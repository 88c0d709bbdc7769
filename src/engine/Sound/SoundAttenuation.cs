namespace Toybox;

/// <summary>
/// Spatial audio settings: how a sound's distance and direction affect its volume in each stereo channel. The main camera is the listener.
/// </summary>
/// <param name="MinDistance">Distance up to which the sound has its full volume, in units.</param>
/// <param name="MaxDistance">Distance beyond which the volume no longer decreases, in units.</param>
/// <param name="SpatialBlend">How strongly the position affects the volume, from 0 (2D sound) to 1 (3D sound).</param>
/// <param name="Spread">Stereo spread angle in degrees. At 180, the sound is equally loud on both channels.</param>
readonly record struct SoundAttenuation(float MinDistance, float MaxDistance, RollOff RollOff, float SpatialBlend, float Spread)
{
    /// <summary>
    /// Default attenuation, for scenes that are viewed like a stage: visible objects are heard at full volume, and those at the sides are
    /// panned.
    /// </summary>
    public static readonly SoundAttenuation Default =
        new(MinDistance: 40, MaxDistance: 160, RollOff.Inverse, SpatialBlend: 1, Spread: 0);

    /// <summary>
    /// Maximum stereo panning, from 0 (centre) to 1 (one channel only). Even sounds far to the side are heard on both channels, because the
    /// speakers of a tablet are close together.
    /// </summary>
    const float MaxPan = .6f;

    /// <summary>Spread at which a sound is equally loud on both channels, in degrees.</summary>
    const float MaxSpread = 180;

    /// <summary>Minimum distance used as a divisor, in units. Avoids a division by zero.</summary>
    const float MinDifference = .01f;

    /// <summary>Returns the volume of each stereo channel for a sound at a world position, as heard from the main camera.</summary>
    public StereoGain GainAt(Vector3 position, Scene? scene)
    {
        if (SpatialBlend <= 0 || SceneCameras.FindMain(scene) is not { } camera) return StereoGain.Full;
        var offset = camera.Transform.DirectionFromWorld(position - camera.Transform.Position);
        float distance = offset.Length();
        float level = 1 + SpatialBlend * (LevelAt(distance) - 1);
        float pan = PanAt(offset, distance);
        return level * new StereoGain(1 - MathF.Max(0, pan), 1 + MathF.Min(0, pan));
    }

    // Returns the panning to the left (negative) or right (positive) channel.
    float PanAt(Vector3 offset, float distance)
    {
        if (distance < MinDifference) return 0;
        float focus = 1 - Math.Clamp(Spread / MaxSpread, 0, 1);
        return MaxPan * SpatialBlend * focus * offset.X / distance;
    }

    float LevelAt(float distance)
    {
        if (distance <= MinDistance) return 1;
        float maxDistance = MathF.Max(MaxDistance, MinDistance + MinDifference);
        if (RollOff == RollOff.Linear) return Math.Clamp((maxDistance - distance) / (maxDistance - MinDistance), 0, 1);
        return MinDistance / MathF.Min(distance, maxDistance);
    }
}
