namespace Mobbi.UnderTheSea;

/// <summary>Adapts the lighting, the vignette and the sound of the beach to the depth of the camera that follows the submarine.</summary>
sealed class DepthAtmosphere(SubmarineCameraController settings)
{
    /// <summary>Depth at and below which the beach is inaudible, in units.</summary>
    const float SilentDepth = 4;

    bool isBelowWater;

    /// <summary>Updates the lighting, the vignette and the sound. Called once per frame.</summary>
    /// <param name="cameraHeight">Y coordinate of the camera. The surface of the water is at 0.</param>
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

    /// <summary>Changes the lighting when the camera crosses the surface of the water.</summary>
    void UpdateLighting(float cameraHeight)
    {
        bool isNowBelowWater = cameraHeight < 0;
        if (isNowBelowWater == isBelowWater) return;
        isBelowWater = isNowBelowWater;
        settings.lightingZone.FadeTo(isBelowWater ? settings.lightingUnderWater : settings.lightingAboveWater, seconds: 1);
    }
}
