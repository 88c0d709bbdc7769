namespace Mobbi.SpaceExplorers;

/// <summary>Lighting during the shuttle's ascent: day at the launch pad, deep blue above the clouds, and then night.</summary>
sealed record AscentLighting(LightingPreset Day, LightingPreset AboveClouds, LightingPreset Night)
{
    /// <summary>Height at which the lighting has changed to <see cref="AboveClouds"/>, as a fraction of the camera's ascent.</summary>
    const float CloudProgress = .3f;

    /// <summary>Distance above the clouds over which the lighting fades to night, as a fraction of the camera's ascent.</summary>
    const float NightFadeLength = .5f;

    /// <summary>Returns the lighting preset for a height, given as a fraction of the camera's ascent.</summary>
    public LightingPreset GetAt(float progress)
    {
        if (progress < CloudProgress) return Day.Mix(AboveClouds, progress / CloudProgress);
        float nightProgress = MathF.Min((progress - CloudProgress) / NightFadeLength, 1);
        return AboveClouds.Mix(Night, nightProgress);
    }
}
