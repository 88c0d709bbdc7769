namespace Mobbi.SpaceExplorers;

/// <summary>Lighting presets for the shuttle's ascent: day at the launch pad, deep blue above the clouds, and then night.</summary>
sealed record AscentLighting(LightingPreset Day, LightingPreset AboveClouds, LightingPreset Night)
{
    /// <summary>Progress of the camera's ascent, from 0 to 1, at which the lighting has faded to <see cref="AboveClouds"/>.</summary>
    const float CloudProgress = .3f;

    /// <summary>Length of the fade from <see cref="AboveClouds"/> to <see cref="Night"/>, as a fraction of the camera's ascent.</summary>
    const float NightFadeLength = .5f;

    /// <summary>Returns the blended lighting for a point in the ascent.</summary>
    /// <param name="progress">Progress of the camera's ascent, from 0 to 1.</param>
    public LightingPreset GetAt(float progress)
    {
        if (progress < CloudProgress) return Day.Mix(AboveClouds, progress / CloudProgress);
        float nightProgress = MathF.Min((progress - CloudProgress) / NightFadeLength, 1);
        return AboveClouds.Mix(Night, nightProgress);
    }
}
