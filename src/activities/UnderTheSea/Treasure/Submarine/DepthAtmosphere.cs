namespace Mobbi.UnderTheSea;

/// <summary>Fades the lighting, vignette and beach ambience with the depth of the camera that follows the submarine.</summary>
sealed class DepthAtmosphere(SubmarineCameraController settings)
{
    /// <summary>Depth at which the beach ambience has faded out, in units.</summary>
    const float SilentDepth = 4;

    bool isBelowWater;

    /// <summary>Updates the lighting, vignette and beach ambience. Call this once per frame.</summary>
    /// <param name="cameraHeight">Y coordinate of the camera. The water surface is at 0.</param>
    public void Update(float cameraHeight)
    {
        UpdateVignette(cameraHeight);
        settings.beachAudioSource.Volume = Math.Clamp(1 + cameraHeight / SilentDepth, 0, 1);
        UpdateLighting(cameraHeight);
    }

    void UpdateVignette(float cameraHeight)
    {
        float alpha = GeometryClasses.GetNormalizedProgressValue(
            cameraHeight, settings.vignetteZeroAlphaRefDepth, settings.vignetteFullAlphaRefDepth, clamp: true);
        settings.vignetteImage.Object.IsActive = alpha > 0;
        settings.vignetteImage.Alpha = alpha;
    }

    /// <summary>Fades to another lighting preset when the camera crosses the water surface.</summary>
    void UpdateLighting(float cameraHeight)
    {
        bool isNowBelowWater = cameraHeight < 0;
        if (isNowBelowWater == isBelowWater) return;
        isBelowWater = isNowBelowWater;
        settings.lightingZone.FadeTo(isBelowWater ? settings.lightingUnderWater : settings.lightingAboveWater, seconds: 1);
    }
}
