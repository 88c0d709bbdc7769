namespace Mobbi.SpaceShuttle;

/// <summary>Scenery and lighting of the planets that the rocket visits, one after another.</summary>
public sealed class BackgroundManager_RCKT : Component
{
    /// <summary>Scenery of each planet, in the order of the rocket's visits.</summary>
    public List<SceneObject> backgroundObjects = [];

    /// <summary>Lighting of each planet, in the order of <see cref="backgroundObjects"/>.</summary>
    public List<LightingPreset> lightingPresets = [];

    /// <summary>Lighting during the rocket's flight through space.</summary>
    public LightingPreset spaceLighting = null!;

    public LightingZone stage = null!;

    Coroutine? fading;

    /// <summary>Index of the current planet in <see cref="backgroundObjects"/>.</summary>
    public int currentIndex { get; private set; }

    /// <summary>Shows the scenery of the next planet. Call <see cref="ApplyPlanetLighting"/> to apply its lighting.</summary>
    public void UpdateNextBackground()
    {
        currentIndex = (currentIndex + 1) % backgroundObjects.Count;
        for (int i = 0; i < backgroundObjects.Count; i++) backgroundObjects[i].IsActive = i == currentIndex;
    }

    /// <summary>Fades to the lighting of outer space.</summary>
    /// <param name="seconds">Duration of the fade, in seconds.</param>
    public void FadeToSpace(float seconds)
    {
        var planetLighting = stage.Lighting;
        Over(ref fading, seconds, progress => stage.Lighting = planetLighting.Mix(spaceLighting, progress),
            onComplete: () => stage.Lighting = spaceLighting);
    }

    /// <summary>Applies the lighting of the current planet.</summary>
    public void ApplyPlanetLighting()
    {
        fading?.Stop();
        stage.Lighting = lightingPresets[currentIndex];
    }
}
