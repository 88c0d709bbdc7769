namespace Mobbi.SpaceShuttle;

/// <summary>Shows the planets on which the rocket lands, one after another, each with its own lighting.</summary>
public sealed class BackgroundManager_RCKT : Component
{
    /// <summary>Sceneries of the planets.</summary>
    public List<SceneObject> backgroundObjects = [];

    /// <summary>Lighting of the planets, in the same order.</summary>
    public List<LightingPreset> lightingPresets = [];

    /// <summary>Lighting in space.</summary>
    public LightingPreset space = null!;

    public LightingZone stage = null!;

    Coroutine? fading;

    /// <summary>Index of the current planet.</summary>
    public int currentIndex { get; private set; }

    /// <summary>Changes to the scenery of the next planet. The lighting only changes when <see cref="Show"/> is called.</summary>
    public void UpdateNextBackground()
    {
        currentIndex = (currentIndex + 1) % backgroundObjects.Count;
        for (int i = 0; i < backgroundObjects.Count; i++) backgroundObjects[i].IsActive = i == currentIndex;
    }

    /// <summary>Gradually changes to the lighting in space.</summary>
    public void FadeToSpace(float seconds)
    {
        var planetLighting = stage.Lighting;
        Over(ref fading, seconds, progress => stage.Lighting = planetLighting.Mix(space, progress), () => stage.Lighting = space);
    }

    /// <summary>Changes to the lighting of the current planet.</summary>
    public void Show()
    {
        fading?.Stop();
        stage.Lighting = lightingPresets[currentIndex];
    }
}
